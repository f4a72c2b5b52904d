import { ownName, withoutName } from './own-name';

it.each([
  ['Thảo', 'Thảo'],
  [' minh  an ', 'Minh An'],
  ['Bạn', undefined],
  ['Học viên The Lumora', undefined],
  ['thao_2005', undefined],
  ['', undefined],
])('reads the user name "%s" as the name %s', (username, name) => {
  expect(ownName({ profile: { username } })).toBe(name);
});

it.each([
  ['An', "I'm An. It's an apple.", 'Im Its an apple'],
  ['My', 'My name is My.', 'My name is'],
  ['Lan', 'Lan is my friend.', 'Lan is my friend'],
  ['Minh An', 'Hello, this is Minh An speaking.', 'Hello this is speaking'],
  [undefined, "I'm Lan.", 'Im Lan'],
])(
  'leaves the name "%s" out of "%s" only where the speaker introduces themselves',
  (name, text, rest) => {
    expect(withoutName(text, name).replace(/[^\p{L} ]/gu, '')).toBe(rest);
  },
);
