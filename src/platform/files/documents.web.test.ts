import { TransformStream } from 'node:stream/web';

import { documents } from './documents.web';

const stored = new Map<string, Response>();
const folder = {
  match: async (key: string) => stored.get(key)?.clone(),
  put: async (key: string, file: Response) =>
    void stored.set(key, new Response(await file.text(), { headers: file.headers })),
};

it('replaces a file by the newer one from the same address, even if the browser has kept the old one', async () => {
  let served = 'old';
  let kept: string | undefined;
  /** Like a browser's `fetch` if the server allows it to keep the file. */
  const fetch = async (_: string, { cache = 'default' }: RequestInit) =>
    new Response((kept = (cache === 'default' && kept) || served));
  const texts: Promise<string>[] = [];
  Object.assign(globalThis, { fetch, TransformStream, caches: { open: async () => folder } });
  jest.spyOn(URL, 'createObjectURL').mockImplementation((file) => {
    texts.push((file as Blob).text());
    return `blob:${texts.length}`;
  });

  for (served of ['old', 'new']) {
    await documents.load('https://films.test/dub.mp4', 'dub.mp4');
    await documents.open('dub.mp4');
  }
  expect(await Promise.all(texts)).toEqual(['old', 'new']);
});

it('keeps files until the page closes if the browser blocks site data', async () => {
  const fetch = async () => new Response('film');
  const caches = { open: () => Promise.reject(new Error('denied')) };
  Object.assign(globalThis, { fetch, TransformStream, caches });
  jest.spyOn(URL, 'createObjectURL').mockReturnValue('blob:film');

  await documents.load('https://films.test/film.mp4', 'film.mp4');
  expect(await documents.open('film.mp4')).toBe('blob:film');
  expect(await documents.list()).toEqual([]);
  await documents.remove('film.mp4');
  expect(await documents.open('film.mp4')).toBeUndefined();
});
