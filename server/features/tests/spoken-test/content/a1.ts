/*
 * Holds the questions of the A1 speaking test as plain data, in two parts of three. Each has the
 * examiner's line, the answers to recognise, and a common mistake with its correction and a reason
 * in Vietnamese. The outline takes the length of the first part for every part, so the parts have
 * to stay equally long.
 */
import type { TestPart } from './types';

/**
 * The order matters within a part: “Sure! Is that for here, or to go?” replies to the order of a
 * latte just before. Some mistakes are wrong only because of the examiner's line. “How much is
 * it?” is good English, but here the learner asks about several apples. The tests also rely on the
 * first part not accepting “To go, please.”, so such an answer can't be added there.
 */
export const a1Parts: TestPart[] = [
  [
    {
      ask: "Hello! Let's talk about you. Are you a student, or do you work in an office?",
      answers: ["I'm a student.", 'I work in an office.'],
      mistake: {
        said: 'I working office.',
        fixed: 'I work in an office.',
        why: 'Việc làm hằng ngày dùng “I work”, còn “ở văn phòng” là “in an office”.',
      },
    },
    {
      ask: 'Which do you like more: reading or playing football?',
      answers: [
        'I love playing football.',
        'I like playing football.',
        'I like to read.',
        'I like reading.',
        'Playing football.',
      ],
      mistake: {
        said: 'I very like football.',
        fixed: 'I love playing football.',
        why: '“Very” không đứng trước động từ. Muốn nói “rất thích”, bạn dùng “love”.',
      },
    },
    {
      ask: 'How is the weather today: hot or cold?',
      answers: ["It's really hot today.", "It's hot today.", "It's cold today.", "It's hot."],
      mistake: {
        said: 'Today weather very hot.',
        fixed: "It's really hot today.",
        why: 'Câu tiếng Anh nào cũng cần động từ. Nói về thời tiết, bạn bắt đầu với “It’s”.',
      },
    },
  ],
  [
    {
      ask: "Now you are in a coffee shop, and I'm the waitress. Ask me for a latte.",
      answers: [
        'Can I get a latte, please?',
        'Can I have a latte, please?',
        "I'd like a latte, please.",
        'A latte, please.',
      ],
      mistake: {
        said: 'Give me one latte.',
        fixed: 'Can I get a latte, please?',
        why: '“Give me” nghe như ra lệnh. Khi gọi món, bạn dùng “Can I get…, please?”.',
      },
    },
    {
      ask: 'Sure! Is that for here, or to go?',
      answers: ['To go, please.', 'For here, please.'],
      mistake: {
        said: 'I bring home.',
        fixed: 'To go, please.',
        why: 'Mua mang đi là “to go”. “Bring home” là mang một thứ về nhà.',
      },
    },
    {
      ask: 'The last question! We are at the market. You see some apples. Ask me the price.',
      answers: ['How much are the apples?', 'How much are these apples?', 'How much are they?'],
      mistake: {
        said: 'How much is it?',
        fixed: 'How much are they?',
        why: 'Bạn hỏi về nhiều quả táo, nên dùng “are they” thay cho “is it”.',
      },
    },
  ],
];
