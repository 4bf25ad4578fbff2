import {useFocusEffect} from '@react-navigation/native';
import {createContext, useCallback, useContext, useEffect, useState} from 'react';

/** Whether the splash screen still lies over the app, which gets ready below it. Whatever turns to the user waits for its end. */
export const Covered = createContext(false);

/** True from `ms` after the splash screen has gone: until then the first view has the phone to itself. What opens later waits as long. */
export function useLater(ms: number) {
  const covered = useContext(Covered);
  const [due, setDue] = useState(false);
  useEffect(() => {
    if (covered || due) return;
    const timer = setTimeout(() => setDue(true), ms);
    return () => clearTimeout(timer);
  }, [covered, due, ms]);
  return due;
}

/**
 * For a screen that goes on growing below its first view: whether it may. It may at once where it opens later; after the
 * splash screen when somebody scrolls, or when it has been in view for `ms`. Whoever taps before that has the next screen first.
 */
export function useRoomToGrow(ms: number) {
  const covered = useContext(Covered);
  const [room, setRoom] = useState(!covered);
  useFocusEffect(
    useCallback(() => {
      if (covered || room) return;
      const timer = setTimeout(() => setRoom(true), ms);
      return () => clearTimeout(timer);
    }, [covered, room, ms]),
  );
  return [room, () => setRoom(true)] as const;
}
