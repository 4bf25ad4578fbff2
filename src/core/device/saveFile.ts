import {Directory, File, Paths} from 'expo-file-system';
import {Album, requestPermissionsAsync} from 'expo-media-library';
import {tell} from '../ui/ask';
import {getRandomString} from '../ui/texts';
import {toast} from '../ui/toast';
import {failureText} from '../ui/useAction';

/** Saves a picture of the servers, or one that lies on the phone, into its album, and says so once it's there. */
export async function FileDownload(url: string, message = 'কিভো ফোল্ডার এ ডাউনলোড হয়েছে') {
  // A folder for each: pictures of one name may be on their way together, and none stays behind.
  const folder = new Directory(Paths.cache, getRandomString());
  try {
    // Once refused, older phones ask no more.
    if (!(await requestPermissionsAsync(true)).granted)
      return toast.warn('ছবিটি সেভ হয়নি। ফোনের সেটিংস থেকে কিভো অ্যাপকে স্টোরেজ ব্যবহারের অনুমতি দিন।');
    folder.create();
    const {uri} = url.startsWith('file:') ? {uri: url} : await File.downloadFileAsync(url, folder);
    await Album.create('KIVO', [uri]);
    void tell({title: message});
  } catch {
    toast.fail(failureText());
  } finally {
    if (folder.exists) folder.delete();
  }
}
