/*
 * Lists a test that has no grammar section. Sections are optional, so the finished test simply
 * lacks that key, and the numbering goes straight from the last vocabulary question to the first
 * listening one: 103, counted from 301, is not used, but 303 is followed by 304.
 */
import type { TestContent } from '../recipes';

export const stage3: TestContent = (ask, passageNamed) => ({
  vocabulary: [
    ask.meaning('cheap', 'near', 'free', 'happy'),
    ask.letters('ticket'),
    ask.wordOrder('travel'),
  ],
  listening: [
    ask.sentence(
      'Turn left at the corner.',
      'Bạn phải đi hướng nào?',
      'Rẽ trái',
      'Rẽ phải',
      'Đi thẳng',
    ),
    ask.closely(
      passageNamed('At the hotel'),
      'Anh ấy cần phòng _khi nào_?',
      'Tối nay',
      'Tối mai',
      'Cuối tuần',
    ),
    ask.shortly(
      passageNamed('At the hotel'),
      'Bữa sáng từ mấy giờ?',
      '7 giờ',
      '6 giờ',
      '10 giờ',
      '3 giờ',
    ),
  ],
  speaking: [
    ask.say('remember'),
    ask.stress('yesterday', 'YES-ter-day', 'yes-TER-day', 'yes-ter-DAY'),
  ],
  make_sentence: [
    ask.sentenceFor(
      'Mình muốn mua một tấm vé.',
      'I want to buy a ticket.',
      'I want to buy this hat.',
      'Where is my ticket?',
    ),
    ask.arrange('Where is'),
  ],
});
