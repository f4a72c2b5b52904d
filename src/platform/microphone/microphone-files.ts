import { Directory, File, Paths } from 'expo-file-system';

const FOLDER = 'recordings';

/** Where the system clears up by itself when room is short. */
const folder = () => new Directory(Paths.cache, FOLDER);

let last = 0;

/** Nobody knows the recordings of earlier runs any more. */
function dropEarlierRuns() {
  try {
    if (folder().exists) folder().delete();
  } catch {
    // They only take room.
  }
}

/** Keeps a recording and gives its address, which players and forms understand. */
export async function keepRecording(bytes: Uint8Array<ArrayBuffer>, name: string): Promise<string> {
  if (!last) dropEarlierRuns();
  folder().create({ idempotent: true, intermediates: true });
  const file = new File(folder(), `${Date.now()}-${(last += 1)}-${name}`);
  file.write(bytes);
  return file.uri;
}

/** The address is no longer good. */
export function dropRecording(address: string) {
  const file = new File(address);
  if (file.exists) file.delete();
}

/** In bytes. */
export const recordingSize = async (address: string) => new File(address).size;
