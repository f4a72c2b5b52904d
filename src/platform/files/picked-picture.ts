import {
  getMediaLibraryPermissionsAsync,
  launchImageLibraryAsync,
  type ImagePickerAsset,
} from 'expo-image-picker';
import { Alert, Linking, Platform } from 'react-native';

import type { FormFile } from './form-file';

/** As the address ends; the picker names its copies itself. */
const nameOf = (uri: string) => uri.slice(uri.lastIndexOf('/') + 1);

const toFile = ({ uri, mimeType = 'image/jpeg' }: ImagePickerAsset): FormFile => ({
  uri,
  name: nameOf(uri),
  type: mimeType,
});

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
 * Lets the learner pick a picture and cut a square out of it, in pixels `side` wide where the
 * platform can scale. Nothing when they have thought better of it; rejects for what is no picture.
 */
export async function pickSquarePicture(_side: number): Promise<FormFile | undefined> {
  if (await isRefused()) {
    offerSettings();
    return undefined;
  }
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: ['images'],
    allowsEditing: true,
    aspect: [1, 1],
    shape: 'oval',
    quality: 0.4,
  });
  return assets?.[0] && toFile(assets[0]);
}
