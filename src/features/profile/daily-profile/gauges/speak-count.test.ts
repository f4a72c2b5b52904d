import { decorationOf, extractNumber, toNumberProgress } from './speak-count';

test.each([
  ['<b>49</b>', 49, 8, undefined],
  ['<b>50</b> lần', 50, 8, 'rays'],
  ['500', 500, 77, 'laurel'],
  [' 1300 lần', 1300, 200, 'laurel'],
  ['lần 5', 0, 0, undefined],
  [undefined, 0, 0, undefined],
])(
  'the text "%s" gives the right count, progress and decoration',
  (text, count, progress, decoration) => {
    expect(extractNumber(text)).toBe(count);
    expect(toNumberProgress(count)).toBe(progress);
    expect(decorationOf(count)).toBe(decoration);
  },
);
