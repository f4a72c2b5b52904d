import { readdirSync } from 'node:fs';

const touchables = `Pressable Touchable TouchableHighlight TouchableNativeFeedback TouchableOpacity
  TouchableWithoutFeedback BaseButton BorderlessButton RawButton RectButton`.split(/\s+/);

/** Mechanisms that exist once: what must not be taken from the toolkit, and what to take instead. */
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
];

/** A file imports only from its own floor or from floors below it. */
const floors = [
  ['app'],
  ['features'],
  ['components', 'media'],
  ['services', 'store'],
  ['platform', 'hooks', 'theme', 'constants', 'utils', 'assets'],
];

/**
 * What a learner does, group by group, from the ground up. A feature imports from its own group and
 * from those named before it.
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
  'profile',
  'films',
  'debug',
];

const homeless = readdirSync(new URL('src/features', import.meta.url), { withFileTypes: true })
  .filter((entry) => entry.isDirectory() && !groups.includes(entry.name))
  .map(({ name }) => name);
if (homeless.length) throw new Error(`Give ${homeless.join(', ')} a place in oxlint.config.mjs.`);

const refuse = (...patterns) => ({
  'no-restricted-imports': ['error', { paths: toolkit, patterns }],
});

const higher = (group, more) => ({
  group,
  message: 'This lies on a higher floor: see docs/architecture.md.',
  ...more,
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
  rules: refuse(
    shell,
    higher(
      groups.slice(index + 1).map((name) => `#/features/${name}/**`),
      { allowTypeImports: true },
    ),
  ),
}));

export default {
  plugins: ['react', 'typescript', 'import', 'unicorn'],
  jsPlugins: ['./scripts/lint-rules.mjs'],
  categories: { correctness: 'error' },
  rules: {
    'app/named-pressable': 'error',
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
      // A test puts together the features that its story needs.
      files: ['src/features/**/*.test.{ts,tsx}'],
      rules: refuse(shell),
    },
    {
      // The platform's adapters are where the toolkit's own facilities are wrapped.
      files: ['src/platform/**'],
      rules: { 'no-restricted-imports': 'off' },
    },
  ],
  ignorePatterns: ['dist', 'dist-*', 'node_modules', 'android', 'ios'],
};
