import { documents } from '#/platform/files/documents';
import { getStorage, saveToStorage } from '#/platform/storage';
import { isSafeAddress } from '#/services/safe-address';

/** Where a file came from is remembered beside it: names are short, and lessons share them. */
const sourceKey = (name: string) => `source:${name}`;

interface Job {
  id: number;
  address: string;
  aborter: AbortController;
  listeners: ((share: number) => void)[];
  done: Promise<string>;
}

export interface DownloadOptions {
  /** Told the loaded share, from 0 to 1. */
  onProgress?: (share: number) => void;
  /** Gets the id by which `stopDownload` ends it. Not called for a file that is there already. */
  onStart?: (jobId: number) => void;
  /** Loads the file again, though it came from this address. */
  isRenewed?: boolean;
}

/** Somebody has ended the download, who needs no other way to the file. */
export class DownloadStopped extends Error {
  constructor() {
    super('The download was stopped.');
  }
}

/** Downloads on their way, by file name. */
const running = new Map<string, Job>();
let lastId = 0;

/** The place on the device of a file that came from this address; nothing where there is none. */
export async function findDownload(address: string, name: string): Promise<string | undefined> {
  if ((await getStorage(sourceKey(name))) !== address) return undefined;
  return documents.open(name);
}

async function load(job: Omit<Job, 'done'>, name: string) {
  if (!isSafeAddress(job.address)) throw new Error('This address is not encrypted.');
  // While the file changes, nobody may take it for one or the other.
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
 * Loads a file from the net under a name of the documents folder and gives its place on the device.
 * There is a file of that name only when it is whole. Rejects when it can't be had. The request
 * tells the server nothing about the learner.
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
    // Another file is on its way to this name: it goes first.
    await job.done.catch(() => {});
    job = running.get(name);
  }
  job ??= start(address, name);
  if (onProgress) job.listeners.push(onProgress);
  onStart?.(job.id);
  return job.done;
}

/** Ends a download that nobody waits for any more. */
export function stopDownload(jobId: number) {
  for (const [name, job] of running) {
    if (job.id !== jobId) continue;
    running.delete(name);
    job.aborter.abort();
  }
}

/** Removes a file and what is remembered of it. Never fails. */
export async function removeFile(name: string) {
  await saveToStorage(sourceKey(name));
  await documents.remove(name).catch(() => {});
}
