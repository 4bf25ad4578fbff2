/*
 * Reads one code with the camera in a full-screen modal and hands its text back through a promise.
 * `present` gives out a `close`, which goes to `QRScanner` as its only way to answer: a text when
 * a code was read, null from the button or from the system's request to close.
 */
import {CameraView, useCameraPermissions, type BarcodeType} from 'expo-camera';
import {useEffect, useState} from 'react';
import {Modal, StyleSheet, View} from 'react-native';
import {Button} from '../core/ui/Button';
import {Message} from '../core/ui/Message';
import {once, present} from '../core/ui/present';
import {colors, space} from '../core/ui/tokens';

/** Without them a browser reads none. */
const kinds: BarcodeType[] = [
  'qr',
  'code128',
  'code39',
  'code93',
  'codabar',
  'ean13',
  'ean8',
  'itf14',
  'upc_a',
  'upc_e',
  'pdf417',
  'aztec',
  'datamatrix',
];

/** What the first code before the camera says, whichever kind it is; null when the person gives up. */
export const scanCode = once(() =>
  present<string | null>(close => (
    <Modal animationType="slide" onRequestClose={() => close(null)}>
      <QRScanner onSubmitScan={close} />
    </Modal>
  )),
);

function QRScanner({onSubmitScan}: {onSubmitScan: (text: string | null) => void}) {
  const [permission, ask] = useCameraPermissions();
  // Until the question for the camera is answered, a missing permission isn't a refusal yet, and
  // the message would show too early.
  const [answered, setAnswered] = useState(false);
  // Asks as soon as the scanner opens. `finally` also counts a failed request as answered, so that
  // the message appears instead of an empty screen.
  useEffect(() => void ask().finally(() => setAnswered(true)), [ask]);
  return (
    <View style={styles.screen}>
      {permission?.granted ? (
        <CameraView style={styles.view} barcodeScannerSettings={{barcodeTypes: kinds}} onBarcodeScanned={({data}) => onSubmitScan(data)} />
      ) : null}
      {answered && !permission?.granted ? <Message text="No access to camera. Please access permission your camera." /> : null}
      <Button caption="বন্ধ করুন" color={colors.danger} onPress={() => onSubmitScan(null)} style={styles.close} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {flex: 1, justifyContent: 'flex-end', backgroundColor: colors.white},
  view: {flex: 1},
  close: {margin: space.l},
});
