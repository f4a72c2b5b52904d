import type { YearEndReview } from '../../../../src/features/profile/year-review/records';
import type { Learner } from '../../../core/learner';
import { sum } from '../../../core/sum';
import { memoryCounts } from '../books/books';
import { minutesOn, timesSpoken } from '../daily-profile/habits';
import { soundStatistic } from '../profile-tab/sounds';

/**
 * The learner's rank depends on how long they have learned, because the server knows too few learners to
 * compare them.
 */
const STANDINGS = [
  { minutes: 1000, top: 1, title: 'Chiến thần tiếng Anh' },
  { minutes: 300, top: 3, title: 'Bậc thầy bền bỉ' },
  { minutes: 60, top: 5, title: 'Chiến binh chăm chỉ' },
  { minutes: 0, top: 20, title: 'Nhà thám hiểm tiếng Anh' },
];

/** The learner's year in figures, from what they have really done. */
export function review(learner: Learner): YearEndReview {
  const daysSpoken = Object.keys(learner.spokenDays ?? {});
  const days = Object.keys(learner.secondsByDay ?? {});
  const minutes = sum(days.map((day) => minutesOn(learner, day)));
  const standing = STANDINGS.find((each) => minutes >= each.minutes)!;
  return {
    description: standing.title,
    top_rank: standing.top,
    review_elements: [
      {
        type: 'SPEAK',
        title: 'Bạn đã mở miệng nói',
        quantity: sum(daysSpoken.map((day) => timesSpoken(learner, day))),
        unit: 'lần',
        description: 'Mỗi lần mở miệng là một lần thêm tự tin.',
      },
      {
        type: 'WORD',
        title: 'Vốn từ của bạn có thêm',
        quantity: sum(Object.values(memoryCounts(learner, 'vocab'))),
        unit: 'từ và cụm từ',
        description: 'Từ nào cũng đáng để đem ra dùng.',
      },
      {
        type: 'PRONOUNCE_SCORE',
        title: 'Phát âm của bạn đạt',
        quantity: soundStatistic(learner).average_score,
        unit: 'điểm',
        description: 'Nói càng nhiều, phát âm càng rõ.',
      },
      {
        type: 'TIME',
        title: 'Bạn đã học suốt',
        quantity: minutes,
        unit: 'phút',
        description: `Trong ${days.length} ngày, mỗi ngày một chút.`,
      },
    ],
  };
}
