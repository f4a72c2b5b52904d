import { download } from '#/media/download';

import { cacheVideo, doubtFile } from './video-cache';

jest.mock('#/media/download', () => ({
  download: jest.fn(async (_address: string, name: string) => `file:///documents/${name}`),
}));

it('downloads a film again after a player has failed on it, but only once', async () => {
  const film = { id: 1, link: 'https://films/a.mp4', link_background: 'https://films/b.mp4' };
  const renewed = () =>
    jest.mocked(download).mock.calls.flatMap(([address, , how]) => (how?.isRenewed ? address : []));

  const { uri } = await cacheVideo(film);
  expect(renewed()).toEqual([]);
  doubtFile(uri);
  await cacheVideo(film);
  await cacheVideo(film);
  expect(renewed()).toEqual([film.link]);
});

it('loads a film that has no version without voices', async () => {
  const { uri, backgroundUri } = await cacheVideo({ id: 2, link: 'https://films/alone.mp4' });
  expect([uri, backgroundUri]).toEqual([expect.stringContaining('alone.mp4'), '']);
});
