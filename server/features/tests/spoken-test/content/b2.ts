/*
 * Holds the questions of the B2 speaking test in two parts of three. The examiner describes a
 * situation and the learner has to find a natural phrase for it, so the answers are idioms and
 * polite forms more than facts. Several mistakes are close to a right answer, and the reason in
 * Vietnamese explains the small difference.
 */
import type { TestPart } from './types';

export const b2Parts: TestPart[] = [
  [
    {
      ask: 'Hello! Something unbelievable happened to you yesterday. How do you begin your story?',
      answers: [
        "You won't believe what happened.",
        "You won't believe this.",
        "You'll never believe what happened.",
      ],
      mistake: {
        said: 'You cannot believe what was happen.',
        fixed: "You won't believe what happened.",
        why: '“Happen” không có thể bị động. Chuyện đã xảy ra là “what happened”.',
      },
    },
    {
      ask: 'Your friend has lost her job, and she is crying. Tell her that you are here for her.',
      answers: ["I'm here for you.", "I'll always be here for you."],
      mistake: {
        said: 'I always stand beside you.',
        fixed: "I'm here for you.",
        why: 'Nghe như bạn chỉ đứng cạnh. Để an ủi, người ta nói “I’m here for you”.',
      },
    },
    {
      ask: 'You read that new book in one night! Was it easy to put it down?',
      answers: ["I couldn't put it down.", "I couldn't stop reading it.", "No, it wasn't."],
      mistake: {
        said: "I couldn't stop to read it.",
        fixed: "I couldn't stop reading it.",
        why: '“Stop to read” là dừng lại để đọc. Ngừng đọc là “stop reading”.',
      },
    },
  ],
  [
    {
      ask: "You've got the job! We pay nine hundred dollars a month. Tell me that you were hoping for more.",
      answers: [
        'I was hoping for a bit more.',
        'I was hoping for more.',
        'I was hoping for a higher salary.',
      ],
      mistake: {
        said: 'I hope the salary is more high.',
        fixed: 'I was hoping for a higher salary.',
        why: '“High” là từ ngắn nên thêm “-er”. “I was hoping” nghe mềm mỏng hơn “I hope”.',
      },
    },
    {
      ask: "Hmm, that's what everybody gets. Ask me if there is any room to negotiate.",
      answers: [
        'Is there any room to negotiate?',
        'Can we negotiate?',
        'Could we discuss the salary?',
      ],
      mistake: {
        said: 'Could we discuss about the salary?',
        fixed: 'Could we discuss the salary?',
        why: '“Discuss” đã là “bàn về”, nên không thêm “about”.',
      },
    },
    {
      ask: 'The last question! Think of a film. Did you expect the ending, or did it catch you off guard?',
      answers: [
        'The ending caught me off guard.',
        'It caught me off guard.',
        'I expected the ending.',
      ],
      mistake: {
        said: 'The ending made me very surprise.',
        fixed: 'The ending surprised me.',
        why: '“Surprise” tự nó đã là “làm ngạc nhiên”: “The ending surprised me”.',
      },
    },
  ],
];
