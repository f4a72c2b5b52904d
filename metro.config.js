const { getDefaultConfig } = require('expo/metro-config');
const path = require('node:path');

const { splitChunksByNeed } = require('./scripts/bundler/split-chunks');
const settings = require('./src/constants/setting-defaults.json');

splitChunksByNeed();

const config = getDefaultConfig(__dirname);

// Build settings are baked into the bundle: what was transformed under others must not be reused.
config.cacheVersion = JSON.stringify(Object.keys(settings).map((name) => process.env[name]));

// What plays vector figures in browsers.
config.resolver.assetExts.push('wasm');

// A module runs when something of it is first used, not already when it is imported.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...build) => {
  const { transform, ...options } = await getTransformOptions(...build);
  return { ...options, transform: { ...transform, inlineRequires: true } };
};

/** The same builds as `isDebugBuild` of `src/constants/settings.ts`. */
const hasDebugTools = ['development', 'staging'].includes(process.env.ENV || settings.ENV);

const ours = (file) => path.join(__dirname, 'src', file);

/** Files that stand in for others, which are named by the end of their path. */
const standIns = [
  // In the browser the app lives in a phone frame. Everything that asks for the window's size, the
  // toolkit's own code and libraries included, must get the size of that frame.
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
  // Only a development check uses it, and it brings a library of version numbers along.
  if (!context.dev && moduleName.endsWith('/validate-worklets-version')) return { type: 'empty' };

  const resolved = context.resolveRequest(context, moduleName, platform);
  if (resolved.type !== 'sourceFile') return resolved;

  const build = { isWeb: platform === 'web', isBuilt: !context.dev };
  const standIn = standIns.find(
    ({ of, file, when }) =>
      resolved.filePath.endsWith(path.normalize(of)) &&
      // A stand-in itself gets the real file.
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
