/*
 * Checks how slots are filled and grouped, and how the sentence around the gap is split.
 */
import { slotRuns, wordsAround } from './line';

// The space in 'get up' takes a slot in the first group, so that group has four.
test.each([
  ['music', '', [0, 3], ['m__i_']],
  ['music', 'xy', [0, 3], ['xy_i_']],
  ['music', 'musical', [], ['music']],
  ['get up', 'g', [], ['g___', '__']],
])('"%s" with "%s" typed and hints %j is drawn as %j', (word, typed, hints, runs) => {
  const drawn = slotRuns([...word], [...typed], hints);
  expect(drawn.map((run) => run.map(({ letter }) => letter).join(''))).toEqual(runs);
});

test('punctuation beside the gap is not a separate word', () => {
  expect(wordsAround('She said "', '!" to me')).toEqual({
    before: ['She', 'said', ''],
    opening: '"',
    closing: '!"',
    after: ['', 'to', 'me'],
  });
});
