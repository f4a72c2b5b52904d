// Packages that ship untranspiled sources and so must go through Babel.
const transpiled = [
  '(jest-)?react-native',
  '@react-native(-community)?',
  '@react-native-async-storage',
  'expo(nent)?',
  '@expo(nent)?',
  '@expo-google-fonts',
  'react-navigation',
  '@react-navigation',
  'immer',
  '@reduxjs',
  'react-redux',
  'lottie-react-native',
  'mpg123-decoder',
  '@wasm-audio-decoders',
  'yoga-layout',
];

module.exports = {
  preset: 'jest-expo',
  resolver: 'react-native-worklets/jest/resolver',
  testRunner: '<rootDir>/jest.runner.js',
  testEnvironment: '<rootDir>/jest.environment.js',
  transform: { '\\.mp3$': '<rootDir>/jest.sounds.js' },
  setupFiles: ['<rootDir>/jest.setup.js'],
  testMatch: ['<rootDir>/{src,server,scripts}/**/*.test.{ts,tsx}'],
  // Jest is slow to look up global variables. It looks up these only once for each file.
  sandboxInjectedGlobals: ['Array', 'Math', 'Number', 'Object', 'String', 'Symbol'],
  // The first test of a file also waits for Babel, which is slow while the machine builds the app.
  testTimeout: 60_000,
  transformIgnorePatterns: [`node_modules/(?!(.*/)?(${transpiled.join('|')}))`],
  moduleNameMapper: {
    '^#/(.*)$': '<rootDir>/src/$1',
    // For phones, the package has ES modules (`.mjs`), which Jest can't load.
    '^lucide-react-native/icons/(.*)$':
      '<rootDir>/node_modules/lucide-react-native/dist/cjs/icons/$1.js',
  },
};
