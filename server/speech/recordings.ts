import { randomUUID } from 'node:crypto';
import { mkdirSync, readdirSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { basename, join } from 'node:path';

/** What learners said, for them to hear again. Everything in here can be fetched. */
export const servedFolder = join(__dirname, '..', 'data', 'served');

const folder = join(servedFolder, 'recordings');

/** Older recordings go: at 32 kB a second this keeps the folder in the tens of megabytes. */
const KEPT = 100;

/** What is never cleared away, however old it is. */
let pathsInUse: () => string[] = () => [];

/** Tells which recordings learners can still ask for, by their paths. */
export function spareRecordings(inUse: typeof pathsInUse) {
  pathsInUse = inUse;
}

/** Leaves the newest files of a folder, and those whose names are in use. */
export function clearOldFiles(place: string, kept: number, inUse: readonly string[]) {
  readdirSync(place)
    .filter((name) => !inUse.includes(name))
    .map((name) => join(place, name))
    .map((path) => ({ path, time: statSync(path, { throwIfNoEntry: false })?.mtimeMs ?? 0 }))
    .sort((a, b) => b.time - a.time)
    .slice(kept)
    .forEach(({ path }) => rmSync(path, { force: true }));
}

/** Keeps a WAV file; gives its address under the host that the learner's device has asked. */
export function keepRecording(file: Uint8Array, host = 'localhost') {
  mkdirSync(folder, { recursive: true });
  const name = `${randomUUID()}.wav`;
  writeFileSync(join(folder, name), file);

  clearOldFiles(
    folder,
    KEPT,
    pathsInUse().map((path) => basename(path)),
  );
  return `http://${host}/recordings/${name}`;
}

/** The path of an address that `keepRecording` gave. Nothing for any other. */
export const recordingPath = (address: unknown) =>
  /\/recordings\/[0-9a-f-]{36}\.wav$/.exec(String(address))?.[0];

/** The file behind such an address. Nothing once it has gone. */
export async function keptRecording(address: unknown) {
  const path = recordingPath(address);
  return path ? readFile(join(servedFolder, path)).catch(() => undefined) : undefined;
}
