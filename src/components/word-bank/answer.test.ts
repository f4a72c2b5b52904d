import { isInPlace } from '#/components/sentences/in-place';

import { answeredWords, isRightAnswer, rightOrders } from './answer';

const WORDS = ['cat', 'the', 'isn’t', 'dog ', 'the'];
const RIGHT = ['the', 'dog', "isn't", 'the', 'cat'];

it.each([
  ['the whole sentence', "the dog isn't the cat", true, "the dog isn't the cat"],
  ['the beginning of the sentence', 'the dog', false, 'the dog'],
  ['a repeated word that is right only once', "the the dog isn't cat", false, 'the _ _ _ cat'],
  ['a repeated word after a wrong one', "dog the isn't the cat", false, "_ _ isn't the cat"],
  ['an empty answer', '', false, ''],
])(
  'accepts only the whole sentence, and knows which words are in place: %s',
  (_, sentence, isRight, inPlace) => {
    const answered = answeredWords(WORDS, rightOrders(WORDS, sentence.split(' ')));
    expect(isRightAnswer(answered, RIGHT)).toBe(isRight);
    const marked = answered.map(({ word, order }) =>
      isInPlace(word, order, RIGHT) ? RIGHT[order] : '_',
    );
    expect(marked.join(' ')).toBe(inPlace);
  },
);

it('accepts no answer if there is no right one to compare it with', () => {
  expect(isRightAnswer([], [])).toBe(false);
});
