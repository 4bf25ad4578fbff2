import {useFocusEffect, useIsFocused} from '@react-navigation/native';
import {createContext, useCallback, useContext, useEffect, useRef} from 'react';

/** Whether the tab around is the open one. Tabs stay as they were left, so what stands in them goes on behind the open one. */
export const TabOpen = createContext(true);

/** Whether the screen is in view, and the tab that this stands in. */
export const useInView = () => [useIsFocused(), useContext(TabOpen)].every(Boolean);

/** Does something each time the screen or its tab comes back into view, but not when it opens. */
export function useReturn(action: () => unknown) {
  const latest = useRef(action);
  useEffect(() => {
    latest.current = action;
  });
  const opened = useRef(false);
  const tabOpen = useContext(TabOpen);
  useFocusEffect(
    useCallback(() => {
      if (!tabOpen) return;
      if (opened.current) void latest.current();
      opened.current = true;
    }, [tabOpen]),
  );
}
