import type { ClubLearnWord } from '../../../../src/features/club/club-game/records';
import dictionary from '../../../course/words.json';

interface GuessedWord {
  word: string;
  kind: string;
  clues: [string, string, string];
}

/**
 * The ear (`speech/real-ear.ts`) can tell all these clues apart. When you change one, check that it still
 * can.
 */
export const guessedWords: GuessedWord[] = [
  {
    word: 'coffee',
    kind: 'một loại đồ uống',
    clues: [
      'It is a hot, dark drink.',
      'Many people have a cup at breakfast.',
      'It helps you wake up.',
    ],
  },
  {
    word: 'umbrella',
    kind: 'một đồ vật',
    clues: [
      'You carry it on a wet day.',
      'Hold it over your head to stay dry.',
      'Open it outside, and close it inside.',
    ],
  },
  {
    word: 'football',
    kind: 'một môn thể thao',
    clues: [
      'Each team has eleven players.',
      'You kick, run, and try to score a goal.',
      'The World Cup is about this sport.',
    ],
  },
  {
    word: 'rice',
    kind: 'một loại thực phẩm',
    clues: [
      'It is small and white.',
      'Vietnamese people have a bowl of it every day.',
      'Farmers grow it in wet fields.',
    ],
  },
  {
    word: 'teacher',
    kind: 'một người',
    clues: [
      'This person works in a classroom.',
      'She writes on the board.',
      'He gives us a lot of homework.',
    ],
  },
  {
    word: 'airport',
    kind: 'một địa điểm',
    clues: [
      'Planes land there.',
      'Show your passport before you fly.',
      'People wait here with big suitcases.',
    ],
  },
  {
    word: 'shoes',
    kind: 'một thứ để mặc hoặc mang trên người',
    clues: [
      'You wear them on your feet.',
      'Take them off at the front door.',
      'Runners need a good pair.',
    ],
  },
  {
    word: 'swim',
    kind: 'một hoạt động',
    clues: ['Fish do this all day.', 'We do it in a pool.', 'At the beach, I do this in the sea.'],
  },
  {
    word: 'money',
    kind: 'một thứ ai cũng dùng hằng ngày',
    clues: [
      'You keep it in your wallet.',
      'Everybody wants more of it.',
      'Use it to pay in a shop.',
    ],
  },
  {
    word: 'guitar',
    kind: 'một nhạc cụ',
    clues: [
      'It has six strings.',
      'Play a song on it for your friends.',
      'Rock bands love this instrument.',
    ],
  },
  {
    word: 'mother',
    kind: 'một người trong gia đình',
    clues: [
      "She is your father's wife.",
      'A baby needs her most.',
      'Your brothers and sisters love her too.',
    ],
  },
  {
    word: 'window',
    kind: 'một phần của ngôi nhà',
    clues: [
      'It is made of glass.',
      'Open it for some fresh air.',
      'Look through it and see the garden.',
    ],
  },
  {
    word: 'noodles',
    kind: 'một món ăn',
    clues: [
      'They are long and thin.',
      'We eat them in a hot soup.',
      'Use chopsticks to pick them up.',
    ],
  },
  {
    word: 'bus',
    kind: 'một phương tiện đi lại',
    clues: [
      'It carries forty people across the city.',
      'Wait for it at the stop.',
      'Many students ride it to school.',
    ],
  },
  {
    word: 'tired',
    kind: 'một cảm giác',
    clues: [
      'You feel like this after a long day.',
      'Now you want to go to bed.',
      'I am like this when I sleep badly.',
    ],
  },
  {
    word: 'office',
    kind: 'một địa điểm',
    clues: [
      'You have a desk and a computer there.',
      'People work there from nine to five.',
      'The boss has the biggest room.',
    ],
  },
  {
    word: 'kitchen',
    kind: 'một phần của ngôi nhà',
    clues: ['This room is for cooking.', 'The fridge stands here.', 'You wash the dishes there.'],
  },
  {
    word: 'rain',
    kind: 'một kiểu thời tiết',
    clues: ['Water falls from the sky.', 'Grey clouds bring it.', 'It makes the streets wet.'],
  },
  {
    word: 'hotel',
    kind: 'một địa điểm',
    clues: [
      'Tourists sleep there on holiday.',
      'Ask for your key at reception.',
      'It has a hundred beds.',
    ],
  },
  {
    word: 'family',
    kind: 'một nhóm người',
    clues: [
      'These people live with you.',
      'Your parents are part of it.',
      'Everybody comes home to it at New Year.',
    ],
  },
  {
    word: 'ticket',
    kind: 'một đồ vật',
    clues: [
      'Buy one before you see a film.',
      'You need it to get on a train.',
      'The man at the gate checks it.',
    ],
  },
  {
    word: 'morning',
    kind: 'một khoảng thời gian',
    clues: [
      'The sun comes up at this time.',
      'It is the first part of the day.',
      'After it comes the afternoon.',
    ],
  },
  {
    word: 'bridge',
    kind: 'một công trình',
    clues: [
      'It goes across a river.',
      'Cars drive over the water on it.',
      'In Da Nang, one looks like a dragon.',
    ],
  },
  {
    word: 'vegetable',
    kind: 'một loại thực phẩm',
    clues: [
      'Carrots and onions are examples.',
      'It grows in the ground and is good for you.',
      'Some children leave it on the plate.',
    ],
  },
];

/** Sample questions for the player who guesses. */
const QUESTIONS = ['Can you give me another clue?', 'Can you say that again, please?', 'Is it …?'];

const senses = new Map(dictionary.map(({ word, info: [sense] }) => [word, sense]));

/** What the player who guesses sees: the first letter, and a blank for each of the others. */
const veil = (word: string) =>
  [...word].map((letter, place) => (place === 0 ? letter : '_')).join(' ');

export const wordCards = (): ClubLearnWord[] =>
  guessedWords.map(({ word, kind, clues }, place) => ({
    id: place + 1,
    word,
    answer: veil(word),
    // Ends with a space, because the app puts the meaning directly after it.
    word_type: `(${senses.get(word)?.type}) `,
    meaning_vi: senses.get(word)?.meaning.join(', '),
    owner_description: 'Đọc gợi ý bên dưới cho bạn đoán nhé.',
    user2_description: 'Nghe gợi ý và nói to từ bạn đoán nhé.',
    owner_hint: JSON.stringify([{ title: 'Câu gợi ý', content: clues }]),
    user2_hint: JSON.stringify([
      {
        title: 'Về từ này',
        content: [`Đây là _${kind}_.`, `Từ này có _${word.length}_ chữ cái.`],
      },
      { title: 'Câu hỏi mẫu', content: QUESTIONS },
    ]),
  }));
