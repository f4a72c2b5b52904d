import { parseMarkup } from '#/components/markup/parse-markup';

import { fillGaps, hintOf, START } from './gaps';
import { fillText, findMissingText } from './missing-text';

test.each([
  ['She goes to school', 'She _ _ _ _ _ to school', 'goes'],
  ['Tom is my friend', '_ _ _ _ _ is my friend', 'Tom'],
  ['I like tea', 'I like _ _ _ _ _', 'tea'],
  ['I want a cup of tea.', 'I want _ _ _ _ _.', 'a cup of tea'],
  ['I want to go home now', 'I want _ _ _ _ _ now', 'to go home'],
  ['I want to go <b>home</b> now.', '<b>I want</b> _ _ _ _ _ now', 'to go home'],
  ["I'm  not hungry… <b>Thanks </b> !", 'I’m not _ _\u00a0_  _ _... Thanks !', 'hungry'],
  [20, '_ _ _ _ _', '20'],
  ['I love to travel', 'I _ _ _ _ _ travel.', 'love to'],
  ['I love to travel', 'I love _ _ _ _ _ .', 'to travel'],
  ['Are you OK?', 'Are you OK', ''],
  ['Do you like hot tea?', 'Do you _ _ _ _ _ tea ?', 'like hot'],
  ['Hey ! Do you like tea ?', 'Hey _ _ _ _ _', '! Do you like tea ?'],
  ['“No…\nI don’t –  <b>sorry\nTom</b>”', '"No... _ _ _ _ _ <b>sorry\nTom</b>"', 'I don’t –'],
  ['He likes tea', 'She _ _ _ _ _ tea', 'He likes tea'],
  ['I like tea', '', 'I like tea'],
  ['', 'I like _ _ _ _ _', ''],
])('compared with "%s", the text "%s" lacks "%s"', (sentence, text, missing) => {
  expect(findMissingText(sentence, text)).toBe(missing);
});

test.each([
  ['I like _ _ _ _ _.', 'I like |tea|.'],
  ['I like', 'I like |tea'],
  ['“I”  like…\n_ _\u00a0_  _ _', '“I”  like…\n|tea'],
  ['<b>I like _ _ _ _ _</b> best', 'I like |tea| best'],
  ['<b>I\nlike _ _ _ _ _ best</b>', 'I|\n|like |tea| best'],
])('the text "%s", filled with "tea", is shown in these pieces: "%s"', (text, shown) => {
  const pieces = parseMarkup(fillText(text, 'tea')).map((piece) => piece.text);
  expect(pieces.join('|')).toBe(shown);
});

test.each([
  ['a cup of tea', ['a ______', 'a ______ tea', 'a cup of tea']],
  ['good morning', ['good ______', 'good morning', 'good morning']],
  ['tea', ['tea ______', 'tea', 'tea']],
])('the hints for "%s" after 0, 1 and 2 misses are %j', (missing, hints) => {
  expect([0, 1, 2].map((misses) => hintOf(missing, misses))).toEqual(hints);
});

test.each([
  ['Goes.', 'goes', true],
  [' To go home! ', 'to go home', true],
  ['my email', 'my e-mail', true],
  [undefined, '7', false],
  ['I am 5', 'I am 15', false],
  ['its well known', 'It’s  well-known…', true],
])('saying "%s" where "%s" is missing counts as right: %s', (heard, missing, isRight) => {
  expect(fillGaps(START, { heard, missing }).gaps).toMatchObject([{ attempt: { isRight } }]);
});

test("the third wrong attempt closes a gap, leaves the learner's words in it, and opens the next gap", () => {
  const missing = 'tea';
  let state = START;
  for (const heard of ['one', 'two', 'three']) {
    state = fillGaps(state, { heard, missing });
    // While the verdict is shown, another answer changes nothing.
    expect(fillGaps(state, { heard: 'tea', missing })).toBe(state);
    expect(state.due?.after).toBe(1500);
    state = fillGaps(state, 'next');
  }
  expect(state.due?.after).toBe(400);
  expect(fillGaps(state, 'next')).toEqual({
    gaps: [
      { misses: 2, attempt: { heard: 'three', isRight: false }, isClosed: true },
      { misses: 0 },
    ],
  });
});
