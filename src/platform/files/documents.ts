import { File, Paths } from 'expo-file-system';

export interface StoredFile {
  name: string;
  /** Milliseconds since 1970. */
  created: number;
}

export interface LoadOptions {
  /** Called with the loaded share, from 0 to 1, if the server says how large the file is. */
  onProgress?: (share: number) => void;
  signal?: AbortSignal;
}

const fileOf = (name: string) => new File(Paths.document, name);

/**
 * Escapes the characters that a URL may not contain, such as spaces and brackets. Browsers do this on their
 * own, but Android fails to load such a URL.
 */
const escaped = (address: string) =>
  address.replace(/[\s"<>[\\\]^`{|}]|%(?![\da-f]{2})/gi, encodeURIComponent);

let lastPart = 0;

/** The app's own folder for downloaded files. */
export const documents = {
  /** Returns the URI under which players and pictures find a file, or nothing if there is no such file. */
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
   * Downloads a file and stores it as `name`, replacing any file of that name. Until the download is
   * complete, the data is in a temporary file, so a failed download leaves the old file as it was.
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
