/*
 * Holds the questions of the A2 speaking test, two parts of three, in which the examiner plays a
 * new role or sets a new scene as the talk goes on. The first answer to each question must exist
 * as a recording, because a test plays it and expects exactly that sentence back. The examiner's
 * lines are requested as recordings too, so rewording either one calls for a new file.
 */
import type { TestPart } from './types';

export const a2Parts: TestPart[] = [
  [
    {
      ask: "Hello! Let's go into town. You are lost, and you want to go to the station. Ask me the way.",
      answers: [
        'How do I get to the station?',
        'How can I get to the station?',
        'Where is the station?',
      ],
      mistake: {
        said: 'How to go station?',
        fixed: 'How do I get to the station?',
        why: '“How to” chưa thành câu hỏi. Bạn cần trợ động từ: “How do I…?”.',
      },
    },
    {
      ask: "You like this shirt, but you don't know if it fits. Ask me if you can try it on.",
      answers: ['Can I try it on?', 'Can I try this on?', 'Could I try it on?'],
      mistake: {
        said: 'Can I wear test this shirt?',
        fixed: 'Can I try it on?',
        why: '“Mặc thử” là “try on”.',
      },
    },
    {
      ask: "Now I'm your doctor. Your throat hurts. Tell me what is wrong.",
      answers: ['I have a sore throat.', 'My throat hurts.', 'My throat is sore.'],
      mistake: {
        said: 'I am pain in my throat.',
        fixed: 'I have a sore throat.',
        why: '“Pain” là danh từ, nên không đi với “I am”. Đau họng là “a sore throat”.',
      },
    },
  ],
  [
    {
      ask: "I'm your friend now. You want to see me on Saturday. Ask me if I'm free.",
      answers: ['Are you free on Saturday?', 'Are you free this Saturday?', 'Are you free?'],
      mistake: {
        said: 'You have free time in Saturday?',
        fixed: 'Are you free on Saturday?',
        why: 'Hỏi ai có rảnh không, bạn dùng “Are you free”. Trước ngày trong tuần là “on”.',
      },
    },
    {
      ask: 'Yes, I am! Last Saturday I stayed at home. Did you go to the beach or to the cinema?',
      answers: ['I went to the beach.', 'I went to the cinema.', 'To the beach.', 'To the cinema.'],
      mistake: {
        said: 'I go to the beach.',
        fixed: 'I went to the beach.',
        why: 'Chuyện đã qua dùng thì quá khứ: “go” thành “went”.',
      },
    },
    {
      ask: 'The last question! You are going away for a week. Ask me to water your plants.',
      answers: [
        'Could you water my plants?',
        'Can you water my plants?',
        'Please water my plants.',
      ],
      mistake: {
        said: 'You help me give water for my tree?',
        fixed: 'Could you water my plants?',
        why: '“Tưới” là “water”, và lời nhờ bắt đầu với “Could you…?”.',
      },
    },
  ],
];
