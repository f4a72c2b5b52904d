import { spawn, spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

/** This file imports only Node's own modules, because it is used before anything is installed. */

export const root = join(fileURLToPath(import.meta.url), '..', '..');

const isWindows = process.platform === 'win32';

/** Ends the script with a sentence instead of a stack trace. */
export function fail(sentence) {
  console.error(`\n${sentence}`);
  process.exit(1);
}

const running = new Set();
process.on('exit', () => running.forEach((child) => child.kill()));
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit(130));

// If npm is stopped, this script gets no signal, because the shell between them doesn't pass it on. So the
// script checks whether that shell has ended, and then ends as well.
const parent = process.ppid;
setInterval(() => process.ppid === parent || process.exit(130), 500).unref();

/** Starts a command, which may belong to an installed package. It ends together with this script. */
export function start(command, args, { env, ...options } = {}) {
  const child = spawn(command, args, {
    cwd: root,
    stdio: 'inherit',
    shell: isWindows,
    ...options,
    env: {
      ...process.env,
      ...env,
      PATH: [join(root, 'node_modules', '.bin'), process.env.PATH].join(delimiter),
    },
  });
  running.add(child);
  child.on('close', () => running.delete(child));
  return child;
}

/** Waits for a command to end. Returns its exit code, or 1 if it couldn't start. */
export const finished = (child) =>
  new Promise((resolve) => {
    child.on('error', (error) => {
      console.error(error.message);
      resolve(1);
    });
    child.on('close', (code) => resolve(code ?? 1));
  });

export const run = (command, args, options) => finished(start(command, args, options));

/** Runs a command without showing its output, and returns the output with the exit code. */
export async function runQuietly(command, args, options) {
  const child = start(command, args, { ...options, stdio: ['ignore', 'pipe', 'pipe'] });
  const output = [];
  child.stdout.on('data', (chunk) => output.push(chunk));
  child.stderr.on('data', (chunk) => output.push(chunk));
  const code = await finished(child);
  return { code, output: Buffer.concat(output).toString() };
}

/**
 * Runs a command that takes long. Shows a sentence about it and a dot for every second, and the command's
 * output only if it fails.
 */
export async function runPatiently(sentence, command, args, options) {
  process.stdout.write(`${sentence} `);
  const ticking = setInterval(() => process.stdout.write('.'), 1000);
  const { code, output } = await runQuietly(command, args, options);
  clearInterval(ticking);
  console.log(code ? `\n\n${output}` : ' done');
  return code;
}

/**
 * Settings for Expo's command line: no questions, no requests to the network and no reports to its maker.
 */
export const quietExpo = { CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

const readPackages = (file) => {
  try {
    return JSON.parse(readFileSync(join(root, file), 'utf8')).packages;
  } catch {
    return undefined;
  }
};

function isInstalled() {
  const installed = readPackages('node_modules/.package-lock.json');
  return (
    installed &&
    Object.entries(readPackages('package-lock.json') ?? {}).every(
      ([path, { version, optional }]) => !path || optional || installed[path]?.version === version,
    )
  );
}

/** Installs the packages of the lock file, if any of them is missing or has another version. */
export async function install() {
  const [major = 0, minor = 0] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    fail(`This needs Node 20.19 or newer; here is ${process.versions.node}.`);
  }
  if (isInstalled()) return;
  const args = ['ci', '--no-audit', '--no-fund'];
  if (await runPatiently('Installing packages (about a minute)', 'npm', args)) {
    fail('The packages could not be installed: see above.');
  }
}

/** Reads the developer's own settings from `.env`, unless `EXPO_NO_DOTENV` is set. */
export function readSettings() {
  const file = join(root, '.env');
  if (existsSync(file) && !process.env.EXPO_NO_DOTENV) process.loadEnvFile(file);
  // Keeps Expo from reading the file again, because Expo refuses a file that sets ENV.
  process.env.EXPO_NO_DOTENV = '1';
}

/** The path of a command, or an empty text if there is none. */
export const locate = (command) =>
  spawnSync(isWindows ? 'where' : 'which', [command], { encoding: 'utf8' }).stdout?.split(
    /\r?\n/,
  )[0];

export const port = () => Number(process.env.PORT || 3000);

/** A port that is free at the moment. */
export const findPort = () =>
  new Promise((resolve) => {
    const probe = createServer().listen(0, () => {
      const { port: found } = probe.address();
      probe.close(() => resolve(found));
    });
  });

const isTaken = (wanted, host) =>
  new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', ({ code }) => resolve(code === 'EADDRINUSE' || code === 'EACCES'));
    probe.listen(wanted, host, () => probe.close(() => resolve(false)));
  });

/**
 * Ends the script if a port is taken, so that the developer learns of it before the long build. The check
 * uses the same addresses as the server, because on some systems programs can share a port if their
 * addresses differ.
 */
export async function requireFreePort(wanted, command, { network = false } = {}) {
  for (const host of network ? [undefined] : ['127.0.0.1', '::1']) {
    if (!(await isTaken(wanted, host))) continue;
    fail(`Port ${wanted} is taken. Choose another one: PORT=${wanted + 1} npm ${command}`);
  }
}

/** Starts the local server. With `network`, phones can reach it too. */
export const serve = ({ network = false } = {}) =>
  start('tsx', ['server/index.ts', ...(network ? ['--network'] : [])]);
