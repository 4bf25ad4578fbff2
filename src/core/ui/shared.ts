import {useSyncExternalStore} from 'react';

/** A value that the whole app shares: any code may set it, and components that use it follow. */
export function shared<T>(value: T) {
  const listeners = new Set<() => void>();
  const subscribe = (listener: () => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  };
  const get = () => value;
  return {
    get,
    set(next: T) {
      value = next;
      listeners.forEach(listener => listener());
    },
    /** With `part` only what that gives is followed. */
    use: <Part = T>(part = (all: T) => all as unknown as Part) => useSyncExternalStore(subscribe, () => part(value)),
  };
}
