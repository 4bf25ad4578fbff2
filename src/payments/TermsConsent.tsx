/*
 * Renders a consent tick as a form field that keeps no state of its own: the form passes the value
 * in, and a press hands back its opposite. The two links in the sentence open the business policy
 * and the privacy page without touching the tick.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {showBusinessPolicy} from '../core/member/businessPolicy';
import {openRoute} from '../core/routes/openRoute';
import type {OwnField} from '../core/ui/Form';
import {colors, space, type} from '../core/ui/tokens';

/** The tick by which a subscriber agrees to the business terms and the privacy policy. */
export const TermsConsent = ({label, value, onChange, disabled}: OwnField<boolean>) => (
  <View style={styles.line}>
    <Pressable role="checkbox" aria-checked={value} aria-label={label} disabled={disabled} hitSlop={space.m} onPress={() => onChange(!value)}>
      <Ionicons name={value ? 'checkbox' : 'square-outline'} size={24} color={colors.accent} />
    </Pressable>
    <Text style={[type.body, styles.text]}>
      আমি কিভো এর সকল <Text role="link" onPress={showBusinessPolicy} style={styles.link}>নীতিমালা</Text> এবং{' '}
      <Text role="link" onPress={() => openRoute('PrivacyScreen')} style={styles.link}>গোপনীয়তা নীতির </Text>
      সাথে একমত পোষণ করিলাম।
    </Text>
  </View>
);

/**
 * The text takes the width that the tick leaves, so the long sentence wraps beside it instead of
 * running out of the row.
 */
const styles = StyleSheet.create({
  line: {flexDirection: 'row', alignItems: 'center', gap: space.s},
  text: {flex: 1},
  link: {fontWeight: 'bold', color: colors.primary},
});
