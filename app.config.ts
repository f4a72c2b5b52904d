import type { ExpoConfig } from 'expo/config';

import defaults from './src/constants/setting-defaults.json';

// An empty variable counts as unset, so that a copied .env.example changes nothing.
const settings = Object.fromEntries(
  Object.entries(defaults).map(([name, fallback]) => [name, process.env[name] || fallback]),
);

const fontFolder = './node_modules/@expo-google-fonts';
const fonts = {
  'BeVietnamPro-Light': `${fontFolder}/be-vietnam-pro/300Light/BeVietnamPro_300Light.ttf`,
  'BeVietnamPro-Regular': `${fontFolder}/be-vietnam-pro/400Regular/BeVietnamPro_400Regular.ttf`,
  'BeVietnamPro-Medium': `${fontFolder}/be-vietnam-pro/500Medium/BeVietnamPro_500Medium.ttf`,
  'BeVietnamPro-SemiBold': `${fontFolder}/be-vietnam-pro/600SemiBold/BeVietnamPro_600SemiBold.ttf`,
  'BeVietnamPro-Bold': `${fontFolder}/be-vietnam-pro/700Bold/BeVietnamPro_700Bold.ttf`,
  'Qwigley-Regular': `${fontFolder}/qwigley/Qwigley_400Regular.ttf`,
};

/** Where a build finds newer scripts, and the file by which Android pushes reach it. */
const { UPDATES_URL, ANDROID_PUSH_FILE } = process.env;

/** Web addresses of the server open the app where it is installed. */
const linkHost = settings.API_URL?.startsWith('https://') && new URL(settings.API_URL).host;

const config: ExpoConfig = {
  name: 'The Lumora',
  slug: 'lumora',
  scheme: 'lumora',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './src/assets/icon.png',
  ios: {
    bundleIdentifier: 'app.lumora.speak',
    ...(linkHost && { associatedDomains: [`applinks:${linkHost}`] }),
    infoPlist: {
      NSMicrophoneUsageDescription: 'Ứng dụng nghe bạn nói để chấm phát âm.',
      NSUserTrackingUsageDescription: 'Giúp chúng mình biết bạn tìm thấy ứng dụng từ đâu.',
    },
  },
  android: {
    package: 'app.lumora.speak',
    permissions: ['RECORD_AUDIO', 'INTERNET', 'ACCESS_NETWORK_STATE'],
    ...(ANDROID_PUSH_FILE && { googleServicesFile: ANDROID_PUSH_FILE }),
    ...(linkHost && {
      intentFilters: [
        {
          action: 'VIEW',
          autoVerify: true,
          data: [{ scheme: 'https', host: linkHost }],
          category: ['BROWSABLE', 'DEFAULT'],
        },
      ],
    }),
  },
  // Scripts fit the native half that they were made for, which changes with the version only.
  runtimeVersion: { policy: 'appVersion' },
  updates: UPDATES_URL ? { url: UPDATES_URL } : { enabled: false },
  web: { bundler: 'metro', output: 'single', favicon: './src/assets/favicon.png', lang: 'vi' },
  plugins: [
    [
      'expo-splash-screen',
      {
        backgroundColor: '#253255',
        image: './src/assets/images/onboarding/img_starting_logo.png',
        imageWidth: 220,
      },
    ],
    [
      'expo-image-picker',
      {
        photosPermission: 'Ứng dụng dùng ảnh mà bạn chọn làm ảnh đại diện.',
        cameraPermission: false,
      },
    ],
    [
      'expo-font',
      {
        ios: { fonts: Object.values(fonts) },
        android: {
          fonts: Object.entries(fonts).map(([fontFamily, path]) => ({
            fontFamily,
            fontDefinitions: [{ path, weight: 400 }],
          })),
        },
      },
    ],
  ],
  experiments: { reactCompiler: true },
  extra: settings,
};

export default config;
