/*
 * Provides `hosted`, which `chatDatabase` imports when a project id is set.
 */
import type {ChatDatabase} from './chat';

export const hosted = {} as unknown as ChatDatabase;
