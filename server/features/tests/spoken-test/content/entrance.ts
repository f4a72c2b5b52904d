import type { TestPart } from './types';

/** The questions go from easy to hard, one for each level. */
export const entranceParts: TestPart[] = [
  [
    {
      ask: "Hello, and welcome! Let's begin. Say after me: Nice to meet you!",
      answers: ['Nice to meet you!'],
    },
    {
      ask: 'What would you like to drink: tea or coffee?',
      answers: [
        "I'd like a coffee, please.",
        "I'd like some tea, please.",
        'Coffee, please.',
        'Tea, please.',
      ],
      mistake: {
        said: 'I want drink coffee.',
        fixed: "I'd like a coffee, please.",
        why: 'Sau “want” phải có “to”. Khi gọi đồ uống, “I’d like” còn lịch sự hơn.',
      },
    },
    {
      ask: "You are on a plane, and you feel cold. I'm the flight attendant. Ask me for a blanket.",
      answers: [
        'Could I have a blanket?',
        'Can I have a blanket?',
        "I'd like a blanket, please.",
        'A blanket, please.',
      ],
      mistake: {
        said: 'Give me one blanket.',
        fixed: 'Could I have a blanket?',
        why: '“Give me” nghe như ra lệnh. Khi nhờ ai, bạn dùng “Could I have…?”.',
      },
    },
    {
      ask: 'I think everybody should learn to cook. You think exactly the same. What do you say to me?',
      answers: [
        "I couldn't agree more.",
        'I agree with you.',
        'I totally agree.',
        'I think so too.',
      ],
      mistake: {
        said: 'I am agree with you.',
        fixed: 'I agree with you.',
        why: '“Agree” là động từ, nên không đi với “am”.',
      },
    },
  ],
];
