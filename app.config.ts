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

/**
 * Where a build finds newer scripts, the file by which Android pushes reach it, and the app's page in
 * the App Store.
 */
const { UPDATES_URL, ANDROID_PUSH_FILE, APP_STORE_URL } = process.env;

const ID = 'app.lumora.speak';

/** iOS has one reason for all that an app does with pictures. */
const photosPermission =
  'Ứng dụng dùng ảnh mà bạn chọn làm ảnh đại diện, và lưu video lồng tiếng, chứng chỉ của bạn.';

/** Web addresses of the server open the app where it is installed. */
const linkHost = settings.API_URL?.startsWith('https://') && new URL(settings.API_URL).host;
/**
 * What the `links` of features name. Without this list, Android would open the server's own pages, such as
 * its help, in the app too.
 */
const linkedRoutes = ['HOME_WORD_SCREEN'];

const NIGHT = '#253255';

const config: ExpoConfig = {
  name: 'The Lumora',
  slug: 'lumora',
  scheme: 'lumora',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './src/assets/icon.png',
  ios: {
    bundleIdentifier: ID,
    ...(APP_STORE_URL && { appStoreUrl: APP_STORE_URL }),
    ...(linkHost && { associatedDomains: [`applinks:${linkHost}`] }),
    infoPlist: {
      // The system's own windows in the app, such as the choice of a picture, speak this language.
      CFBundleDevelopmentRegion: 'vi',
      NSMicrophoneUsageDescription:
        'Ứng dụng nghe bạn nói để chấm phát âm, và để bạn trò chuyện với bạn học.',
      // A call looks for its way in the phone's own network, too.
      NSLocalNetworkUsageDescription:
        'Giúp cuộc trò chuyện với bạn học tìm được đường truyền tốt nhất.',
      NSUserTrackingUsageDescription: 'Giúp chúng mình biết bạn tìm thấy ứng dụng từ đâu.',
    },
  },
  android: {
    package: ID,
    playStoreUrl: `https://play.google.com/store/apps/details?id=${ID}`,
    adaptiveIcon: { foregroundImage: './src/assets/android-icon.png', backgroundColor: NIGHT },
    // The key to what the app keeps never leaves the phone, so a copy would be of no use on another one.
    allowBackup: false,
    permissions: ['RECORD_AUDIO', 'INTERNET', 'ACCESS_NETWORK_STATE', 'BLUETOOTH_CONNECT'],
    // Calls are by voice only, and the learner picks pictures in a window of the system.
    blockedPermissions: ['CAMERA', 'SYSTEM_ALERT_WINDOW', 'READ_MEDIA_VISUAL_USER_SELECTED'].map(
      (name) => `android.permission.${name}`,
    ),
    ...(ANDROID_PUSH_FILE && { googleServicesFile: ANDROID_PUSH_FILE }),
    ...(linkHost && {
      intentFilters: [
        {
          action: 'VIEW',
          autoVerify: true,
          data: linkedRoutes.map((name) => ({ scheme: 'https', host: linkHost, path: `/${name}` })),
          category: ['BROWSABLE', 'DEFAULT'],
        },
      ],
    }),
  },
  // Scripts fit the native half that they were made for, which changes with the version only.
  runtimeVersion: { policy: 'appVersion' },
  // The app looks for them by itself, also at the start.
  updates: UPDATES_URL
    ? { url: UPDATES_URL, checkAutomatically: 'ON_ERROR_RECOVERY' }
    : { enabled: false },
  web: { bundler: 'metro', output: 'single', favicon: './src/assets/favicon.png', lang: 'vi' },
  plugins: [
    [
      'expo-splash-screen',
      {
        backgroundColor: NIGHT,
        image: './src/assets/images/onboarding/img_starting_logo.png',
        imageWidth: 220,
        // Android shows only what lies in a circle 192 wide.
        android: { imageWidth: 180 },
      },
    ],
    [
      'expo-notifications',
      {
        icon: './src/assets/notification-icon.png',
        color: '#13A49C',
        // That of `src/platform/push/local-notifications.ts`.
        defaultChannel: 'kivoapp',
      },
    ],
    // Before the image picker, which would drop the reason for the camera. The App Store asks for one, for
    // the library of calls could film.
    [
      '@config-plugins/react-native-webrtc',
      { cameraPermission: 'Ứng dụng không dùng máy ảnh: bạn học chỉ nghe thấy giọng của bạn.' },
    ],
    ['expo-image-picker', { photosPermission, cameraPermission: false }],
    [
      'expo-media-library',
      {
        photosPermission,
        savePhotosPermission:
          'Ứng dụng lưu video lồng tiếng và chứng chỉ của bạn vào thư viện ảnh.',
        // It only adds videos and pictures, for which newer versions of Android ask nobody.
        granularPermissions: [],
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
    // Apps that are built with Xcode 27 end at once unless they start the way this asks for.
    ['expo-build-properties', { ios: { enableSceneSupport: true } }],
    './scripts/figure-inputs.js',
    './scripts/phone-shape.js',
    './scripts/no-shared-screen.js',
  ],
  experiments: { reactCompiler: true },
  extra: settings,
};

export default config;
