require('react-native-gesture-handler/jestSetup');
require('react-native-reanimated').setUpTests();

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock.js'),
);
jest.mock('react-native-keyboard-controller', () =>
  require('react-native-keyboard-controller/jest'),
);
jest.mock('expo-audio', () => ({
  createAudioPlayer: () => ({
    play() {},
    pause() {},
    remove() {},
    release() {},
    addListener: () => ({ remove() {} }),
  }),
  preload: async () => {},
  setAudioModeAsync: async () => {},
}));
jest.mock('react-native-volume-manager', () => ({ getVolume: async () => ({ volume: 1 }) }));
// A silent player: see src/platform/playback/__mocks__.
jest.mock('#/platform/playback/media-player');
// Animations that take their full duration: see src/platform/drawing/__mocks__.
jest.mock('#/platform/drawing/motion');
// Storage that is always empty.
jest.mock('#/platform/sealed-storage', () => ({
  sealedStorage: { read: async () => null, write: async () => {} },
}));
