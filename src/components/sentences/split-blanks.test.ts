import { splitBlanks } from './split-blanks';

it.each([
  ['I _ a _.', [['I '], [0, ' '], ['a '], [1, '.']]],
  ['vegetable_', [['vegetable', 0]]],
  [
    "_n't (_) __",
    [
      [0, "n't "],
      ['(', 1, ') '],
      [2, 3],
    ],
  ],
  ['two  spaces ', [['two '], [' '], ['spaces ']]],
  ['no-break\u00a0space', [['no-break\u00a0'], ['space']]],
  ['', []],
])('splits "%s" into texts and numbered blanks', (content, words) => {
  expect(splitBlanks(content)).toEqual(words);
});
