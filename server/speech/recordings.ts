import { randomUUID } from 'node:crypto';
import { mkdirSync, readdirSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { basename, join } from 'node:path';

/**
 * Files that the server has made, such as recordings of learners. Everything in this folder can be
 * downloaded.
 */
export const servedFolder = join(__dirname, '..', 'data', 'served');

const folder = join(servedFolder, 'recordings');

/**
 * The number of recordings that are kept, besides those that learners can still play. At 32 kB a second,
 * that limits the folder to some tens of megabytes.
 */
const KEPT = 100;

/** Returns the paths of the recordings that are never deleted, however old they are. */
let pathsInUse: () => string[] = () => [];

/** Sets how to find the recordings that learners can still play. They are never deleted. */
export function spareRecordings(inUse: typeof pathsInUse) {
  pathsInUse = inUse;
}

/** Deletes the files of a folder, except for the newest ones and those whose names are in use. */
export function clearOldFiles(place: string, kept: number, inUse: readonly string[]) {
  readdirSync(place)
    .filter((name) => !inUse.includes(name))
    .map((name) => join(place, name))
    .map((path) => ({ path, time: statSync(path, { throwIfNoEntry: false })?.mtimeMs ?? 0 }))
    .sort((a, b) => b.time - a.time)
    .slice(kept)
    .forEach(({ path }) => rmSync(path, { force: true }));
}

/**
 * Stores a WAV file. Returns its address, with the host under which the learner's device reaches the server.
 */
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

/** The path in an address that `keepRecording` has returned. Undefined for any other address. */
export const recordingPath = (address: unknown) =>
  /\/recordings\/[0-9a-f-]{36}\.wav$/.exec(String(address))?.[0];

/** The file at an address that `keepRecording` has returned. Undefined if it has been deleted. */
export async function keptRecording(address: unknown) {
  const path = recordingPath(address);
  return path ? readFile(join(servedFolder, path)).catch(() => undefined) : undefined;
}
