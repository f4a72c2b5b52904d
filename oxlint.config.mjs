import { readdirSync } from 'node:fs';

const touchables = `Pressable Touchable TouchableHighlight TouchableNativeFeedback TouchableOpacity
  TouchableWithoutFeedback BaseButton BorderlessButton RawButton RectButton`.split(/\s+/);

/** What must not be imported from a library, because the app has its own version. The messages name it. */
const toolkit = [
  {
    name: 'react-native',
    importNames: ['Text'],
    message: "Use #/components/Text: it sets the font and ignores the system's font size.",
  },
  ...['react-native', 'react-native-gesture-handler'].map((name) => ({
    name,
    importNames: touchables,
    message: 'Use #/components/Pressable: it has a role and a name for screen readers.',
  })),
  {
    name: 'react-native',
    importNames: ['Modal'],
    message: 'Use #/components/windows/ModalWindow: it stays inside the frame and stacks by time.',
  },
  {
    name: 'react-native',
    importNames: ['BackHandler'],
    message: "Use #/platform/input/back-button: the browser's Back drives it as well.",
  },
  {
    name: 'react-native',
    importNames: ['Share'],
    message: "Use #/platform/sharing/share-text: a browser that can't share copies the text.",
  },
  {
    name: 'react-redux',
    importNames: ['useSelector'],
    message: "Use #/store/selectors: it knows the store's shape.",
  },
];

/**
 * Packages that only the adapters in `src/platform` may import. Tests of features, components and media may
 * import them too, to mock them.
 */
const facilities = Object.entries({
  '@react-native-async-storage/async-storage': '#/platform/storage',
  'expo-audio': 'a player of #/media (its README tells which), or #/platform/microphone',
  'expo-clipboard': '#/platform/sharing',
  'expo-file-system': '#/media/files, #/media/download or #/platform/files',
  'expo-image': '#/platform/drawing/image',
  'expo-image-picker': '#/platform/files',
  'expo-media-library': '#/platform/files/gallery',
  'expo-notifications': '#/platform/push',
  'expo-sharing': '#/platform/sharing',
  'expo-video': 'a player of #/media/players (its README tells which)',
  'react-native-view-shot': '#/platform/sharing',
  'react-native-volume-manager': '#/platform/playback/volume',
  'react-native-webview': 'the route WEBVIEW_SCREEN, or #/platform/drawing/web-page',
}).map(([name, ours]) => ({
  name,
  message: `Use ${ours}: the phone and the browser differ here.`,
}));

/**
 * The folders of `src`, from the top floor down. A file imports only from its own floor or from floors below
 * it.
 */
const floors = [
  ['app'],
  ['features'],
  ['components', 'media'],
  ['services', 'store'],
  ['platform', 'hooks', 'theme', 'constants', 'utils', 'assets'],
];

/**
 * The groups of features, from the bottom up. A feature imports only from its own group and from those named
 * before it.
 */
const groups = [
  'account',
  'course',
  'feedback',
  'lessons',
  'study',
  'onboarding',
  'talks',
  'listening',
  'league',
  'gym',
  'tests',
  'sounds',
  'roads',
  'club',
  'profile',
  'returning',
  'news',
  'films',
  'debug',
];

const homeless = readdirSync(new URL('src/features', import.meta.url), { withFileTypes: true })
  .filter((entry) => entry.isDirectory() && !groups.includes(entry.name))
  .map(({ name }) => name);
if (homeless.length) throw new Error(`Give ${homeless.join(', ')} a place in oxlint.config.mjs.`);

const refuse = (...patterns) => ({
  'no-restricted-imports': ['error', { paths: [...toolkit, ...facilities], patterns }],
});

const refuseInTests = (...patterns) => ({
  'no-restricted-imports': ['error', { paths: toolkit, patterns }],
});

const higher = (group) => ({
  group,
  message: 'This lies on a higher floor: see docs/architecture.md.',
});
const filesOfFloor = (folder) => `#/${folder}/**`;
const shell = higher([filesOfFloor('app')]);

const floorRules = floors.slice(1).map((folders, index) => ({
  files: folders.map((folder) => `src/${folder}/**`),
  rules: refuse(
    higher(
      floors
        .slice(0, index + 1)
        .flat()
        .map(filesOfFloor),
    ),
  ),
}));

const groupRules = groups.map((group, index) => ({
  files: [`src/features/${group}/**`],
  rules: refuse(shell, higher(groups.slice(index + 1).map((name) => `#/features/${name}/**`))),
}));

export default {
  plugins: ['react', 'typescript', 'import', 'unicorn'],
  jsPlugins: ['./scripts/lint-rules.mjs'],
  categories: { correctness: 'error' },
  rules: {
    'app/named-pressable': 'error',
    'app/named-features': 'error',
    'app/callable-while-drawing': 'error',
    'app/known-to-phones': 'error',
    'import/no-cycle': 'error',
    'react/rules-of-hooks': 'error',
    'react/exhaustive-deps': 'error',
    'typescript/no-explicit-any': 'error',
    ...refuse(),
  },
  overrides: [
    ...floorRules,
    ...groupRules,
    {
      // A test may import features of any group.
      files: ['src/features/**/*.test.{ts,tsx}'],
      rules: refuseInTests(shell),
    },
    {
      files: ['src/{components,media}/**/*.test.{ts,tsx}'],
      rules: refuseInTests(higher(['app', 'features'].map(filesOfFloor))),
    },
    {
      // Phones don't run these.
      files: ['{e2e,scripts,server}/**', 'src/**/*.test.{ts,tsx}'],
      rules: { 'app/known-to-phones': 'off' },
    },
    {
      // These adapters wrap the packages that other code must not import.
      files: ['src/platform/**'],
      rules: { 'no-restricted-imports': 'off' },
    },
  ],
  ignorePatterns: ['dist', 'dist-*', 'node_modules', 'android', 'ios'],
};
