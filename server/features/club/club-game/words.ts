import type { ClubLearnWord } from '../../../../src/features/club/club-game/records';

/** A word, and three ways to lead somebody to it. */
export interface GuessedWord {
  word: string;
  type: string;
  meaning: string;
  clues: [string, string, string];
}

export const guessedWords: GuessedWord[] = [
  {
    word: 'coffee',
    type: 'danh từ',
    meaning: 'cà phê',
    clues: [
      'Many people drink it in the morning.',
      'It is hot, dark and a little bitter.',
      'You can order it with milk in a café.',
    ],
  },
  {
    word: 'doctor',
    type: 'danh từ',
    meaning: 'bác sĩ',
    clues: [
      'This person works in a hospital.',
      'You see this person when you are ill.',
      'This person gives you medicine.',
    ],
  },
  {
    word: 'umbrella',
    type: 'danh từ',
    meaning: 'cái ô',
    clues: [
      'You open it when it rains.',
      'It keeps your head dry.',
      'You carry it in your hand over your head.',
    ],
  },
];

/** What the guesser sees: the first letter, and a place for each other one. */
const veil = (word: string) =>
  [...word].map((letter, place) => (place === 0 ? letter : '_')).join(' ');

export const wordCards = (): ClubLearnWord[] =>
  guessedWords.map(({ word, type, meaning, clues }, place) => ({
    id: place + 1,
    word,
    answer: veil(word),
    // The app writes the meaning straight behind it.
    word_type: `(${type}) `,
    meaning_vi: meaning,
    owner_description: 'Mô tả từ này bằng tiếng Anh cho bạn chơi đoán nhé.',
    user2_description: 'Nghe bạn chơi mô tả và nói từ bạn đoán nhé.',
    owner_hint: JSON.stringify([{ title: 'Câu gợi ý', content: clues }]),
    user2_hint: JSON.stringify([
      { title: 'Số chữ cái', content: [`Từ này có _${word.length}_ chữ cái.`] },
      { title: 'Cách hỏi', content: ['_Can you give me another clue?_', '_Is it …?_'] },
    ]),
  }));
