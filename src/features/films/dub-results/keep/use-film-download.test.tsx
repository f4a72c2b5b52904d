import { act, renderHook } from '@testing-library/react-native';

import { documents } from '#/platform/files/documents';
import { putIntoGallery } from '#/platform/files/gallery';

import { useFilmDownload } from './use-film-download';

jest.mock('#/platform/files/documents');
jest.mock('#/platform/files/gallery', () => ({
  mayUseGallery: async () => true,
  putIntoGallery: jest.fn(),
}));

/** Opens the result of a dub, and downloads its film. */
async function save(title = 'Món mì xanh') {
  const { result, unmount } = renderHook(() =>
    useFilmDownload({
      title,
      album: 'The Lumora',
      alert: { current: null },
      find: (_, take) => take('https://films.test/dub.mp4'),
    }),
  );
  await act(async () => result.current.press());
  expect(result.current.status).toBe('loaded');
  unmount();
}

it('saves the new film of a dub that has the same address as the old one', async () => {
  /** The film that the server has at the address, and the one that is on the device. */
  let [served, kept] = ['old', ''];
  jest.mocked(documents.load).mockImplementation(async () => void (kept = served));
  jest.mocked(documents.open).mockImplementation(async () => kept || undefined);

  await save();
  served = 'new';
  await save();
  expect(jest.mocked(putIntoGallery).mock.calls.map(([film]) => film)).toEqual(['old', 'new']);
});

it('saves a film with any name on Android', async () => {
  jest.mocked(documents.open).mockImplementation(async (name) => `file:///documents/${name}`);
  // Android goes by the end of the file's name, and only if the name has no other characters than these.
  jest.mocked(putIntoGallery).mockImplementation(async (film) => {
    if (!/\/[\w.\-()%]+\.mp4$/.test(film)) throw new Error('Neither a picture nor a film');
  });
  await save('Mèo & Chuột: 1 + 1 = 3? (“Phần 2”)');
});
