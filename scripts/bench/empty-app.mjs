import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { fail, quietExpo, root, runQuietly } from '../tools.mjs';
import { startServer } from './measuring.mjs';

const files = {
  'package.json': JSON.stringify({ name: 'empty', main: 'index.js' }),
  'app.json': JSON.stringify({
    expo: { name: 'Empty', slug: 'empty', web: { bundler: 'metro', output: 'single' } },
  }),
  'index.js': `
    import { registerRootComponent } from 'expo';
    import { Pressable, Text } from 'react-native';
    registerRootComponent(() => <Pressable role="button"><Text>Empty</Text></Pressable>);
  `,
  'babel.config.js': `module.exports = { presets: ['babel-preset-expo'] };`,
  'metro.config.js': `
    const config = require('expo/metro-config').getDefaultConfig(__dirname);
    config.watchFolders = [${JSON.stringify(join(root, 'node_modules'))}];
    module.exports = config;
  `,
};

/**
 * Builds and serves an app with only a button. It shows what any app that is built with the same toolkit has
 * to load.
 */
export async function serveEmptyApp() {
  // The folder is inside the project, so that the app finds the same packages.
  const folder = join(root, '.expo', 'empty-app');
  mkdirSync(folder, { recursive: true });
  for (const [name, text] of Object.entries(files)) writeFileSync(join(folder, name), text);

  const { code, output } = await runQuietly('expo', ['export', '-p', 'web'], {
    cwd: folder,
    env: quietExpo,
  });
  if (code) fail(`${output}\nThe empty app could not be built: see above.`);
  return startServer(join(folder, 'dist'));
}
