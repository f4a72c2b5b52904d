import { revealedHeight } from './card-height';
import { meaningCards, sentenceCards, wordCards } from './cards';

const WORDS = {
  word: 'teacher',
  word_en1: 'doctor',
  word_vi1: 'bác sĩ',
  word_en2: 'Teacher',
  word_vi2: 'giáo viên',
  word_en3: 'driver',
  word_vi3: 'tài xế',
  word_en4: 'nurse',
  word_vi4: 'y tá',
};

it("marks the card with the exercise's word as right, in any letter case", () => {
  expect(wordCards(WORDS).map(({ isCorrect }) => isCorrect)).toEqual([false, true, false, false]);
  expect(wordCards({}).some(({ isCorrect }) => isCorrect)).toBe(false);
});

it('shows a meaning or, if it is missing, the word', () => {
  const data = { ...WORDS, word: 'tutor', answer_1: 'one who teaches', answer_3: 'one who cooks' };
  expect(meaningCards({ ...data, answer_vi_1: 'người dạy' }, { isTitleVN: true })).toEqual([
    { title: 'người dạy', content: 'one who teaches', isCorrect: true },
    { title: 'giáo viên', content: 'Teacher', isCorrect: false },
    { title: 'one who cooks', content: undefined, isCorrect: false },
    { title: 'y tá', content: 'nurse', isCorrect: false },
  ]);
});

it('accepts sentences with and without a translation, and shows them as the course spells them', () => {
  const answers = ['I’M  FINE… ', { en: 'I am five.', vi: 'Tôi năm tuổi.' }, ' '];
  expect(sentenceCards({ answers, true_answer: "I'm fine..." })).toEqual([
    { title: 'I’M  FINE… ', content: undefined, isCorrect: true },
    { title: 'I am five.', content: 'Tôi năm tuổi.', isCorrect: false },
  ]);
});

it('plans more than the usual height only for cards with long texts', () => {
  const long = {
    title: 'Could you say that again, please?',
    content: 'Bạn có thể nói lại được không?',
    isCorrect: true,
  };
  expect(revealedHeight(wordCards(WORDS), 165.5)).toBeLessThan(87);
  // The title needs three lines, and the content two.
  expect(revealedHeight([...wordCards(WORDS), long], 165.5)).toBeGreaterThan(115);
});
