/*
 * Builds the two spoken steps of the coffee review: a quick exchange with Nora, and a weak card.
 * `TURNS` supplies both the chat messages and the `expected` answers, so what the learner is asked
 * and what the server listens for keep the same order. The weak card has no data here, because the
 * app requests its sentence separately.
 */
import type {
  ReflexData,
  ReflexMessage,
  WeakCardData,
} from '../../../../../src/features/study/speaking-drills/content';
import type { Sentence } from '../../../../course/content/types';
import type { CourseMedia } from '../../../../course/media-for';
import { wordsOf } from '../../../../speech/spelling';
import type { Draft } from '../course/types';

/** What Nora the barista says, a hint in Vietnamese, and the answer that the learner should give. */
const TURNS: [asked: Sentence, tip: string, answer: string][] = [
  [
    ['Good morning! What can I get for you?', 'Chào buổi sáng! Bạn muốn dùng gì nào?'],
    'Gọi một ly latte',
    'Can I get a latte, please?',
  ],
  [
    ['Would you like any sugar in it?', 'Bạn có muốn thêm đường không?'],
    'Bạn không uống đường',
    'No sugar, please.',
  ],
  [
    ['No problem. Is that for here or to go?', 'Được thôi. Bạn uống ở đây hay mang đi?'],
    'Bạn muốn mang đi',
    'To go, please.',
  ],
];
const GOODBYE: Sentence = ['Have a lovely day!', 'Chúc bạn một ngày thật vui!'];

/**
 * Shows how long each word of the answer is without giving it away: "sugar" becomes five
 * underscores.
 */
const blanks = (answer: string) =>
  wordsOf(answer)
    .map((word) => '_'.repeat(word.length))
    .join(' ');

/**
 * Nora's lines ask for the woman's voice by name, while the learner's model answers use
 * `media.voice`.
 */
const asks = (media: CourseMedia, [content_en, content_vi]: Sentence): ReflexMessage => ({
  type: 'text',
  owner: 'lumora',
  content_en,
  content_vi,
  audio: media.line(content_en, 'woman'),
});

/**
 * The spoken part of the topic's review. The learner doesn't just repeat the topic's sentences, but uses
 * them to answer Nora quickly.
 */
export const coffeeDrills = (media: CourseMedia): Draft[] => [
  {
    type: 'REFLEX',
    data: {
      title: 'Đáp lại thật nhanh',
      messages: [
        { type: 'image', owner: 'lumora', content_en: media.picture('topic-cafe') },
        ...TURNS.flatMap(([asked, tip, true_answer]): ReflexMessage[] => [
          asks(media, asked),
          {
            type: 'text',
            owner: 'user',
            content_en: blanks(true_answer),
            audio: media.voice(true_answer),
            tip,
            true_answer,
          },
        ]),
        asks(media, GOODBYE),
      ],
      word_mapping: { latté: 'latte' },
    } satisfies ReflexData,
    expected: TURNS.map(([, , answer]) => answer),
    enough: 0.6,
  },
  { type: 'WEAK_CARD', data: {} satisfies WeakCardData },
];

/**
 * Nora's lines with their translations, without the learner's answers. The goodbye needs no answer
 * and so isn't in `TURNS`, which is why it is added separately.
 */
export const coffeeBarLines: Sentence[] = [...TURNS.map(([asked]) => asked), GOODBYE];
