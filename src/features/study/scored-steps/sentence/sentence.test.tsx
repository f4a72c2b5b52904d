import { fireEvent, render, screen } from '@testing-library/react-native';

import { PronounceWord } from './PronounceWord';
import { SuggestPronounce } from './SuggestPronounce';

jest.useFakeTimers();

const word = (groups: Record<string, number | undefined>) => ({
  letters: Object.entries(groups).map(([letter, score]) => ({ letter, score })),
});

it('colours each group of letters by its unrounded score, and reports which word was pressed', () => {
  const words = [word({ a: 0.49, b: 0.5, c: 0.7499 }), word({ d: 0.75, e: 1.2, f: undefined })];
  const open = jest.fn();
  render(<PronounceWord showResult wordsResult={{ words }} openDetailModal={open} />);

  const colors = { A: '#D83232', b: '#FFB801', c: '#FFB801', d: '#18B168', e: '#D1D1D7' };
  for (const [letter, color] of Object.entries({ ...colors, f: '#D1D1D7' })) {
    expect(screen.getByText(letter)).toHaveStyle({ color });
  }
  fireEvent.press(screen.getByRole('button', { name: 'def' }));
  expect(open).toHaveBeenCalledWith(words[1]);
});

const tips = [
  { letter: 'k', tip_content: 'for k' },
  { letter: 'TH', tip_content: 'for th' },
];

it.each([
  [
    'the tip for the first of two weakest groups',
    [word({ a: 0.6, th: 0.3 }), word({ k: 0.3 })],
    tips,
    ['for th'],
  ],
  ['the tip for a group that scores 0', [word({ th: 0.3, k: 0 })], tips, ['for k']],
  ['only the heading if there is no tip', [word({ a: 0.1 })], [], []],
  ['nothing for a perfect take', [word({ th: 1, k: undefined })], tips, undefined],
  ['nothing without a list of tips', [word({ th: 0.1 })], undefined, undefined],
])('shows %s', (_, result, data, lines) => {
  render(<SuggestPronounce res={{ result }} data={data} />);
  const shown = screen.queryAllByText(/./).map(({ props }) => props.children);
  expect(shown).toEqual(lines ? ['Mẹo nhỏ', ...lines] : []);
});
