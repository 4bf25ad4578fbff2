import {useRef, useState, type ReactNode} from 'react';
import {KeyboardAvoidingView, StyleSheet, View} from 'react-native';

/** Keeps its content above the phone's keyboard. */
export function KeyboardRoom({children}: {children: ReactNode}) {
  const place = useRef<View>(null);
  // The keyboard tells its place on the phone's screen, a view knows only its own.
  const [top, setTop] = useState(0);
  return (
    <View ref={place} onLayout={() => place.current?.measureInWindow((_, y) => setTop(y))} style={styles.fill}>
      <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={top} style={styles.fill}>
        {children}
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({fill: {flex: 1}});
