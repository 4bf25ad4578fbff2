/*
 * Runs the real FileDownload against a make-believe file system and album, both held in one shared
 * object. The test switches permission and network on that object between calls, then reads from
 * it what was saved, what was announced and which folders are left. The order of the steps
 * matters, as album and messages pile up from one call to the next.
 */
import {toast} from '../ui/toast';
import {FileDownload} from './saveFile';

jest.unmock('./saveFile');

/** The phone's files and its album. */
const mockPhone = {allowed: true, online: true, folders: [] as string[], album: [] as string[], told: [] as string[]};

// The factory is hoisted above the imports, and Jest lets it refer to an outer variable only if
// its name begins with "mock".
jest.mock('expo-file-system', () => {
  class Directory {
    name: string;
    constructor(_: string, name: string) {
      this.name = name;
    }
    get exists() {
      return mockPhone.folders.includes(this.name);
    }
    create = () => void mockPhone.folders.push(this.name);
    delete = () => void mockPhone.folders.splice(mockPhone.folders.indexOf(this.name), 1);
  }
  const downloadFileAsync = async (url: string, folder: Directory) => {
    // Gives way for a moment, so that two downloads started together really overlap.
    await new Promise(resolve => setTimeout(resolve));
    // A missing folder fails just as a missing network does, so the code under test has to create
    // the folder first and may delete it only after the download.
    if (!mockPhone.online || !folder.exists) throw new Error();
    return {uri: `${folder.name}/${url.split('/').pop()}`};
  };
  return {Directory, File: {downloadFileAsync}, Paths: {cache: 'cache'}};
});
jest.mock('expo-media-library', () => ({
  requestPermissionsAsync: async () => ({granted: mockPhone.allowed}),
  Album: {create: async (_: string, [uri]: string[]) => void mockPhone.album.push(uri)},
}));
// Keeps the titles alone, in the order in which they were announced.
jest.mock('../ui/ask', () => ({tell: ({title}: {title: string}) => mockPhone.told.push(title)}));

test('says that a picture is saved only when it is, and leaves nothing behind', async () => {
  const picture = 'http://localhost:4100/shopapp/img/a.jpg';
  mockPhone.allowed = false;
  const warn = jest.spyOn(toast, 'warn').mockReturnValue();
  await FileDownload(picture);
  expect(warn).toHaveBeenCalledTimes(1);
  // Now permission is given and the download fails, so a folder has been created and must be gone
  // again afterwards.
  Object.assign(mockPhone, {allowed: true, online: false});
  await FileDownload(picture);
  expect(mockPhone).toMatchObject({album: [], told: [], folders: []});
  mockPhone.online = true;
  // Both pictures are called a.jpg. Their paths in the album differ only if each call had a folder
  // of its own.
  await Promise.all([FileDownload(picture), FileDownload(picture, 'Slip saved')]);
  expect(new Set(mockPhone.album).size).toBe(2);
  expect(mockPhone).toMatchObject({told: ['কিভো ফোল্ডার এ ডাউনলোড হয়েছে', 'Slip saved'], folders: []});
  // What was drawn on the phone comes from nowhere else.
  mockPhone.online = false;
  // With the network still off, this succeeds only if a file: address skips the download.
  await FileDownload('file:///cache/drawn.png');
  expect(mockPhone.album.at(-1)).toBe('file:///cache/drawn.png');
});
