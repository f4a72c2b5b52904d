import { fill, type Filling, type FillingEvent } from './filling';

const WORDS = ['the', 'park', 'the', 'lake'];

const put = (word: number): FillingEvent => ({ type: 'fill', word });
const takeOut = (blank: number): FillingEvent => ({ type: 'takeOut', blank });
const back: FillingEvent = { type: 'removeLast' };

it.each<[string, FillingEvent[], string, string]>([
  ['the first empty blank is filled', [put(1), put(3)], 'park lake _', 'the the'],
  ['of two equal words each serves once', [put(2), put(2), put(0)], 'the the _', 'park lake'],
  ['no more than are due', [put(0), put(1), put(3)], 'the park _', 'the lake'],
  ['a word taken out comes first', [put(1), put(3), takeOut(0)], '_ lake _', 'park the the'],
  ['its blank is the next one', [put(1), put(3), takeOut(0), put(0)], 'the lake _', 'park the'],
  ['the key puts a word before the last one', [put(0), put(1), back], 'the _ _', 'the park lake'],
  ['an empty blank, and none to empty', [takeOut(0), back], '_ _ _', 'the park the lake'],
])('%s', (_, events, blanks, bank) => {
  const start: Filling = { bank: [0, 1, 2, 3], blanks: [undefined, undefined, undefined], due: 2 };
  const end = events.reduce(fill, start);
  const read = (words: readonly (number | undefined)[]) =>
    words.map((word) => (word === undefined ? '_' : WORDS[word])).join(' ');
  expect([read(end.blanks), read(end.bank)]).toEqual([blanks, bank]);
});
