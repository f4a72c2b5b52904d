import {
  getMediaLibraryPermissionsAsync,
  launchImageLibraryAsync,
  type ImagePickerAsset,
  type ImagePickerOptions,
} from 'expo-image-picker';
import { Alert, Linking, Platform } from 'react-native';

import { whileAsked } from '../input/system-question';
import type { FormFile } from './form-file';

/** As the address ends; the picker names its copies itself. */
const nameOf = (uri: string) => uri.slice(uri.lastIndexOf('/') + 1);

const toFile = ({ uri, mimeType = 'image/jpeg' }: ImagePickerAsset): FormFile => ({
  uri,
  name: nameOf(uri),
  type: mimeType,
});

async function pick(options: ImagePickerOptions = {}) {
  const { assets } = await whileAsked(
    launchImageLibraryAsync({ mediaTypes: ['images'], quality: 0.4, ...options }),
  );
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
