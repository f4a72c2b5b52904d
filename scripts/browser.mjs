import { existsSync } from 'node:fs';

import { fail, locate, run } from './tools.mjs';

const commands = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const macApps = ['Google Chrome', 'Chromium'].map(
  (name) => `/Applications/${name}.app/Contents/MacOS/${name}`,
);

const find = () =>
  process.env.CHROMIUM || commands.map(locate).find(Boolean) || macApps.find(existsSync);

/**
 * Returns the path of Chromium or Chrome. If neither is installed, this installs Chromium, provided that the
 * script may use `apt-get`.
 */
export async function requireBrowser() {
  if (!find() && process.getuid?.() === 0 && locate('apt-get')) {
    console.log('Installing Chromium …');
    const env = { DEBIAN_FRONTEND: 'noninteractive' };
    await run('apt-get', ['update', '-q'], { stdio: 'ignore', env });
    await run('apt-get', ['install', '-q', '-y', '--no-install-recommends', 'chromium'], {
      stdio: ['ignore', 'ignore', 'inherit'],
      env,
    });
  }
  return find() ?? fail('This needs Chromium: install it, or name one in CHROMIUM.');
}
