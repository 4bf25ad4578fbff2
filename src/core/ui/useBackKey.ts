import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useEffect, useRef} from 'react';
import {BackHandler} from 'react-native';

/** Hears the phone's back key while the screen is in view. With true the press is dealt with, and the screen stays. */
export function useBackKey(press: () => boolean) {
  const latest = useRef(press);
  useEffect(() => {
    latest.current = press;
  });
  useFocusEffect(
    useCallback(() => {
      const key = BackHandler.addEventListener('hardwareBackPress', () => latest.current());
      return () => key.remove();
    }, []),
  );
}
