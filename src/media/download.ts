import { documents } from '#/platform/files/documents';
import { getStorage, saveToStorage } from '#/platform/storage';
import { isSafeAddress } from '#/services/safe-address';

/**
 * The storage key for the address from which a file was downloaded. The address is what identifies a file,
 * because files of different lessons may have the same name.
 */
const sourceKey = (name: string) => `source:${name}`;

interface Job {
  id: number;
  address: string;
  aborter: AbortController;
  listeners: ((share: number) => void)[];
  done: Promise<string>;
}

export interface DownloadOptions {
  /** Called with the loaded share, from 0 to 1. */
  onProgress?: (share: number) => void;
  /** Called with the id that `stopDownload` needs. Not called if the file is already on the device. */
  onStart?: (jobId: number) => void;
  /** Downloads the file again, even if the device has it from this address. */
  isRenewed?: boolean;
}

/**
 * Thrown when a download was stopped on purpose. The caller then shouldn't try to get the file in another
 * way.
 */
export class DownloadStopped extends Error {
  constructor() {
    super('The download was stopped.');
  }
}

/** The downloads in progress, by file name. */
const running = new Map<string, Job>();
let lastId = 0;

/**
 * The location on the device of a file that was downloaded from this address. Undefined if there is none.
 */
export async function findDownload(address: string, name: string): Promise<string | undefined> {
  if ((await getStorage(sourceKey(name))) !== address) return undefined;
  return documents.open(name);
}

async function load(job: Omit<Job, 'done'>, name: string) {
  if (!isSafeAddress(job.address)) throw new Error('This address is not encrypted.');
  // Forgets the address while the file is being replaced, so that the old file isn't taken for the new one.
  const before = await getStorage(sourceKey(name));
  await saveToStorage(sourceKey(name));
  try {
    await documents.load(job.address, name, {
      signal: job.aborter.signal,
      onProgress: (share) => job.listeners.forEach((listen) => listen(share)),
    });
  } catch (error) {
    await saveToStorage(sourceKey(name), before);
    throw job.aborter.signal.aborted ? new DownloadStopped() : error;
  }
  await saveToStorage(sourceKey(name), job.address);
  const place = await documents.open(name);
  if (!place) throw new Error('The file has gone.');
  return place;
}

function start(address: string, name: string) {
  const job = { id: (lastId += 1), address, aborter: new AbortController(), listeners: [] };
  const forget = () => {
    if (running.get(name)?.id === job.id) running.delete(name);
  };
  const done = load(job, name).finally(forget);
  const started: Job = { ...job, done };
  running.set(name, started);
  return started;
}

/**
 * Downloads a file into the documents folder, and returns its location on the device. The folder contains
 * only complete files. Rejects if the file can't be downloaded. The request contains no access token, so the
 * file must be public.
 */
export async function download(
  address: string,
  name: string,
  { onProgress, onStart, isRenewed = false }: DownloadOptions = {},
): Promise<string> {
  const place = isRenewed ? undefined : await findDownload(address, name);
  if (place) return place;
  let job = running.get(name);
  while (job && job.address !== address) {
    // Another file is being downloaded under this name. It has to finish first.
    await job.done.catch(() => {});
    job = running.get(name);
  }
  job ??= start(address, name);
  if (onProgress) job.listeners.push(onProgress);
  onStart?.(job.id);
  return job.done;
}

export function stopDownload(jobId: number) {
  for (const [name, job] of running) {
    if (job.id !== jobId) continue;
    running.delete(name);
    job.aborter.abort();
  }
}

/** Deletes a file, and forgets its address. Never fails. */
export async function removeFile(name: string) {
  await saveToStorage(sourceKey(name));
  await documents.remove(name).catch(() => {});
}
