import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';

jest.unmock('./sealed-storage');
jest.mock('expo-secure-store', () => ({ getItemAsync: jest.fn(), setItemAsync: async () => {} }));
jest.mock('expo-crypto', () => {
  const keyNamed = (name: string) => ({ encoded: async () => name });
  return {
    AESKeySize: {},
    AESEncryptionKey: { import: keyNamed, generate: () => keyNamed('new') },
    // Instead of the encrypted text, this returns the name of the key.
    aesEncryptAsync: (_: unknown, key: ReturnType<typeof keyNamed>) => ({ combined: key.encoded }),
    AESSealedData: {
      fromCombined: (bytes: Uint8Array) => ({
        bytes,
        combinedSize: bytes.length,
        ivSize: 12,
        tagSize: 16,
      }),
    },
    // The text stands between its vector and its tag. Before Android 10, zeros follow it.
    aesDecryptAsync: async ({ bytes }: { bytes: Uint8Array }) =>
      Uint8Array.from([...bytes.subarray(12, -16), ...Array(16).fill(0)]),
  };
});

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const busy = () => Promise.reject(new Error('busy'));
const holding = (key: string | null) => async () => key;

it.each([
  [
    'the stored key, though the key store is busy at first',
    [busy, busy, holding('old')],
    1000,
    'old',
  ],
  ["a new key if the stored one can't be read", [busy, busy, busy], 1000, 'new'],
  ['a new key at once if there is none', [holding(null)], 0, 'new'],
])('encrypts with %s', async (_, answers, time, key) => {
  for (const answer of answers)
    jest.mocked(SecureStore.getItemAsync).mockImplementationOnce(answer);
  await jest.isolateModulesAsync(async () => {
    const { sealedStorage } = require('./sealed-storage') as typeof import('./sealed-storage');
    void sealedStorage.write('who', 'An');
    await jest.advanceTimersByTimeAsync(time);
  });
  expect(await AsyncStorage.getItem('who')).toBe(key);
});

it('reads a text without the zeros that old Android versions add', async () => {
  jest.mocked(SecureStore.getItemAsync).mockResolvedValue('old');
  const { sealedStorage } = require('./sealed-storage') as typeof import('./sealed-storage');
  await AsyncStorage.setItem('who', btoa(`${'v'.repeat(12)}{"name":"An"}${'t'.repeat(16)}`));
  expect(await sealedStorage.read('who')).toBe('{"name":"An"}');
});
