import {ImageManipulator, SaveFormat} from 'expo-image-manipulator';
import {
  getPendingResultAsync,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  type ImagePickerAsset,
  type ImagePickerOptions,
} from 'expo-image-picker';
import {Refusal, sendFiles} from '../servers/servers';
import {toast} from '../ui/toast';
import {addFile} from './addFile';
import {randomBytes} from './random';
import {plain} from './store';

export type Photo = {uri: string; name: string; type: string};

const options: ImagePickerOptions = {mediaTypes: ['images'], quality: 0.5, allowsEditing: true};

/** Slips and identity cards are readable at this size, and go up over a poor network. */
const LONGEST_SIDE = 1600;
/** The shop takes no larger pictures than 500 KB, and square ones alone. */
const SQUARE_SIDE = 1000;

/** What is left of a picture's longer side when it's cut to a square, as browsers can't let the person do it. */
const middle = (width: number, height: number) => {
  const side = Math.min(width, height);
  return {originX: Math.floor((width - side) / 2), originY: Math.floor((height - side) / 2), width: side, height: side};
};

async function shrink({uri, width, height, mimeType: type = 'image/jpeg'}: ImagePickerAsset, square?: boolean) {
  const most = square ? SQUARE_SIDE : LONGEST_SIDE;
  const cut = square && width !== height;
  if (!cut && !(Math.max(width, height) > most)) return {uri, type};
  const picture = ImageManipulator.manipulate(uri);
  if (cut) picture.crop(middle(width, height));
  if (!cut || Math.min(width, height) > most) picture.resize(width > height ? {width: most} : {height: most});
  const smaller = await picture.renderAsync();
  return {uri: (await smaller.saveAsync({compress: 0.6, format: SaveFormat.JPEG})).uri, type: 'image/jpeg'};
}

/**
 * A phone short of memory closes the app behind the camera, and keeps the picture for it. It's taken up when the same
 * thing is asked for again; anywhere else it would be a wrong one.
 */
async function leftBehind(wanted: string) {
  const [picked, wantedThen] = await Promise.all([getPendingResultAsync().catch(() => null), plain.get('photoWanted')]);
  await plain.set('photoWanted', wanted);
  return (wanted === wantedThen && picked && 'assets' in picked && picked.assets) || [];
}

/**
 * A file's name, with what servers read from its beginning or its end. They keep all members' photos in one folder, and
 * two may be taken at the same moment.
 */
export const photoName = (prefix = '', suffix = '') =>
  `${prefix}${Date.now()}${[...randomBytes(3)].map(byte => String(byte).padStart(3, '0')).join('')}${suffix}.jpg`;

export type PhotoKind = {
  /** What its file's name begins and ends with. */
  prefix?: string;
  suffix?: string;
  /** For the shop, which takes no others. */
  square?: boolean;
};

const named = async (asset: ImagePickerAsset, {prefix, suffix, square}: PhotoKind): Promise<Photo> => ({
  name: photoName(prefix, suffix),
  ...(await shrink(asset, square)),
});

/**
 * A photo from the camera or the gallery, cut as the person likes it; null when they changed their mind or don't allow
 * it. `use` tells what it's for.
 */
export async function takePhoto(from: 'camera' | 'gallery', use = '', kind: PhotoKind = {}): Promise<Photo | null> {
  const [left] = await leftBehind(`${from} ${use}`);
  if (left) return named(left, kind);
  if (from === 'camera' && !(await requestCameraPermissionsAsync()).granted) {
    toast.warn('No access to camera. Please access permission your camera.');
    return null;
  }
  const {assets} = await (from === 'camera' ? launchCameraAsync : launchImageLibraryAsync)(
    kind.square ? {...options, aspect: [1, 1]} : options,
  );
  return assets?.length ? named(assets[0], kind) : null;
}

/** Several photos from the gallery, in the order in which they were picked; none when the person changed their mind. */
export async function takePhotos(use = '', kind: PhotoKind = {}) {
  const left = await leftBehind(`photos ${use}`);
  const picked = left.length
    ? left
    : (await launchImageLibraryAsync({...options, allowsEditing: false, allowsMultipleSelection: true, orderedSelection: true})).assets;
  const photos: Photo[] = [];
  // One after the other: a cheap phone has no room for all of them at once.
  for (const asset of picked ?? []) photos.push(await named(asset, kind));
  return photos;
}

export type Part = readonly [name: string, value: string | number | Photo];

/** A form whose parts stand in this order, for servers that mind it. */
export async function formOf(parts: readonly Part[]) {
  const form = new FormData();
  for (const [name, value] of parts) await (typeof value === 'object' ? addFile(form, name, value) : form.append(name, String(value)));
  return form;
}

/** A form with photos under their field names and the record's other fields. */
export const photoForm = (photos: Record<string, Photo | Photo[]>, fields: Record<string, string | number> = {}) =>
  formOf([
    ...Object.entries(photos).flatMap(([field, value]) => [value].flat().map((photo): Part => [field, photo])),
    ...Object.entries(fields),
  ]);

/** Stores one photo in a folder of the second API server, with the fields of the record that it belongs to. */
export const upload = async <T = unknown>(photo: Photo, uploadType: string, fields: Record<string, string | number> = {}) =>
  sendFiles<T>('/api/uploadFile', await photoForm({file: photo}, {...fields, uploadType}));

/** Stores several photos at once. They have arrived with status 200 alone. */
export async function uploadAll(photos: Photo[], uploadFor: 'outlet_application' | 'outlet_product' | 'chat') {
  const {status} = await sendFiles('/api/uploadMultipleFiles', await photoForm({file: photos}, {uploadFor}));
  if (status !== 200) throw new Refusal('Image upload faild. please try again.');
}
