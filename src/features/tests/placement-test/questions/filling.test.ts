import { fill, type Filling, type FillingEvent } from './filling';

const WORDS = ['the', 'park', 'the', 'lake'];

const put = (word: number): FillingEvent => ({ type: 'fill', word });
const takeOut = (blank: number): FillingEvent => ({ type: 'takeOut', blank });
const back: FillingEvent = { type: 'removeLast' };

it.each<[string, FillingEvent[], string, string]>([
  ['fills the first empty blank', [put(1), put(3)], 'park lake _', 'the the'],
  ['uses each of two equal words once', [put(2), put(2), put(0)], 'the the _', 'park lake'],
  ['fills no more blanks than needed', [put(0), put(1), put(3)], 'the park _', 'the lake'],
  [
    'moves a word from its blank to the front of the bank',
    [put(1), put(3), takeOut(0)],
    '_ lake _',
    'park the the',
  ],
  [
    'fills an emptied blank before the later ones',
    [put(1), put(3), takeOut(0), put(0)],
    'the lake _',
    'park the',
  ],
  [
    'returns the last filled word to the bank when the remove key is pressed',
    [put(0), put(1), back],
    'the _ _',
    'the park lake',
  ],
  [
    'ignores a press on an empty blank, and the remove key when all blanks are empty',
    [takeOut(0), back],
    '_ _ _',
    'the park the lake',
  ],
])('%s', (_, events, blanks, bank) => {
  const start: Filling = { bank: [0, 1, 2, 3], blanks: [undefined, undefined, undefined], due: 2 };
  const end = events.reduce(fill, start);
  const read = (words: readonly (number | undefined)[]) =>
    words.map((word) => (word === undefined ? '_' : WORDS[word])).join(' ');
  expect([read(end.blanks), read(end.bank)]).toEqual([blanks, bank]);
});
