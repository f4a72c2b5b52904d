// Installs what the generators need: `node art/install.mjs`.
import { existsSync } from 'node:fs';
import { join } from 'node:path';

import { requireBrowser } from '../scripts/browser.mjs';
import { fail, install, locate, root, run } from '../scripts/tools.mjs';

const VOICE = '/usr/share/festival/voices/us/cmu_us_slt_arctic_hts';

/** Whether each program is installed, by the name of its Debian package. */
const programs = {
  ffmpeg: locate('ffmpeg'),
  sox: locate('sox'),
  festival: locate('text2wave'),
  'festvox-us-slt-hts': existsSync(VOICE),
};

async function installPrograms(names) {
  if (process.getuid?.() !== 0 || !locate('apt-get')) return false;
  const env = { DEBIAN_FRONTEND: 'noninteractive' };
  await run('apt-get', ['update', '-q'], { stdio: 'ignore', env });
  const words = ['install', '-q', '-y', '--no-install-recommends', ...names];
  return (await run('apt-get', words, { env })) === 0;
}

// The fonts, the animation player and the browser's driver are packages of the app, so the app's packages
// are installed first.
await install();
if (await run('npm', ['ci', '--no-audit', '--no-fund'], { cwd: join(root, 'art') })) {
  fail('The drawing tools could not be installed: see above.');
}

const missing = Object.keys(programs).filter((name) => !programs[name]);
if (missing.length > 0 && !(await installPrograms(missing))) {
  fail(`Sounds, voices and clips need more. On Debian: sudo apt-get install ${missing.join(' ')}`);
}
await requireBrowser();
