/**
 * The options of the translator's three pickers, in their order. Each picker starts with its first option.
 */
export const CATEGORIES = {
  LEVEL: { name: 'Trình độ', options: ['Cơ bản', 'Nâng cao'] },
  STYLE: { name: 'Phong cách', options: ['Tự nhiên', 'Trang trọng'] },
  CONTEXT: { name: 'Ngữ cảnh', options: ['Giao tiếp', 'Công việc'] },
};

interface Wordings {
  simple: string;
  advanced: string;
  /** Used for the formal style, and in the context of work. */
  formal: string;
}

/**
 * Vietnamese sentences that the translator can word in several ways. The ear doesn't understand Vietnamese,
 * and takes whatever the learner says for one of these.
 */
export const translations: Record<string, Wordings> = {
  'Vâng.': { simple: 'Yes.', advanced: 'Absolutely!', formal: 'Yes, certainly.' },
  'Cảm ơn bạn.': {
    simple: 'Thank you.',
    advanced: 'I really appreciate it.',
    formal: 'Thank you very much.',
  },
  'Mình tên là Minh An.': {
    simple: "I'm Minh An.",
    advanced: 'You can call me Minh An.',
    formal: 'My name is Minh An.',
  },
  'Mình thích nghe nhạc.': {
    simple: 'I like music.',
    advanced: "I'm really into music.",
    formal: 'I enjoy listening to music.',
  },
  'Buổi sáng mình thường uống cà phê.': {
    simple: 'I usually drink coffee in the morning.',
    advanced: 'I tend to grab a coffee in the morning.',
    formal: 'I generally have coffee in the morning.',
  },
  'Cuối tuần mình gặp bạn bè và nấu ăn cùng nhau.': {
    simple: 'At the weekend I meet my friends and we cook.',
    advanced: 'I get together with friends at the weekend to cook.',
    formal: 'At weekends, I see friends and we prepare a meal together.',
  },
  'Mình muốn học tiếng Anh để đi du lịch và làm việc ở nước ngoài.': {
    simple: 'I want to learn English to travel and work abroad.',
    advanced: "I'm keen to learn English so I can travel and work abroad.",
    formal: 'I would like to learn English in order to travel and work abroad.',
  },
};
