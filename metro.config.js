const { getDefaultConfig } = require('expo/metro-config');
const path = require('node:path');

const settings = require('./src/constants/setting-defaults.json');

const config = getDefaultConfig(__dirname);

// Build settings are baked into the bundle: what was transformed under others must not be reused.
config.cacheVersion = JSON.stringify(Object.keys(settings).map((name) => process.env[name]));

// In the browser the app lives in a phone frame. Everything that asks for the window's size, the
// toolkit's own code and libraries included, must get the size of that frame.
const toolkitDimensions = path.join(
  'react-native-web',
  'dist',
  'exports',
  'Dimensions',
  'index.js',
);
const frameDimensions = path.join(__dirname, 'src', 'platform', 'drawing', 'dimensions.web.ts');

config.resolver.resolveRequest = (context, moduleName, platform) => {
  const resolved = context.resolveRequest(context, moduleName, platform);
  const isToolkitDimensions =
    platform === 'web' &&
    resolved.type === 'sourceFile' &&
    resolved.filePath.endsWith(toolkitDimensions);
  return isToolkitDimensions ? { type: 'sourceFile', filePath: frameDimensions } : resolved;
};

module.exports = config;
