import {openRoute} from '../core/routes/openRoute';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {MenuRow} from '../core/ui/MenuRow';

type Props = {
  code: string;
  label: string;
  /** What to do with the code, and what to type without it. */
  scan: string;
  typing: string;
};

/** A number that the other side of the counter types or scans. */
export const CodeCard = ({code, label, scan, typing}: Props) => (
  <Card>
    <DetailRows rows={[[label, code, {large: true}]]} />
    <MenuRow title="QR কোড দেখুন" icon="qr-code" onPress={() => openRoute('myQRCode', {userprm: code, title1: scan, title2: typing})} />
  </Card>
);
