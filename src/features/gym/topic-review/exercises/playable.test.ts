import type { PracticeDetail } from './exercise';
import { isPlayable, rightWordsOf } from './playable';

it.each([
  ['The tea is hot.', 'The _ is _.', ['tea', 'hot']],
  ['No. 5 is my bus.', 'No. _ is my _', ['5', 'bus']],
  ['Good morning.', 'Good morning.', []],
  ['Do you like tea?', 'Do you like _ ?', ['tea']],
  ['“I don’t – sorry!” ', '"I\u00a0_ -  _!"', ["don't", 'sorry ']],
  ["He doesn't like well-known cafés.", "He _n't like _ _.", ['does', 'well-known', 'cafés']],
  ['The dog and the cat', '_ dog and _ cat', ['The', 'the']],
  ['I like it! So it is.', 'I like _ So _ is.', ['it!', 'it']],
  ['Make yourself at\u00a0home, Tom!', 'Make yourself _, _ !', ['at home', 'Tom']],
])(
  'compares %j with the question %j, and finds the missing words %j',
  (sentence, question, right) =>
    expect(
      rightWordsOf({ sentence, question, words: ['the', 'a', ...right.toReversed()] }),
    ).toEqual(right),
);

it.each([
  ['Stay _.', ['at home']],
  ['Stay _ home.', ['at']],
  ['Stay _ _.', ['at', 'home']],
])('knows how many words each blank of %j takes', (question, right) =>
  expect(
    rightWordsOf({ sentence: 'Stay at home.', question, words: ['home', 'at', 'at home'] }),
  ).toEqual(right),
);

it('soon gives up if equal words fit too many blanks', () => {
  const words = Array<string>(12).fill('no');
  expect(rightWordsOf({ sentence: 'No, '.repeat(13), question: '_, '.repeat(13), words })).toEqual(
    [],
  );
});

const heard = (question: string, ...words: string[]) => ({
  type: 'LISTENING',
  data: { sentence: 'The bus is by the door.', question, words },
});

it.each([
  [true, { type: 'SHUFFLE_SENTENCE', data: { words: ['Hi'] } }],
  [false, { type: 'SHUFFLE_SENTENCE', data: { words: [] } }],
  [false, { type: 'SHUFFLE_SENTENCE' }],
  [true, heard('The bus is by _ door.', 'the', 'a')],
  [true, heard('The bus is by the door.', 'the')],
  [false, heard('The bus is by _ door.')],
  [false, heard('The bus is by _ door.', 'a')],
  [false, heard('', 'the')],
  [false, heard('The bus _ by _ door.', 'is')],
  [false, heard('The bus is _ by the door.', '?')],
  [
    true,
    { type: 'LEARNING_MEANING', data: { answers: { a: { text: 'x', is_true_answer: true } } } },
  ],
  [false, { type: 'LEARNING_MEANING', data: { answers: [{ text: 'x' }] } }],
  [false, { type: 'LEARNING_MEANING', data: {} }],
  [false, { type: 'SOMETHING_NEW', data: { words: ['Hi'] } }],
])('judges whether the learner can finish an exercise: %s for %j', (expected, exercise) =>
  expect(isPlayable(exercise as PracticeDetail)).toBe(expected),
);

it('needs two copies of a word that is missing twice', () => {
  const twice = { sentence: 'I ran and ran.', question: 'I _ and _.' };
  const can = (...words: string[]) =>
    isPlayable({ type: 'LISTENING', data: { ...twice, words } } as PracticeDetail);
  expect([can('ran', 'ran'), can('ran', 'run')]).toEqual([true, false]);
});
