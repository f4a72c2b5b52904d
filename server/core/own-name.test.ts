import { ownName, withoutName } from './own-name';

it.each([
  ['Thảo', 'Thảo'],
  [' minh  an ', 'Minh An'],
  ['Bạn', undefined],
  ['Học viên The Lumora', undefined],
  ['thao_2005', undefined],
  ['', undefined],
])('takes "%s" for the name %s', (username, name) => {
  expect(ownName({ profile: { username } })).toBe(name);
});

it.each([
  ['An', "I'm An. It's an apple.", 'Im Its an apple'],
  ['My', 'My name is My.', 'My name is'],
  ['Lan', 'Lan is my friend.', 'Lan is my friend'],
  ['Minh An', 'Hello, this is Minh An speaking.', 'Hello this is speaking'],
  [undefined, "I'm Lan.", 'Im Lan'],
])('leaves "%s" out of "%s" only as the own name', (name, text, rest) => {
  expect(withoutName(text, name).replace(/[^\p{L} ]/gu, '')).toBe(rest);
});
