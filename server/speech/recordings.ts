import { randomUUID } from 'node:crypto';
import { mkdirSync, readdirSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';

/** What learners said, for them to hear again. Everything in here can be fetched. */
export const servedFolder = join(__dirname, '..', 'data', 'served');

const folder = join(servedFolder, 'recordings');

/** Older recordings go: at 32 kB a second this keeps the folder in the tens of megabytes. */
const KEPT = 100;

/** Keeps a WAV file; gives its address under the host that the learner's device has asked. */
export function keepRecording(file: Uint8Array, host = 'localhost') {
  mkdirSync(folder, { recursive: true });
  const name = `${randomUUID()}.wav`;
  writeFileSync(join(folder, name), file);

  readdirSync(folder)
    .map((other) => join(folder, other))
    .map((path) => ({ path, time: statSync(path, { throwIfNoEntry: false })?.mtimeMs ?? 0 }))
    .sort((a, b) => b.time - a.time)
    .slice(KEPT)
    .forEach(({ path }) => rmSync(path, { force: true }));
  return `http://${host}/recordings/${name}`;
}

/** The file behind an address that `keepRecording` gave. Nothing for any other, or once it has gone. */
export async function keptRecording(address: unknown) {
  const [, name] = /\/recordings\/([0-9a-f-]{36}\.wav)$/.exec(String(address)) ?? [];
  return name ? readFile(join(folder, name)).catch(() => undefined) : undefined;
}
