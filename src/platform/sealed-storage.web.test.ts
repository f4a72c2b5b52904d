import { sealedStorage } from './sealed-storage.web';

const records = new Map<string, unknown>();
const connections: { isClosed: boolean; onclose?: () => void }[] = [];

/**
 * Returns a database request that succeeds a moment later, as in a browser, so that the caller can set its
 * event handlers first.
 */
function ask(find: () => unknown) {
  const request = {} as { result?: unknown; onsuccess?: () => void };
  queueMicrotask(() => {
    request.result = find();
    request.onsuccess?.();
  });
  return request;
}

const entries = {
  get: (name: string) => ask(() => records.get(name)),
  put: (value: unknown, name: string) => ask(() => records.set(name, value)),
  add: (value: unknown, name: string) => ask(() => records.set(name, value)),
};

const setLocalStorage = (get: () => unknown) =>
  Object.defineProperty(globalThis, 'localStorage', { configurable: true, get });

beforeAll(() => {
  setLocalStorage(() => ({ getItem: () => null }));
  const open = () =>
    ask(() => {
      const connection = {
        isClosed: false,
        transaction() {
          if (connection.isClosed) throw new Error('InvalidStateError');
          return { objectStore: () => entries };
        },
      };
      connections.push(connection);
      return connection;
    });
  Object.assign(globalThis, { indexedDB: { open } });
});

it('opens its database again when the browser has closed it', async () => {
  await sealedStorage.write('who', 'An');
  expect(JSON.stringify([...records])).not.toContain('An');

  connections.at(-1)!.isClosed = true;
  expect(await sealedStorage.read('who')).toBe('An');

  const last = connections.at(-1)!;
  last.isClosed = true;
  last.onclose!();
  await sealedStorage.write('who', 'Bình');
  expect(await sealedStorage.read('who')).toBe('Bình');
  expect(connections).toHaveLength(3);
});

it("returns null for a text that is not there, but rejects if it can't read", async () => {
  expect(await sealedStorage.read('nobody')).toBeNull();
  const get = jest.spyOn(entries, 'get').mockImplementation(() => {
    throw new Error('broken');
  });
  await expect(sealedStorage.read('who')).rejects.toThrow('broken');
  get.mockRestore();
  expect(await sealedStorage.read('who')).toBe('Bình');
});

it('keeps texts until the page closes if the browser blocks site data', async () => {
  setLocalStorage(() => {
    throw new Error('denied');
  });
  expect(await sealedStorage.read('who')).toBeNull();
  await sealedStorage.write('who', 'Chi');
  expect(await sealedStorage.read('who')).toBe('Chi');
});
