import { File, Paths } from 'expo-file-system';

export interface StoredFile {
  name: string;
  /** Milliseconds since 1970. */
  created: number;
}

export interface LoadOptions {
  /** Told the loaded share, from 0 to 1, where the server says how much there is. */
  onProgress?: (share: number) => void;
  signal?: AbortSignal;
}

const fileOf = (name: string) => new File(Paths.document, name);

/** Android loads no address with a space or a bracket in it. Browsers escape what may not stand there. */
const escaped = (address: string) =>
  address.replace(/[\s"<>[\\\]^`{|}]|%(?![\da-f]{2})/gi, encodeURIComponent);

let lastPart = 0;

/** The app's own folder for files that it has loaded or made. */
export const documents = {
  /** The address under which players and pictures find a file; nothing where there is none. */
  async open(name: string): Promise<string | undefined> {
    const file = fileOf(name);
    return file.exists ? file.uri : undefined;
  },

  async list(): Promise<StoredFile[]> {
    return Paths.document.list().flatMap((entry) => {
      if (!(entry instanceof File)) return [];
      const created = entry.creationTime ?? entry.modificationTime;
      return created === null ? [] : { name: entry.name, created };
    });
  },

  /**
   * Loads a file from the net under a name, in place of the one that has it. Only a whole file with
   * a reply of success takes the name; until then it lies where the system clears up by itself.
   */
  async load(address: string, name: string, { onProgress, signal }: LoadOptions = {}) {
    const part = new File(Paths.cache, `${Date.now()}-${(lastPart += 1)}.part`);
    try {
      await File.downloadFileAsync(escaped(address), part, {
        signal,
        onProgress: ({ bytesWritten, totalBytes }) => {
          if (totalBytes > 0) onProgress?.(bytesWritten / totalBytes);
        },
      });
      await part.move(fileOf(name), { overwrite: true });
    } catch (error) {
      const rest = new File(part.uri);
      if (rest.exists) rest.delete();
      throw error;
    }
  },

  async remove(name: string) {
    const file = fileOf(name);
    if (file.exists) file.delete();
  },
};
