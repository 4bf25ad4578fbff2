/*
 * Provides `standIn` for runs without a project id: `watch` returns a stop function that does
 * nothing.
 */
import type {ChatDatabase} from './chat';

export const standIn = {watch: () => () => {}, signOut: async () => {}} as unknown as ChatDatabase;
