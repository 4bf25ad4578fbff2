import {ImageManipulator, SaveFormat} from 'expo-image-manipulator';
import {launchCameraAsync, launchImageLibraryAsync, requestCameraPermissionsAsync, type ImagePickerAsset, type ImagePickerOptions} from 'expo-image-picker';
import {addFile} from './device/addFile';
import {sendFiles} from './servers';
import {toast} from './ui/toast';

export type Photo = {uri: string; name: string; type: string};

const options: ImagePickerOptions = {mediaTypes: ['images'], quality: 0.5, allowsEditing: true};

/** Slips and identity cards are readable at this size, and go up over a poor network. */
const LONGEST_SIDE = 1600;

async function shrink({uri, width, height, mimeType: type = 'image/jpeg'}: ImagePickerAsset) {
  if (!(Math.max(width, height) > LONGEST_SIDE)) return {uri, type};
  const size = width > height ? {width: LONGEST_SIDE} : {height: LONGEST_SIDE};
  const smaller = await ImageManipulator.manipulate(uri).resize(size).renderAsync();
  return {uri: (await smaller.saveAsync({compress: 0.6, format: SaveFormat.JPEG})).uri, type: 'image/jpeg'};
}

/** A photo from the camera or the gallery, cut as the person likes it; null when they changed their mind or don't allow it. */
export async function takePhoto(from: 'camera' | 'gallery', suffix = ''): Promise<Photo | null> {
  if (from === 'camera' && !(await requestCameraPermissionsAsync()).granted) {
    toast.warn('Sorry, we need camera roll permissions to make this work!');
    return null;
  }
  const {assets} = await (from === 'camera' ? launchCameraAsync : launchImageLibraryAsync)(options);
  if (!assets?.length) return null;
  return {name: `${Date.now()}${suffix}.jpg`, ...(await shrink(assets[0]))};
}

/** A form with photos under their field names and the record's other fields. */
export async function photoForm(photos: Record<string, Photo | Photo[]>, fields: Record<string, string | number> = {}) {
  const form = new FormData();
  for (const [field, value] of Object.entries(photos)) for (const photo of [value].flat()) await addFile(form, field, photo);
  for (const [field, value] of Object.entries(fields)) form.append(field, String(value));
  return form;
}

/** Stores one photo in a folder of the second API server, with the fields of the record that it belongs to. */
export const upload = async <T = unknown>(photo: Photo, uploadType: string, fields: Record<string, string | number> = {}) =>
  sendFiles<T>('/api/uploadFile', await photoForm({file: photo}, {...fields, uploadType}));

/** Stores several photos at once. */
export const uploadAll = async (photos: Photo[], uploadFor: 'outlet_application' | 'outlet_product' | 'chat') =>
  sendFiles('/api/uploadMultipleFiles', await photoForm({file: photos}, {uploadFor}));
