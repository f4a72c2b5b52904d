import { isSameAnswer, isSameInAnyCase } from './answers';

it.each([
  ['Is he here ?', 'Is he here?', 'same'],
  ['“Wow\u00a0!!” ', '"Wow! !"', 'same'],
  ['is he here?', 'Is he here ?', 'same in any case'],
  ['Is he here ?', 'Is she here?', 'other'],
  ['Is he here ?', 'Is he here', 'other'],
  ['Ishe here?', 'Is he here?', 'other'],
])('compares the answers %j and %j: %s', (answer, right, expected) => {
  const inAnyCase = isSameInAnyCase(answer, right) ? 'same in any case' : 'other';
  expect(isSameAnswer(answer, right) ? 'same' : inAnyCase).toBe(expected);
});
