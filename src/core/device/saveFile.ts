import {File, Paths} from 'expo-file-system';
import {Album, Asset, requestPermissionsAsync} from 'expo-media-library';
import {tell} from '../ui/ask';
import {toast} from '../ui/toast';
import {failureText} from '../ui/useAction';

/** Saves a picture of the servers into the phone's album, and says so once it's there. */
export async function FileDownload(url: string, message = 'কিভো ফোল্ডার এ ডাউনলোড হয়েছে') {
  try {
    const {uri} = await File.downloadFileAsync(url, Paths.document, {idempotent: true});
    if (!(await requestPermissionsAsync(false, ['photo'])).granted) return;
    const album = await Album.get('KIVO');
    await (album ? Asset.create(uri, album) : Album.create('KIVO', [uri]));
    await tell({title: message});
  } catch {
    toast.fail(failureText(undefined));
  }
}
