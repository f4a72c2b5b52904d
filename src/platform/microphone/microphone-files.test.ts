import { keepRecording } from './microphone-files';

const mockDisk = new Set<string>();

jest.mock('expo-file-system', () => {
  class Entry {
    uri: string;
    constructor(folder: { uri: string }, name: string) {
      this.uri = `${folder.uri}/${name}`;
    }
    get exists() {
      return [...mockDisk].some((uri) => uri.startsWith(this.uri));
    }
    create() {}
    write() {
      mockDisk.add(this.uri);
    }
    delete() {
      mockDisk.forEach((uri) => uri.startsWith(this.uri) && mockDisk.delete(uri));
    }
  }
  return { Directory: Entry, File: Entry, Paths: { cache: { uri: 'file:///cache' } } };
});

it('keeps only the recordings made since the app started', async () => {
  mockDisk.add('file:///cache/recordings/1-1-old.wav');
  const kept = [
    await keepRecording(new Uint8Array(1), 'a.wav'),
    await keepRecording(new Uint8Array(1), 'a.wav'),
  ];
  expect([...mockDisk]).toEqual(kept);
});
