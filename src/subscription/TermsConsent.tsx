/*
 * Draws a tick whose sentence holds two links, one to the business terms and one to the privacy
 * page. The form owns the value and hears of changes through `onChange`; nothing is kept here. The
 * links are nested `Text`, so they wrap with the sentence and take their own taps.
 */
import {StyleSheet, Text} from 'react-native';
import {showBusinessPolicy} from '../core/member/businessPolicy';
import {openRoute} from '../core/routes/openRoute';
import type {OwnField} from '../core/ui/Form';
import {Tick} from '../core/ui/Tick';
import {colors, type} from '../core/ui/tokens';

/** The tick by which a subscriber agrees to the business terms and the privacy policy. */
export const TermsConsent = ({label, value, onChange, disabled}: OwnField<boolean>) => (
  <Tick label={label} value={value} onChange={onChange} disabled={disabled}>
    <Text style={[type.body, styles.text]}>
      আমি কিভো এর সকল{' '}
      <Text role="link" onPress={showBusinessPolicy} style={styles.link}>
        নীতিমালা
      </Text>{' '}
      এবং{' '}
      <Text role="link" onPress={() => openRoute('PrivacyScreen')} style={styles.link}>
        গোপনীয়তা নীতির{' '}
      </Text>
      সাথে একমত পোষণ করিলাম।
    </Text>
  </Tick>
);

const styles = StyleSheet.create({
  text: {flex: 1},
  link: {fontWeight: 'bold', color: colors.primary},
});
