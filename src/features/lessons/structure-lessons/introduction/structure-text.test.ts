/*
 * Pins down how marked-up structures are split, and which colour each marker gives in each place.
 */
import { CommonColors } from '#/theme/colors';

import { chipColor, connectorColor, partsOf, piecesOf, wordsColor } from './structure-text';

const { jade_green1: jade, blue1: blue, black } = CommonColors;

// In the fourth case, the space between the parts survives the filter and is then trimmed to an
// empty part. The plus in "V+ing" has no spaces around it, so it stays.
it.each([
  ['_(b)S_ + _(g)V_ + _O_', ['(b)S', '(g)V', 'O']],
  ['_ would like _', ['would like']],
  ['_S_\u00a0+  _V_\n', ['S', 'V']],
  ['_S_ _V+ing_', ['S', '', 'V+ing']],
  ['no underscores', ['no underscores']],
  [undefined, []],
])('splits %p into its parts', (structure, parts) => expect(partsOf(structure)).toEqual(parts));

it.each([
  ['S', jade, blue, jade, blue, jade],
  ['(b)S', blue, blue, blue, blue, black],
  ['(g)S', jade, jade, jade, jade, jade],
  ['(g)S(b)', jade, jade, blue, blue, jade],
])('chooses the colours of %p', (part, chip, darkChip, connector, words, highlight) => {
  expect([chipColor(part), chipColor(part, 'dark')]).toEqual([chip, darkChip]);
  expect([connectorColor(part), wordsColor(part)]).toEqual([connector, words]);
  // Splitting "_S_" gives an empty piece, "S" and another empty piece, hence index 1.
  expect(piecesOf(`_${part}_`)[1]).toEqual({ text: 'S', highlight });
});

it('leaves the pieces outside underscores unchanged', () => {
  expect(piecesOf('Chọn (b) _này_ nhé').map(({ text }) => text)).toEqual([
    'Chọn (b) ',
    'này',
    ' nhé',
  ]);
});
