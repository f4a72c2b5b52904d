import { Directory, File, Paths } from 'expo-file-system';

const FOLDER = 'recordings';

/** The folder for recordings. It is in the cache, which the system clears when it needs space. */
const folder = () => new Directory(Paths.cache, FOLDER);

let last = 0;

/** Deletes the recordings from earlier starts of the app, which nothing refers to any more. */
function dropEarlierRuns() {
  try {
    if (folder().exists) folder().delete();
  } catch {
    // Recordings that can't be deleted only take up space.
  }
}

/** Stores a recording and returns its URI, which players and forms accept. */
export async function keepRecording(bytes: Uint8Array<ArrayBuffer>, name: string): Promise<string> {
  if (!last) dropEarlierRuns();
  folder().create({ idempotent: true, intermediates: true });
  const file = new File(folder(), `${Date.now()}-${(last += 1)}-${name}`);
  file.write(bytes);
  return file.uri;
}

export function dropRecording(address: string) {
  const file = new File(address);
  if (file.exists) file.delete();
}

/** The recording's size in bytes. */
export const recordingSize = async (address: string) => new File(address).size;
