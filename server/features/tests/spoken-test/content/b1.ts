/*
 * Holds the questions of the B1 speaking test in two parts of three: the first follows a journey
 * from the airport to the hotel, the second is about work. Questions about a length of time offer
 * two choices, which keeps the possible answers few enough to list. Both choices are accepted,
 * since the examiner asks for an opinion or a made-up fact and neither is wrong.
 */
import type { TestPart } from './types';

export const b1Parts: TestPart[] = [
  [
    {
      ask: 'Hello, and welcome to the airport! You want to sit by the window. What do you say to me?',
      answers: [
        "I'd like a window seat.",
        'Can I have a window seat?',
        'Could I have a window seat?',
        'A window seat, please.',
      ],
      mistake: {
        said: 'I want sit near the window.',
        fixed: "I'd like a window seat.",
        why: 'Sau “want” phải có “to”. Chỗ cạnh cửa sổ gọi gọn là “a window seat”.',
      },
    },
    {
      ask: 'Welcome to London! How long are you staying: five days or ten days?',
      answers: [
        "I'm staying for ten days.",
        "I'm staying for five days.",
        'Ten days.',
        'Five days.',
      ],
      mistake: {
        said: 'I will stay here in ten days.',
        fixed: "I'm staying for ten days.",
        why: '“Trong bao lâu” là “for”. “In ten days” là mười ngày nữa.',
      },
    },
    {
      ask: "Your hotel room is very hot, because the air conditioner doesn't work. Tell me about it.",
      answers: [
        "The air conditioner doesn't work.",
        "The air conditioner isn't working.",
        'The air conditioner is broken.',
      ],
      mistake: {
        said: 'The air conditioner is not run.',
        fixed: "The air conditioner doesn't work.",
        why: 'Phủ định của động từ thường cần “doesn’t”. Máy bị hỏng thì nói “doesn’t work”.',
      },
    },
  ],
  [
    {
      ask: 'Now this is a job interview. How long have you worked in sales: two years or five years?',
      answers: [
        "I've worked in sales for two years.",
        "I've worked in sales for five years.",
        'For two years.',
        'For five years.',
      ],
      mistake: {
        said: 'I work in sales since two years.',
        fixed: "I've worked in sales for two years.",
        why: 'Việc kéo dài đến nay dùng “I’ve worked”, và một khoảng thời gian đi với “for”.',
      },
    },
    {
      ask: "You are at work, and I'm calling Mr Hill. He is out. Ask me if you can take a message.",
      answers: [
        'Can I take a message?',
        'Could I take a message?',
        'Would you like to leave a message?',
      ],
      mistake: {
        said: 'You want to send message for him?',
        fixed: 'Would you like to leave a message?',
        why: 'Để lại lời nhắn là “leave a message”. “Would you like” lịch sự hơn “You want”.',
      },
    },
    {
      ask: "The last question! I'm your boss, and you don't want to work this Friday. Ask me for the day off.",
      answers: [
        'Could I take Friday off?',
        'Can I take Friday off?',
        'Can I have Friday off?',
        'Could I have the day off?',
      ],
      mistake: {
        said: 'I want to rest on Friday.',
        fixed: 'Could I take Friday off?',
        why: 'Xin nghỉ làm là “take a day off”. “Rest” chỉ là nghỉ cho đỡ mệt.',
      },
    },
  ],
];
