import {useFocusEffect, useIsFocused} from '@react-navigation/native';
import {createContext, useCallback, useContext, useEffect, useRef, useState} from 'react';
import {AppState} from 'react-native';

/** Whether the tab around is the open one. Tabs stay as they were left, so what stands in them goes on behind the open one. */
export const TabOpen = createContext(true);

/** Whether the screen is in view, and the tab that this stands in. It stays so while another app lies over this one, such as the camera. */
export const useInView = () => [useIsFocused(), useContext(TabOpen)].every(Boolean);

/** Whether it's in view, and the app in front of all others. */
export function useInFront() {
  const [front, setFront] = useState(true);
  useEffect(() => {
    const changes = AppState.addEventListener('change', state => setFront(state === 'active'));
    return () => changes.remove();
  }, []);
  return [useInView(), front].every(Boolean);
}

function useLatest(action: () => unknown) {
  const latest = useRef(action);
  useEffect(() => {
    latest.current = action;
  });
  return latest;
}

/** Does something each time the screen or its tab comes back into view, but not when it opens. */
export function useReturn(action: () => unknown) {
  const latest = useLatest(action);
  const opened = useRef(false);
  const tabOpen = useContext(TabOpen);
  useFocusEffect(
    useCallback(() => {
      if (!tabOpen) return;
      if (opened.current) void latest.current();
      opened.current = true;
    }, [tabOpen, latest]),
  );
}

/** The same, and also when the person comes back from another app. */
export function useComeback(action: () => unknown) {
  const latest = useLatest(action);
  const opened = useRef(false);
  const front = useInFront();
  useEffect(() => {
    if (!front) return;
    if (opened.current) void latest.current();
    opened.current = true;
  }, [front, latest]);
}
