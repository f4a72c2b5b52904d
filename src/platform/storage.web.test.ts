import { getStorage, saveToStorage, setStorage } from './storage.web';

const stored = new Map([['seen', 'no']]);
const refuse = () => {
  throw new Error('refused');
};

it.each([
  ['blocks site data', { getItem: refuse, setItem: refuse, removeItem: refuse }],
  [
    'has no space left',
    {
      getItem: (key: string) => stored.get(key) ?? null,
      setItem: refuse,
      removeItem: (key: string) => stored.delete(key),
    },
  ],
])('remembers texts until the page closes if the browser %s', async (_, localStorage) => {
  Object.defineProperty(globalThis, 'localStorage', { configurable: true, value: localStorage });
  await setStorage('seen', 'yes');
  expect(await getStorage('seen')).toBe('yes');
  await saveToStorage('seen');
  expect(await getStorage('seen')).toBeNull();
});
