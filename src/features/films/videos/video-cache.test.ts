import { download } from '#/media/download';

import { cacheVideo, doubtFile } from './video-cache';

jest.mock('#/media/download', () => ({
  download: jest.fn(async (_address: string, name: string) => `file:///documents/${name}`),
}));

it('loads a film anew that no player could play, once', async () => {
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

it('has a film that comes without its twin', async () => {
  const { uri, backgroundUri } = await cacheVideo({ id: 2, link: 'https://films/alone.mp4' });
  expect([uri, backgroundUri]).toEqual([expect.stringContaining('alone.mp4'), '']);
});
