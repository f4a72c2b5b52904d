import type {
  ChatGuideAction,
  ChatGuideLesson,
  ChatGuideMessage,
  ConversationType,
} from '../../../../src/features/roads/chat-guide/messages';

/** The facts about the learner that appear in the chat. */
export interface ChatFacts {
  pictureOf: (name: string) => string;
  lesson: { id: number; rows: ChatGuideLesson[] };
  /** The time that the learner has just picked, such as "07:05". */
  time?: string;
}

interface Turn {
  says: ChatGuideMessage[];
  answers: ChatGuideAction[];
}

const say = (text: string): ChatGuideMessage => ({ type: 'TEXT', data: { text } });
const show = (image: string): ChatGuideMessage => ({ type: 'IMAGE', data: { image } });

/** Offers several answers. The key of each is the `message_id` of the turn that it leads to. */
const choose = (options: Record<string, string>): ChatGuideAction[] =>
  Object.entries(options).map(([message_id, text]) => ({
    type: 'MULTIPLE_CHOICE',
    message_id,
    data: { text },
  }));

const leave = (button_text: string): ChatGuideAction[] => [
  { type: 'EXIT_FLOW', data: { button_text } },
];

const TOPICS = choose({
  lesson: 'Mình nên học gì tiếp theo?',
  reminder: 'Mình hay quên học quá',
  scores: 'Điểm nói được chấm thế nào?',
  feedback: 'Mình muốn góp ý',
});

export const openings: Record<ConversationType, (facts: ChatFacts) => Turn> = {
  SUPPORT: ({ pictureOf }) => ({
    says: [
      say('Chào bạn, mình là Quibo!'),
      show(pictureOf('quibo-waving')),
      say('Bạn cần mình giúp chuyện gì nào?'),
    ],
    answers: TOPICS,
  }),
  ONBOARDING_DROP: ({ pictureOf }) => ({
    says: [
      say('Chào bạn, mình là Quibo!'),
      show(pictureOf('quibo-thinking')),
      say('Hình như bạn đang dừng lại giữa chừng. Bạn vướng ở đâu, kể mình nghe nhé?'),
    ],
    answers: choose({
      lesson: 'Mình chưa biết bắt đầu từ đâu',
      reminder: 'Lúc này mình đang bận',
      feedback: 'Mình có điều muốn nói',
    }),
  }),
};

/** Every further turn, by the `message_id` of the answer that leads to it. */
export const turns: Record<string, (facts: ChatFacts) => Turn> = {
  lesson: ({ lesson }) => ({
    says: [
      say('Để mình xem lộ trình của bạn nhé.'),
      {
        type: 'LESSON_REDIRECT',
        data: { text: 'Đây rồi! Bài này vừa sức bạn lúc này:', lessons: lesson.rows },
      },
    ],
    answers: [
      {
        type: 'END_FLOW',
        data: {
          buttons: [
            { text: 'Để sau', direct_type: 'EXIT' },
            { text: 'Học ngay', direct_type: 'COMMUNICATE_LESSON_LEARN', lesson_id: lesson.id },
          ],
        },
      },
    ],
  }),

  reminder: () => ({
    says: [
      say('Ai cũng có lúc quên mà! Chỉ 10 phút mỗi ngày thôi là bạn đã tiến bộ rồi.'),
      say('Bạn chọn một giờ hay rảnh, mình sẽ nhắc nhé.'),
    ],
    answers: [
      { type: 'SCHEDULE', message_id: 'reminded', data: { text: 'Bạn muốn học lúc mấy giờ?' } },
    ],
  }),
  reminded: ({ time }) => ({
    says: [
      say(`Mình nhớ rồi: ${time} mỗi ngày!`),
      say('Hay là mình học luôn bài đầu tiên của hôm nay nhỉ?'),
    ],
    answers: choose({ lesson: 'Ừ, học luôn thôi!', goodbye: 'Để đến giờ hẹn nhé' }),
  }),

  scores: () => ({
    says: [
      say('Mỗi lần bạn nói, mình nghe ba điều: nói đúng câu, phát âm rõ và phản xạ nhanh.'),
      {
        type: 'SCORE',
        data: {
          text: 'Ví dụ, đây là điểm của một câu nói rất tốt:',
          score_details: [
            { title: 'Độ đúng', type: 'ACCURACY', value: 100, unit: '%' },
            { title: 'Phát âm', type: 'PRONOUNCE', value: 86 },
            { title: 'Phản xạ', type: 'RESPONSE', value: 2, unit: 's' },
          ],
        },
      },
      say('Phát âm từ 75 điểm và trả lời trong 3 giây là người nghe hiểu bạn ngay.'),
    ],
    answers: choose({ lesson: 'Mình muốn luyện thử', more: 'Mình còn câu hỏi khác' }),
  }),
  more: () => ({ says: [say('Bạn cứ hỏi nhé!')], answers: TOPICS }),

  feedback: () => ({
    says: [say('Mình nghe đây! Bạn kể càng rõ thì chúng mình càng dễ giúp bạn.')],
    answers: [{ type: 'TYPING', message_id: 'noted' }],
  }),
  noted: () => ({
    says: [
      say('Cảm ơn bạn nhiều! Mình đã ghi lại góp ý này.'),
      say('Có gì cần, bạn lại nhắn mình nhé.'),
    ],
    answers: leave('Về lộ trình học'),
  }),

  goodbye: () => ({
    says: [say('Hẹn gặp lại bạn nhé!')],
    answers: leave('Về lộ trình học'),
  }),
};
