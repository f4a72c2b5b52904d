import { launchImageLibraryAsync } from 'expo-image-picker';
import { requestPermissionsAsync } from 'expo-media-library';
import { PermissionsAndroid } from 'react-native';

import { askForHeadphones } from '../calls/headphones-permission';
import { mayUseGallery } from '../files/gallery';
import { pickPicture } from '../files/picked-picture';
import { isAsked } from './system-question';

// Android 12 asks for permission for both the gallery and the headphones.
jest.mock('../device', () => ({ osName: 'android', osVersion: '31' }));
jest.mock('expo-image-picker', () => ({
  getPendingResultAsync: async () => null,
  launchImageLibraryAsync: jest.fn(),
  UIImagePickerPreferredAssetRepresentationMode: {},
}));
jest.mock('expo-media-library', () => ({
  getPermissionsAsync: async () => ({ granted: false, canAskAgain: true }),
  requestPermissionsAsync: jest.fn(),
}));

const headphones = jest.spyOn(PermissionsAndroid, 'request');

it.each([
  ['for access to the gallery', requestPermissionsAsync, mayUseGallery],
  ['for a picture', launchImageLibraryAsync, pickPicture],
  ['for access to wireless headphones', headphones, askForHeadphones],
])('pauses the app while the phone asks %s', async (_, question, ask) => {
  let answer = (_reply: object) => {};
  const asked = new Promise<void>((begin) => {
    (question as jest.Mock).mockImplementation(() => {
      begin();
      return new Promise((resolve) => (answer = resolve));
    });
  });
  const asking = ask();
  await asked;
  expect(isAsked()).toBe(true);
  answer({ granted: true });
  await asking;
  expect(isAsked()).toBe(false);
});
