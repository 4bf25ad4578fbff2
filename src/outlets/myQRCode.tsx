import {StyleSheet, Text} from 'react-native';
import {Card} from '../core/ui/Card';
import {Page} from '../core/ui/Page';
import {colors, type} from '../core/ui/tokens';
import {QrCode} from './QrCode';

/** A number as a code that another phone scans, and in words for typing it. */
export const MYQRCode = ({userprm, title1, title2}: Record<'userprm' | 'title1' | 'title2', string>) => (
  <Page>
    <Card style={styles.card}>
      <QrCode text={userprm} />
      <Text style={[type.title, styles.line, {color: colors.primary}]}>{title1}</Text>
      <Text style={type.body}>অথবা</Text>
      <Text style={[type.title, styles.line, {color: colors.accent}]}>{title2}</Text>
    </Card>
  </Page>
);

const styles = StyleSheet.create({card: {alignItems: 'center'}, line: {textAlign: 'center'}});
