import Ionicons from '@expo/vector-icons/Ionicons';
import type {ReactNode} from 'react';
import {Pressable, StyleSheet, View} from 'react-native';
import {colors, space} from './tokens';

type Props = {label: string; value: boolean; onChange: (given: boolean) => void; disabled?: boolean; children: ReactNode};

/** A tick before a sentence that may hold links. */
export const Tick = ({label, value, onChange, disabled, children}: Props) => (
  <View style={styles.line}>
    <Pressable
      role="checkbox"
      aria-checked={value}
      aria-label={label}
      disabled={disabled}
      hitSlop={space.m}
      onPress={() => onChange(!value)}>
      <Ionicons name={value ? 'checkbox' : 'square-outline'} size={24} color={colors.accent} />
    </Pressable>
    {children}
  </View>
);

const styles = StyleSheet.create({line: {flexDirection: 'row', alignItems: 'center', gap: space.s}});
