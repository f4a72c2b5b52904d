import { Dimensions, Platform } from 'react-native';

import * as homeBar from '#/platform/drawing/home-bar';

import { isIphoneX } from './scale';

jest.mock('#/platform/drawing/home-bar', () => ({ __esModule: true, hasHomeBar: false }));

afterEach(() => jest.restoreAllMocks());

it.each([
  ['ios', 'a phone with a notch', 375, 812, false, true],
  ['ios', 'a phone with a notch, on its side', 926, 428, false, true],
  ['ios', 'a phone with an enlarged display', 320, 693, true, true],
  ['ios', 'a phone with a home button', 375, 667, false, false],
  ['ios', 'a tablet', 834, 1194, true, false],
  ['android', 'a phone with a notch', 375, 812, false, false],
] as const)(
  'decides whether it runs on an iPhone with a notch: %s, %s',
  (system, name, width, height, hasHomeBar, expected) => {
    jest.spyOn(Dimensions, 'get').mockReturnValue({ width, height, scale: 3, fontScale: 1 });
    jest.spyOn(Platform as { isPad: boolean }, 'isPad', 'get').mockReturnValue(name === 'a tablet');
    jest.replaceProperty(Platform, 'OS', system as 'ios');
    jest.replaceProperty(homeBar, 'hasHomeBar', hasHomeBar);
    expect(isIphoneX()).toBe(expected);
  },
);
