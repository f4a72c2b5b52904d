import { getVolume } from 'react-native-volume-manager';

import { readVolume } from './volume';

jest.mock('react-native-volume-manager', () => ({ getVolume: jest.fn() }));

it.each([
  ['reports 0 at first', [0, 0.5], 50],
  ['is muted', [0, 0], 0],
])('reads the volume of a phone that %s', async (_, volumes, expected) => {
  jest.useFakeTimers();
  for (const volume of volumes) jest.mocked(getVolume).mockResolvedValueOnce({ volume });
  const reading = readVolume();
  await jest.advanceTimersByTimeAsync(500);
  await expect(reading).resolves.toBe(expected);
});
