import type {
  CumulativeRetention,
  DailySummary,
  SpeakCount,
  WeeklyLearnTimeProgress,
} from '../../../../src/features/account/accounts/store/statistic';
import type { Call } from '../../../core/call';
import { daysAgo, today, weekDay, weekDays } from '../../../core/days';
import type { Learner } from '../../../core/learner';
import { pictureAddress } from '../../../core/media';
import { spokenOn } from '../../../speech/spoken';
import { changeSince, scoreOf } from '../profile-tab/sounds';

export const WEEK_DAYS = ['T2', 'T3', 'T4', 'T5', 'T6', 'T7', 'CN'];
const DAY_NAMES = ['Thứ Hai', 'Thứ Ba', 'Thứ Tư', 'Thứ Năm', 'Thứ Sáu', 'Thứ Bảy', 'Chủ nhật'];

/**
 * The daily goal, in minutes. It must stay 10, because the scale of the app's progress bar always ends
 * there.
 */
export const TARGET = 10;

export const minutesOn = ({ secondsByDay = {} }: Learner, day: string) =>
  Math.floor((secondsByDay[day] ?? 0) / 60);

/** Writes a date such as "2026-03-04" as people say it: "Thứ Tư, 4/3". */
export function dateInWords(date: string) {
  const [, month, day] = date.split('-').map(Number);
  return `${DAY_NAMES[weekDay(new Date(`${date}T12:00`))]}, ${day}/${month}`;
}

/** How often the learner has spoken on a day. Not every record button reports its presses. */
export function timesSpoken(learner: Learner, day = today()) {
  const { presses, takes } = spokenOn(learner, day);
  return Math.max(presses, takes.count);
}

export const header = (learner: Learner) => ({
  title: timesSpoken(learner) ? 'Hôm nay bạn đã mở lời!' : 'Hôm nay mình nói gì nhỉ?',
  date: dateInWords(today()),
});

export function dailySummary(call: Call): {
  [Key in keyof DailySummary]: DailySummary[Key] | null;
} {
  const times = timesSpoken(call.learner);
  const now = spokenOn(call.learner, today());
  const before = spokenOn(call.learner, daysAgo(1));
  const [score, lastScore] = [scoreOf(now), scoreOf(before)];
  return {
    sub_title_day_summary: times
      ? `Hôm nay bạn đã luyện nói ${times} lượt`
      : 'Hôm nay bạn chưa luyện nói',
    pronunciation_point: { text: 'Phát âm', score, ...(score && changeSince(score, lastScore)) },
    word_in_sentence: {
      text: 'Từ nói trong câu',
      word_count: now.words,
      ...(now.words && changeSince(now.words, before.words)),
    },
    sentence:
      now.best || before.best
        ? {
            yesterday_sentence_text: before.best?.text,
            yesterday_sentence_audio: pictureAddress(call, before.best?.audio),
            today_sentence_text: now.best?.text,
            today_sentence_audio: pictureAddress(call, now.best?.audio),
          }
        : null,
  };
}

export function weeklyProgress(learner: Learner): WeeklyLearnTimeProgress {
  const minutes = minutesOn(learner, today());
  const left = TARGET - minutes;
  const days = weekDays();
  return {
    target_title: `Mục tiêu: ${TARGET} phút mỗi ngày`,
    target_subtitle:
      left > 0 ? `Còn ${left} phút nữa là đạt mục tiêu` : 'Bạn đã đạt mục tiêu hôm nay!',
    current_cumulative_learn_time: minutes,
    previous_cumulative_learn_time: 0,
    daily_learn_time_target: TARGET,
    progress: WEEK_DAYS.map((week_day, index) => ({
      week_day,
      is_completed: minutesOn(learner, days[index] ?? '') >= TARGET,
    })),
  };
}

export const speakCount = (learner: Learner, day = today()): SpeakCount => ({
  description: `${day === today() ? 'Hôm nay' : 'Hôm đó'} bạn đã <b>mở miệng nói</b>`,
  quantity: `<b>${timesSpoken(learner, day)}</b>`,
  unit: 'lần',
});

/**
 * The profile's gauges for hours and days of learning fill up to these goals. When one is reached, the next
 * one begins.
 */
const HOUR_GOALS = [1, 5, 10, 25, 50, 100, 250, 500, 1000];
const DAY_GOALS = [7, 14, 30, 60, 100, 200, 365, 1000];

/** How much of the next goal is reached, in percent. */
const shareOfGoal = (reached: number, goals: number[]) =>
  Math.round((reached / (goals.find((goal) => goal > reached) ?? reached)) * 100);

export function learnedSoFar({ secondsByDay = {} }: Learner): CumulativeRetention {
  const days = Object.values(secondsByDay);
  const hours = days.reduce((sum, seconds) => sum + seconds, 0) / 3600;
  const time =
    hours < 1
      ? `<b>${Math.floor(hours * 60)}</b> phút`
      : `<b>${(Math.floor(hours * 10) / 10).toLocaleString('vi')}</b> giờ`;
  return {
    hour_retention: {
      title: 'Thời gian học',
      quantity: time,
      progress: shareOfGoal(hours, HOUR_GOALS),
    },
    day_retention: {
      title: 'Số ngày học',
      quantity: `<b>${days.length}</b> ngày`,
      progress: shareOfGoal(days.length, DAY_GOALS),
    },
  };
}
