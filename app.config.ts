import type { ExpoConfig } from 'expo/config';

import defaults from './src/constants/setting-defaults.json';

// An empty environment variable counts as unset, so that a copied .env.example changes nothing.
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
/** Only iPhones need these: elsewhere, the system slants the upright letters. */
const italics = [
  `${fontFolder}/be-vietnam-pro/400Regular_Italic/BeVietnamPro_400Regular_Italic.ttf`,
  `${fontFolder}/be-vietnam-pro/700Bold_Italic/BeVietnamPro_700Bold_Italic.ttf`,
];

/**
 * Optional settings of a build: the address of updates to the app's scripts, the file that configures push
 * notifications on Android, and the app's page in the App Store.
 */
const { UPDATES_URL, ANDROID_PUSH_FILE, APP_STORE_URL } = process.env;

const ID = 'app.lumora.speak';

/**
 * The reason that iOS shows when it asks for access to photos. It names several uses of photos, because iOS
 * shows the same text for all of them.
 */
const photosPermission =
  'Ứng dụng dùng ảnh mà bạn chọn làm ảnh đại diện, và lưu video lồng tiếng, chứng chỉ của bạn.';

/**
 * The server's host, if it uses HTTPS. On phones, links to this host can open the app instead of the
 * browser.
 */
const linkHost = settings.API_URL?.startsWith('https://') && new URL(settings.API_URL).host;
/**
 * The routes that a web link may open on Android, as named in the features' `links`. Without this list,
 * Android would also open the server's own pages in the app, such as its help.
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
      // Sets the language of the system's own dialogs in the app, such as the photo picker.
      CFBundleDevelopmentRegion: 'vi',
      NSMicrophoneUsageDescription:
        'Ứng dụng nghe bạn nói để chấm phát âm, và để bạn trò chuyện với bạn học.',
      // iOS asks the learner for this permission because calls also try to connect through the local
      // network.
      NSLocalNetworkUsageDescription:
        'Giúp cuộc trò chuyện với bạn học tìm được đường truyền tốt nhất.',
      NSUserTrackingUsageDescription: 'Giúp chúng mình biết bạn tìm thấy ứng dụng từ đâu.',
    },
  },
  android: {
    package: ID,
    playStoreUrl: `https://play.google.com/store/apps/details?id=${ID}`,
    adaptiveIcon: { foregroundImage: './src/assets/android-icon.png', backgroundColor: NIGHT },
    // A backup would be useless on another phone, because the key to the app's encrypted data never leaves
    // this one.
    allowBackup: false,
    permissions: ['RECORD_AUDIO', 'INTERNET', 'ACCESS_NETWORK_STATE', 'BLUETOOTH_CONNECT'],
    // Libraries ask for these permissions, but the app doesn't need them: calls have no video, and the
    // learner chooses pictures in the system's photo picker.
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
  // An update reaches only apps of the same version, because its scripts need the native code for which they
  // were built.
  runtimeVersion: { policy: 'appVersion' },
  // The app's own code looks for updates, so the library checks at launch only after a crash.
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
        // Android cuts the picture to a circle with a diameter of 192, so it has to be smaller there.
        android: { imageWidth: 180 },
      },
    ],
    [
      'expo-notifications',
      {
        icon: './src/assets/notification-icon.png',
        color: '#13A49C',
        // The notification channel of `src/platform/push/local-notifications.ts`.
        defaultChannel: 'kivoapp',
      },
    ],
    // Sets the text that explains the use of the camera. The App Store requires one, because the library for
    // calls is able to film. Keep this before the image picker, which would otherwise remove the text.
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
        // The app only adds videos and pictures. Newer versions of Android require no permission for that.
        granularPermissions: [],
      },
    ],
    [
      'expo-font',
      {
        ios: { fonts: [...Object.values(fonts), ...italics] },
        android: {
          fonts: Object.entries(fonts).map(([fontFamily, path]) => ({
            fontFamily,
            fontDefinitions: [{ path, weight: 400 }],
          })),
        },
      },
    ],
    // Apps that are built with Xcode 27 quit at launch without this.
    ['expo-build-properties', { ios: { enableSceneSupport: true } }],
    './scripts/figure-inputs.js',
    './scripts/phone-shape.js',
    './scripts/no-shared-screen.js',
    './scripts/opened-once.js',
    './scripts/whole-lines.js',
  ],
  experiments: { reactCompiler: true },
  extra: settings,
};

export default config;
