import AsyncStorage from '@react-native-async-storage/async-storage';

import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';
import { passingCopyName } from '#/utils/file-names';

import { stopDownload } from './download';
import {
  deleteFileFromLink,
  downloadAudioFromURLs,
  downloadVideo,
  getLink,
  loadVideo,
  removeOldFiles,
} from './files';

const DAY = 86_400_000;

/**
 * Three mocks: the files on the device, the network's reply for each address, and the addresses that were
 * requested.
 */
const mockDisk = new Map<string, { text: string; creationTime: number }>();
const mockNet = new Map<string, () => Promise<string>>();
const mockAsked: string[] = [];

jest.mock('expo-file-system', () => {
  class File {
    uri: string;
    constructor(folder: { uri: string } | string, name?: string) {
      this.uri = typeof folder === 'string' ? folder : `${folder.uri}/${name}`;
    }
    get name() {
      return this.uri.split('/').pop();
    }
    get exists() {
      return mockDisk.has(this.uri);
    }
    get creationTime() {
      return mockDisk.get(this.uri)?.creationTime ?? null;
    }
    delete() {
      mockDisk.delete(this.uri);
    }
    async move(target: File) {
      mockDisk.set(target.uri, mockDisk.get(this.uri)!);
      mockDisk.delete(this.uri);
      this.uri = target.uri;
    }
    static async downloadFileAsync(address: string, to: File, options: { signal?: AbortSignal }) {
      mockAsked.push(address);
      // As on Android, a failed download leaves an incomplete file behind.
      mockDisk.set(to.uri, { text: 'half', creationTime: Date.now() });
      const stopped = new Promise<never>((_, reject) => {
        options.signal?.addEventListener('abort', () => reject(new Error('stopped')));
      });
      const text = await Promise.race([mockNet.get(address)!(), stopped]);
      mockDisk.set(to.uri, { text, creationTime: Date.now() });
    }
  }
  const document = {
    uri: 'file:///documents',
    list: () =>
      [...mockDisk.keys()]
        .filter((uri) => uri.startsWith('file:///documents/'))
        .map((uri) => new File(uri)),
  };
  return { File, Paths: { document, cache: { uri: 'file:///cache' } } };
});

const serve = (address: string, text: string) => mockNet.set(address, async () => text);
const refuse = (address: string) =>
  mockNet.set(address, async () => {
    throw new Error('The server answered with 404.');
  });
const contentOf = (place: string) => mockDisk.get(place)?.text;
const names = () => [...mockDisk.keys()].map((uri) => uri.replace('file:///', ''));
const until = async (isDone: () => boolean) => {
  while (!isDone()) await new Promise((resolve) => setImmediate(resolve));
};

const cacheVersion = jest.fn((state = 0, action) =>
  action.type === 'DOWNLOAD_FILE' ? action.payload : state,
);

beforeAll(async () => {
  await startStore([{ slices: { ...flagSlices, user: cacheVersion } as never }]);
});

beforeEach(async () => {
  mockDisk.clear();
  mockNet.clear();
  mockAsked.length = 0;
  await AsyncStorage.clear();
});

describe('videos on the device', () => {
  it('downloads a video once and uses the copy from then on', async () => {
    serve('https://a.vn/clips/intro.mp4?v=3', 'hello');
    const place = await downloadVideo('https://a.vn/clips/intro.mp4?v=3');
    expect(place).toBe('file:///documents/v=3_intro.mp4');
    expect(contentOf(place)).toBe('hello');
    expect(await downloadVideo('https://a.vn/clips/intro.mp4?v=3')).toBe(place);
    expect(mockAsked).toHaveLength(1);
  });

  it("never confuses two lessons' videos that have the same file name", async () => {
    serve('https://a.vn/lesson-1/intro.mp4', 'one');
    serve('https://a.vn/lesson-2/intro.mp4', 'two');
    const both = await Promise.all([
      downloadVideo('https://a.vn/lesson-1/intro.mp4').then(contentOf),
      downloadVideo('https://a.vn/lesson-2/intro.mp4').then(contentOf),
    ]);
    expect(both).toEqual(['one', 'two']);
    expect(contentOf(await downloadVideo('https://a.vn/lesson-1/intro.mp4'))).toBe('one');
  });

  it('keeps nothing of a failed download, plays from the network, and tries again next time', async () => {
    const address = 'https://a.vn/intro.mp4';
    refuse(address);
    expect(await downloadVideo(address)).toBe(address);
    expect(names()).toEqual([]);
    serve(address, 'whole');
    const place = await downloadVideo(address);
    expect(contentOf(place)).toBe('whole');

    refuse('https://a.vn/other/intro.mp4');
    await downloadVideo('https://a.vn/other/intro.mp4');
    mockNet.clear();
    expect(await downloadVideo(address)).toBe(place);
  });

  it('stops a download by the job id in the store, and can start it again', async () => {
    const address = 'https://a.vn/long.mp4';
    mockNet.set(address, () => new Promise(() => {}));
    const first = loadVideo(address);
    await until(() => mockAsked.length === 1);
    stopDownload(store.getState().app.jobId);
    serve(address, 'whole');
    const second = loadVideo(address);
    await expect(first).rejects.toThrow('stopped');
    expect(contentOf(await second)).toBe('whole');
    expect(names()).toEqual(['documents/video_long.mp4']);
  });

  it('downloads from encrypted addresses only', async () => {
    serve('http://a.vn/intro.mp4', 'open to all');
    await downloadVideo('http://a.vn/intro.mp4');
    expect(mockAsked).toEqual([]);
  });

  it('deletes the copy of a video, and ignores an address that names no file', async () => {
    serve('https://a.vn/intro.mp4', 'hello');
    await downloadVideo('https://a.vn/intro.mp4');
    await deleteFileFromLink('nothing');
    await deleteFileFromLink('https://a.vn/intro.mp4');
    expect(names()).toEqual([]);
  });

  it('makes room by removing pictures and videos older than ten days', async () => {
    const put = (name: string, days: number) =>
      mockDisk.set(`file:///documents/${name}`, {
        text: '',
        creationTime: Date.now() - days * DAY,
      });
    put('old.PNG', 11);
    put('old.mp4', 11);
    put('old.mp3', 400);
    put('new.jpg', 9);
    put(passingCopyName('a.mp3'), 11);
    await removeOldFiles();
    expect(names()).toEqual(['documents/old.mp3', 'documents/new.jpg']);
  });
});

describe('shared sounds', () => {
  const addresses = ['https://a.vn/common/yes.mp3', 'https://a.vn/common/no.mp3'];

  it('stores the version only when every sound has been downloaded', async () => {
    serve(addresses[0]!, 'yes');
    refuse(addresses[1]!);
    await downloadAudioFromURLs(addresses, 7);
    expect(store.getState().user).toBe(0);

    serve(addresses[1]!, 'no');
    await downloadAudioFromURLs(addresses, 7);
    expect(store.getState().user).toBe(7);
  });

  it('uses a copy only for its own address, and replaces it when there is a new version', async () => {
    serve(addresses[0]!, 'yes');
    await downloadAudioFromURLs([addresses[0]!], 1);
    serve(addresses[0]!, 'yes, louder');
    await downloadAudioFromURLs([addresses[0]!], 2);
    expect(contentOf((await getLink(addresses[0]!))!)).toBe('yes, louder');
    expect(await getLink('https://a.vn/lesson-9/yes.mp3')).toBe('https://a.vn/lesson-9/yes.mp3');
    expect(await getLink(undefined)).toBeUndefined();
  });
});
