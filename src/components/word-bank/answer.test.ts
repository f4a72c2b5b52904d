import { answeredWords, isInPlace, isRightAnswer, rightOrders } from './answer';

const WORDS = ['dog', 'the', 'saw', 'cat', 'the'];
const RIGHT = ['the', 'cat', 'saw', 'the', 'dog'];

/** The answer that forms this sentence from `WORDS`. */
const place = (sentence: string[]) => answeredWords(WORDS, rightOrders(WORDS, sentence));

it.each<[string, string[], boolean, string[]]>([
  ['the whole sentence', RIGHT, true, ['dog', 'the', 'saw', 'cat', 'the']],
  ['the beginning of the sentence', ['the', 'cat'], false, ['the', 'cat', 'the']],
  ['two words swapped', ['the', 'dog', 'saw', 'the', 'cat'], false, ['the', 'saw', 'the']],
  ['an empty answer', [], false, []],
])(
  'accepts only the whole sentence, and knows which words are in place: %s',
  (_, sentence, isRight, inPlace) => {
    const answered = place(sentence);
    expect(isRightAnswer(answered, RIGHT)).toBe(isRight);
    expect(WORDS.filter((word) => isInPlace(word, answered, RIGHT))).toEqual(inPlace);
  },
);

it('accepts no answer if there is no right one to compare it with', () => {
  expect(isRightAnswer([], [])).toBe(false);
});
