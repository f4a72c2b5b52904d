import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { fail, quietExpo, root, runPatiently } from './tools.mjs';

const sources = [
  'src',
  'public',
  'index.ts',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'scripts/bundler',
  'package-lock.json',
].map((path) => join(root, path));

function changeTime(path) {
  const info = statSync(path);
  if (!info.isDirectory()) return info.mtimeMs;
  return Math.max(info.mtimeMs, ...readdirSync(path).map((name) => changeTime(join(path, name))));
}

const readJson = (file) => JSON.parse(readFileSync(file, 'utf8'));

/**
 * Makes the page load the app's main script early, with low priority. The first script only draws the
 * splash, and requests the app after that.
 */
function fetchAppAhead(site) {
  const scripts = '_expo/static/js/web';
  const app = readdirSync(join(site, scripts)).find((name) => /^App-\w+\.js$/.test(name));
  if (!app) fail(`The build has no chunk of App in ${scripts}.`);
  const link = `<link rel="preload" as="script" fetchpriority="low" href="/${scripts}/${app}">`;
  const page = join(site, 'index.html');
  writeFileSync(page, readFileSync(page, 'utf8').replace('</body>', `${link}</body>`));
}

/**
 * Builds the app for the browser, unless the folder already has a build of these sources with these
 * settings. Returns the exit code.
 */
export async function buildSite(folder = 'dist', ENV = process.env.ENV ?? '') {
  const names = Object.keys(readJson(join(root, 'src/constants/setting-defaults.json')));
  const settings = names.map((name) => (name === 'ENV' ? ENV : process.env[name])).join('\n');
  const note = join(root, '.expo', `${folder}.json`);
  const startedAt = Date.now();

  if (existsSync(note) && existsSync(join(root, folder, 'index.html'))) {
    const last = readJson(note);
    const isFresh = sources.every((path) => changeTime(path) < last.startedAt);
    if (isFresh && last.settings === settings) return 0;
  }

  const code = await runPatiently(
    'Building the app (under a minute the first time)',
    'expo',
    ['export', '-p', 'web', '--output-dir', folder],
    { env: { ...quietExpo, ENV } },
  );
  if (!code) {
    fetchAppAhead(join(root, folder));
    mkdirSync(join(root, '.expo'), { recursive: true });
    writeFileSync(note, JSON.stringify({ startedAt, settings }));
  }
  return code;
}
