import { act, renderHook } from '@testing-library/react-native';

import { documents } from '#/platform/files/documents';
import { putIntoGallery } from '#/platform/files/gallery';

import { useFilmDownload } from './use-film-download';

jest.mock('#/platform/files/documents');
jest.mock('#/platform/files/gallery', () => ({
  mayUseGallery: async () => true,
  putIntoGallery: jest.fn(),
}));

it('saves the new film of a dub that has the same address as the old one', async () => {
  /** The film that the server has at the address, and the one that is on the device. */
  let [served, kept] = ['old', ''];
  jest.mocked(documents.load).mockImplementation(async () => void (kept = served));
  jest.mocked(documents.open).mockImplementation(async () => kept || undefined);

  /** Opens the result of the dub, and downloads its film. */
  async function save() {
    const { result, unmount } = renderHook(() =>
      useFilmDownload({
        title: 'Món mì xanh',
        album: 'The Lumora',
        alert: { current: null },
        find: (_, take) => take('https://films.test/dub.mp4'),
      }),
    );
    await act(async () => result.current.press());
    expect(result.current.status).toBe('loaded');
    unmount();
  }
  await save();
  served = 'new';
  await save();
  expect(jest.mocked(putIntoGallery).mock.calls.map(([film]) => film)).toEqual(['old', 'new']);
});
