import {
  getMediaLibraryPermissionsAsync,
  getPendingResultAsync,
  launchImageLibraryAsync,
  UIImagePickerPreferredAssetRepresentationMode,
  type ImagePickerAsset,
  type ImagePickerOptions,
  type ImagePickerResult,
} from 'expo-image-picker';
import { Alert, AppState, Linking, Platform } from 'react-native';

import { whileAsked } from '../input/system-question';
import type { FormFile } from './form-file';

/**
 * The library has made a copy of the picture. Only the copy's name tells its type: on Android, `mimeType` is
 * that of the original, which may be HEIC although the copy is a JPEG.
 */
function toFile({ uri }: ImagePickerAsset): FormFile {
  const name = uri.slice(uri.lastIndexOf('/') + 1);
  const ending = name.slice(name.lastIndexOf('.') + 1);
  return { uri, name, type: `image/${ending.replace('jpg', 'jpeg')}` };
}

/**
 * Whether the library may cancel the next picker at once. It does so if the last picker's answer was lost,
 * because it thinks that the last picker is still open.
 */
let isNextTurnedDown = false;

async function openLibrary(options: ImagePickerOptions) {
  const mayBeTurnedDown = isNextTurnedDown;
  isNextTurnedDown = false;
  const result = await launchImageLibraryAsync(options);
  return mayBeTurnedDown && result.canceled ? launchImageLibraryAsync(options) : result;
}

const inFront = () =>
  new Promise<void>((resolve) => {
    if (AppState.currentState === 'active') return resolve();
    const states = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      states.remove();
      resolve();
    });
  });

/**
 * Returns the picker's result if the library has kept it because Android destroyed the app's activity in the
 * meantime. Each result can be read only once.
 */
async function takeKept() {
  const kept = await getPendingResultAsync().catch(() => null);
  return kept && 'assets' in kept ? kept : undefined;
}

const choose = (options: ImagePickerOptions) =>
  new Promise<ImagePickerResult>((resolve, reject) => {
    // Discards an older result, so that it isn't taken for what the learner chooses now.
    void takeKept();
    whileAsked(openLibrary(options), async () => {
      isNextTurnedDown = true;
      await inFront();
      const kept = await takeKept();
      if (kept) resolve(kept);
    }).then(resolve, reject);
  });

async function pick(options: ImagePickerOptions = {}) {
  const { assets } = await choose({
    mediaTypes: ['images'],
    quality: 0.4,
    // Otherwise, iPhones would return most photos as HEIC, and ignore the quality.
    preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
    ...options,
  });
  return assets?.[0] && toFile(assets[0]);
}

/**
 * Lets the learner pick a picture, which isn't cropped. Resolves to nothing if they cancel, and rejects if
 * the file isn't a picture. The app gets access to this picture only, so the system asks for no permission.
 */
export const pickPicture = (): Promise<FormFile | undefined> => pick();

/**
 * Whether the learner has refused access to their pictures, and only the settings can change that. This
 * can't happen on Android, where the picker needs no permission.
 */
async function isRefused() {
  if (Platform.OS !== 'ios') return false;
  const { granted, canAskAgain } = await getMediaLibraryPermissionsAsync();
  return !granted && !canAskAgain;
}

const offerSettings = () =>
  Alert.alert(
    'Thông báo',
    'Bạn chưa cấp quyền truy cập vào thư viện ảnh để thay đổi Avatar. Bạn có muốn cấp quyền không?',
    [
      { text: 'Không', style: 'cancel' },
      { text: 'Đồng ý', onPress: () => void Linking.openSettings() },
    ],
  );

/**
 * Like `pickPicture`, but for an avatar: the learner crops the picture to a square. Browsers don't let them,
 * so there the result is the middle of the picture, scaled to `side` pixels.
 */
export async function pickSquarePicture(_side: number): Promise<FormFile | undefined> {
  if (await isRefused()) {
    offerSettings();
    return undefined;
  }
  return pick({ allowsEditing: true, aspect: [1, 1], shape: 'oval' });
}
