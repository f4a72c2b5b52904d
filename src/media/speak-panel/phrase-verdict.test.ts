import { mayGoOn, scoreOf, verdictOn } from './phrase-verdict';

it.each([
  [[0.75], 'Đúng rồi bạn ơi!', true],
  [[0.745], 'Đúng rồi bạn ơi!', true],
  [[0.74], 'Gần đúng rồi', false],
  [[0.1, 0.3], 'Gần đúng rồi', true],
  [[0.29, 0.29, 0.74], 'Gần đúng rồi', false],
  [[0.29, 0.29, 0.74, 0.75], 'Đúng rồi bạn ơi!', true],
  [[0.29], 'Có vẻ chưa đúng', false],
  [[0.29, undefined], 'Thử lại nữa nhé', false],
  [[0.29, 0.29, 0.29], 'Thử lại sau bạn nhé', true],
  [[0.5, 0.5, 0.1, 0.1], 'Thử lại sau bạn nhé', true],
  [[0.9, 0.1], 'Thử lại nữa nhé', true],
])('judges the takes %j with "%s", and opens the way on: %s', (totals, text, isOpen) => {
  const takes = totals.map((total_score) => ({ total_score }));
  expect(verdictOn(scoreOf(takes.at(-1)!), takes.length).bubble.text).toBe(text);
  expect(mayGoOn(takes)).toBe(isOpen);
});
