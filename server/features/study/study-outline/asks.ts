import type { RatingMarqueeData } from '../../../../src/features/feedback/ratings/marquee/records';
import type { LessonLearnSummary } from '../../../../src/features/study/study-outline/records';
import type { Asker } from '../../../core/media';
import { doneLessons } from '../../../core/progress';
import { mediaFor } from '../../../course/media-for';

declare module '../../../core/learner' {
  interface Learner {
    /** How many of the questions in `ASKS` the learner has been asked. */
    lessonAsks?: number;
  }
}

type Ask = Pick<LessonLearnSummary, 'popup' | 'survey_screen'>;

/** Learners are asked only after more lessons than this, because they can't have an opinion before. */
const LESSONS_BEFORE_ASKING = 2;

const OTHERS_SAY: RatingMarqueeData = {
  title: 'Mọi người nói gì về The\u00a0Lumora?',
  subtitle: 'Còn bạn thì sao?',
  button_left: 'Để sau',
  button_right: 'Đánh giá',
  user_rating: [
    ['Dám nói rồi!', 'Nói với Quibo mỗi ngày, giờ mình hết ngại.'],
    ['Bài ngắn, dễ theo', 'Mười phút trên xe buýt là xong một bài.'],
    ['Sửa phát âm rất kỹ', 'Mình mới biết trước giờ đọc sai âm th.'],
    ['Vui như chơi', 'Cả nhà cùng thi xem ai nhiều điểm hơn.'],
    ['Đi làm dùng được ngay', 'Mình vừa tự gọi điện cho khách nước ngoài.'],
  ].map(([title, subtitle], place) => ({ title, subtitle, rating: place === 1 ? 4 : 5 })),
};

const ASKS: ((asker: Asker) => Ask)[] = [
  () => ({ popup: { type: 'ONBOARD_OPTIMIZATION_RATTING_APP', data: OTHERS_SAY } }),
  (asker) => ({
    survey_screen: {
      survey_url: mediaFor(asker).survey(),
      description: 'Một câu hỏi nhỏ thôi, để các bài học sau hợp với bạn hơn.',
    },
  }),
  () => ({ popup: { type: 'RATE_APP' } }),
];

/**
 * The next question to ask a learner, for the summary of a lesson. Each summary asks at most one, and no
 * question is asked twice.
 */
export function nextAsk(asker: Asker): Ask {
  const { learner } = asker;
  const place = learner.lessonAsks ?? 0;
  const ask = ASKS[place];
  if (!ask || doneLessons(learner).size <= LESSONS_BEFORE_ASKING) return {};
  learner.lessonAsks = place + 1;
  return ask(asker);
}
