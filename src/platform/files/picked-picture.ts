import {
  getMediaLibraryPermissionsAsync,
  getPendingResultAsync,
  launchImageLibraryAsync,
  type ImagePickerAsset,
  type ImagePickerOptions,
  type ImagePickerResult,
} from 'expo-image-picker';
import { Alert, AppState, Linking, Platform } from 'react-native';

import { whileAsked } from '../input/system-question';
import type { FormFile } from './form-file';

/** As the address ends; the picker names its copies itself. */
const nameOf = (uri: string) => uri.slice(uri.lastIndexOf('/') + 1);

const toFile = ({ uri, mimeType = 'image/jpeg' }: ImagePickerAsset): FormFile => ({
  uri,
  name: nameOf(uri),
  type: mimeType,
});

/** After an answer was lost, the library thinks its window still open, and turns the next one down. */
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

/** What Android has kept of an answer that was lost. It gives each picture once, and iOS none. */
async function takeKept() {
  const kept = await getPendingResultAsync().catch(() => null);
  return kept && 'assets' in kept ? kept : undefined;
}

const choose = (options: ImagePickerOptions) =>
  new Promise<ImagePickerResult>((resolve, reject) => {
    // What was kept before is not what the learner chooses now.
    void takeKept();
    whileAsked(openLibrary(options), async () => {
      isNextTurnedDown = true;
      await inFront();
      const kept = await takeKept();
      if (kept) resolve(kept);
    }).then(resolve, reject);
  });

async function pick(options: ImagePickerOptions = {}) {
  const { assets } = await choose({ mediaTypes: ['images'], quality: 0.4, ...options });
  return assets?.[0] && toFile(assets[0]);
}

/**
 * Lets the learner pick a picture, which stays whole. Nothing when they have thought better of it;
 * rejects for what is no picture. The app sees this picture only, so the system asks for no permission.
 */
export const pickPicture = (): Promise<FormFile | undefined> => pick();

/** Only the settings can help once the learner has refused. Android asks for nothing. */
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
 * The same for an avatar: the learner cuts a square out of the picture, in pixels `side` wide where
 * the platform can scale.
 */
export async function pickSquarePicture(_side: number): Promise<FormFile | undefined> {
  if (await isRefused()) {
    offerSettings();
    return undefined;
  }
  return pick({ allowsEditing: true, aspect: [1, 1], shape: 'oval' });
}
