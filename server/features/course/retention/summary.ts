import type {
  DailySummary,
  SpeakSummary,
  WeeklySummary,
} from '../../../../src/features/course/retention/records';
import type { SummaryEntry } from '../../../../src/features/course/retention/store/summary';
import type { Learner } from '../../../core/learner';
import type { Asker } from '../../../core/media';
import { TARGET, weeklyProgress } from '../../profile/daily-profile/habits';
import { returnDay } from './day';
import { moods } from './moods';
import { report } from './report';
import { RETURN_GOAL } from './return-goal';

function speakSummary(learner: Learner): SpeakSummary {
  const { before, now } = returnDay(learner);
  return {
    title: now.speaks ? 'Số lần bạn mở miệng hôm nay' : 'Bài sau mình cùng nói nhé!',
    previous_state: { speak_count: before.speaks },
    current_state: { speak_count: now.speaks },
  };
}

const dailySummary = (learner: Learner): DailySummary => ({
  ...weeklyProgress(learner),
  previous_cumulative_learn_time: returnDay(learner).before.minutes,
  status: returnDay(learner).now.minutes < TARGET ? 'OPEN' : 'COMPLETED',
  description: 'Bạn đang tiến đều đặn. Thêm chút nữa nhé!',
  congratulation_title: `Trọn vẹn ${TARGET} phút!`,
  congratulation_subtitle: 'Mục tiêu hôm nay đã nằm trong tay bạn.',
});

function weeklySummary(learner: Learner): WeeklySummary {
  const week = weeklyProgress(learner);
  const days = week.progress?.filter(({ is_completed }) => is_completed).length;
  return {
    ...week,
    previous_cumulative_learn_time: returnDay(learner).before.minutes,
    target_title: 'Tuần này của bạn',
    target_subtitle: `${days} ngày đã đạt mục tiêu`,
  };
}

/** What the learner sees after the lesson that has just ended. */
export function summary(asker: Asker): SummaryEntry[] {
  const { learner } = asker;
  const { lessons, now, bottleAfter } = returnDay(learner);
  if (learner.variant !== 'B' || !lessons) return [];

  const isFirst = lessons === 1;
  const hasBottle = lessons === bottleAfter;
  const hasGoal = isFirst || hasBottle;
  const entries: [isShown: boolean, type: string, data: object][] = [
    [true, 'SPEAK_SUMMARY', speakSummary(learner)],
    [hasGoal, 'DAILY_RETENTION_SUMMARY', dailySummary(learner)],
    // Once the day's goal is reached, the view of the day turns into the view of the week.
    [hasGoal && now.minutes >= TARGET, 'WEEKLY_RETENTION_SUMMARY', weeklySummary(learner)],
    [isFirst, 'RETURN_GOAL', RETURN_GOAL],
    [lessons === 2, 'RETENTION_EMOTION', moods(asker)],
    [hasBottle, 'RETENTION_SUMMARY_BOTTLE', report(learner)],
  ];
  return entries
    .filter(([isShown]) => isShown)
    .map(([, type, data]) => ({
      type,
      data: { ...data, tracking_data: { screen: type, lesson: lessons } },
    }));
}
