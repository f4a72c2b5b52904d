/** Mechanisms that exist once: what must not be taken from the toolkit, and what to take instead. */
const toolkit = [
  {
    name: 'react-native',
    importNames: ['Text'],
    message: "Use #/components/Text: it sets the font and ignores the system's font size.",
  },
  {
    name: 'react-native',
    importNames: ['Modal'],
    message: 'Use #/components/ModalWindow: it stays inside the frame and stacks by time.',
  },
  {
    name: 'react-native',
    importNames: ['BackHandler'],
    message: "Use #/platform/back-button: the browser's Back drives it as well.",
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

const floorRules = floors.slice(1).map((folders, index) => ({
  files: folders.map((folder) => `src/${folder}/**`),
  rules: {
    'no-restricted-imports': [
      'error',
      {
        paths: toolkit,
        patterns: [
          {
            group: floors
              .slice(0, index + 1)
              .flat()
              .map((folder) => `#/${folder}/**`),
            message: 'This lies on a higher floor: see docs/architecture.md.',
          },
        ],
      },
    ],
  },
}));

export default {
  plugins: ['react', 'typescript', 'import', 'unicorn'],
  categories: { correctness: 'error' },
  rules: {
    'import/no-cycle': 'error',
    'react/rules-of-hooks': 'error',
    'react/exhaustive-deps': 'error',
    'typescript/no-explicit-any': 'error',
    'no-restricted-imports': ['error', { paths: toolkit }],
  },
  overrides: [
    ...floorRules,
    {
      // The platform's adapters are where the toolkit's own facilities are wrapped.
      files: ['src/platform/**'],
      rules: { 'no-restricted-imports': 'off' },
    },
  ],
  ignorePatterns: ['dist', 'dist-*', 'node_modules', 'android', 'ios'],
};
