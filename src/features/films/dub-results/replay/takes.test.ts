import { act, renderHook } from '@testing-library/react-native';

import { documents } from '#/platform/files/documents';

import { useTakes, type Recording } from './takes';

jest.mock('#/platform/files/documents');

const RECORDINGS: Recording[] = [
  { start: 0, end: 1000, uri: 'https://takes.test/1.wav', rate: 1 },
  { start: 1000, end: 2000, rate: 1 },
  { start: 2000, end: 3000, uri: 'https://takes.test/2.wav', rate: 1 },
];

it('keeps the takes of a result that is opened again while its first visit still loads them', async () => {
  const files = new Set<string>();
  let deliver = () => {};
  const arrival = new Promise<void>((resolve) => (deliver = resolve));
  jest.mocked(documents.load).mockImplementation(async (_, name) => {
    await arrival;
    files.add(name);
  });
  jest
    .mocked(documents.open)
    .mockImplementation(async (name) => (files.has(name) ? name : undefined));
  jest.mocked(documents.remove).mockImplementation(async (name) => void files.delete(name));
  const open = () => renderHook(() => useTakes(RECORDINGS));

  open().unmount();
  const { result, unmount } = open();
  await act(async () => deliver());
  const places = result.current!.map(({ uri }) => uri);
  expect(places).toHaveLength(2);
  expect([...files]).toEqual(places);

  unmount();
  await act(async () => {});
  expect(files.size).toBe(0);
});
