/*
 * Shows a centred heading and some lines of text on a card, for an application that is waiting for
 * a decision.
 */
import {StyleSheet, Text} from 'react-native';
import {Card} from '../core/ui/Card';
import {Page} from '../core/ui/Page';
import {type} from '../core/ui/tokens';

/**
 * Each line is its own React key, so the lines of one page have to differ.
 */
type Props = {title: string; thanks: string; lines: readonly string[]};

/** Thanks for an application that others have to look at. */
export const UnderReview = ({title, thanks, lines}: Props) => (
  <Page title={title}>
    <Card>
      <Text style={[type.heading, styles.middle]}>{thanks}</Text>
      {lines.map(line => (
        <Text key={line} style={[type.body, styles.middle]}>
          {line}
        </Text>
      ))}
    </Card>
  </Page>
);

/**
 * A ready-made use with fixed texts, which needs no props.
 */
export const KivoShopVendorApplicationProcessing = () => (
  <UnderReview title="APPLICATION PROCESSING" thanks="THANK YOU" lines={['Your application is under review', 'Please Wait...']} />
);

const styles = StyleSheet.create({middle: {textAlign: 'center'}});
