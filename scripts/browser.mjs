import { existsSync } from 'node:fs';

import { fail, has, run } from './tools.mjs';

const commands = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const macApps = ['Google Chrome', 'Chromium'].map(
  (name) => `/Applications/${name}.app/Contents/MacOS/${name}`,
);

export const findBrowser = () =>
  process.env.CHROMIUM || commands.find((command) => has(command)) || macApps.find(existsSync);

/** The browser for the journeys. Debian gets one installed where this may do so. */
export async function requireBrowser() {
  if (!findBrowser() && process.getuid?.() === 0 && has('apt-get')) {
    console.log('Installing Chromium …');
    const env = { DEBIAN_FRONTEND: 'noninteractive' };
    await run('apt-get', ['update', '-q'], { stdio: 'ignore', env });
    await run('apt-get', ['install', '-q', '-y', '--no-install-recommends', 'chromium'], {
      stdio: ['ignore', 'ignore', 'inherit'],
      env,
    });
  }
  return findBrowser() ?? fail('The journeys need Chromium: install it, or name one in CHROMIUM.');
}
