const { getDefaultConfig } = require('expo/metro-config');
const path = require('node:path');

const { splitChunksByNeed } = require('./scripts/bundler/split-chunks');
const settings = require('./src/constants/setting-defaults.json');

splitChunksByNeed();

const config = getDefaultConfig(__dirname);

// Build settings are compiled into the bundle, so files that were cached under other settings must not be
// reused.
config.cacheVersion = JSON.stringify(Object.keys(settings).map((name) => process.env[name]));

// Bundles `.wasm` files. In browsers, one of them plays the vector figures.
config.resolver.assetExts.push('wasm');

// Runs a module when something from it is first used, not when it is imported. So a module can't prepare
// anything for the start by itself: it exports a function for that, which `src/app/App.tsx` calls. Tests with
// Jest don't notice if this is missing, because Jest runs modules at once.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...build) => {
  const { transform, ...options } = await getTransformOptions(...build);
  return { ...options, transform: { ...transform, inlineRequires: true } };
};

/**
 * Whether the build contains the debug tools. Keep this the same as `isDebugBuild` of
 * `src/constants/settings.ts`.
 */
const hasDebugTools = ['development', 'staging'].includes(process.env.ENV || settings.ENV);

const ours = (file) => path.join(__dirname, 'src', file);

/** Files that replace others in the bundle. `of` is the end of the path of the replaced file. */
const standIns = [
  // On a desktop, the browser shows the app in a phone frame. All code that asks for the window's size must
  // get the size of this frame, even the code of libraries.
  {
    of: 'react-native-web/dist/exports/Dimensions/index.js',
    file: ours('platform/drawing/dimensions.web.ts'),
    when: ({ isWeb }) => isWeb,
  },
  {
    of: '@react-navigation/stack/lib/module/views/InteractionManager.js',
    file: ours('platform/drawing/interactions.web.ts'),
    when: ({ isWeb }) => isWeb,
  },
  {
    of: 'expo/internal/async-require-module.js',
    file: ours('platform/start-up/lazy-import.web.ts'),
    when: ({ isWeb, isBuilt }) => isWeb && isBuilt,
  },
  {
    of: 'src/features/debug/feature.ts',
    file: ours('features/debug/left-out.ts'),
    when: () => !hasDebugTools,
  },
];

const isDebugTool = (file) =>
  file.startsWith(ours('features/debug/')) || (file.startsWith(ours('')) && /\.demo\./.test(file));

config.resolver.resolveRequest = (context, moduleName, platform) => {
  // Leaves out a module that only checks something in development, and would bring a library for version
  // numbers into the build.
  if (!context.dev && moduleName.endsWith('/validate-worklets-version')) return { type: 'empty' };

  const resolved = context.resolveRequest(context, moduleName, platform);
  if (resolved.type !== 'sourceFile') return resolved;

  const build = { isWeb: platform === 'web', isBuilt: !context.dev };
  const standIn = standIns.find(
    ({ of, file, when }) =>
      resolved.filePath.endsWith(path.normalize(of)) &&
      // A replacement that imports the original gets the original.
      context.originModulePath !== file &&
      when(build),
  );
  if (standIn) return { type: 'sourceFile', filePath: standIn.file };

  if (!hasDebugTools && isDebugTool(resolved.filePath)) {
    throw new Error(`${context.originModulePath} brings ${moduleName} into a production build.`);
  }
  return resolved;
};

module.exports = config;
