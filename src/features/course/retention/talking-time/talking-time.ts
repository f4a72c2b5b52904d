import type { WeeklyLearnTimeProgress } from '#/features/account/accounts/store/statistic';

/** How full the day's bar is, in percent. It stays empty without a target. */
function percentOf(minutes: number, target: number) {
  if (!(target > 0)) return 0;
  return Math.min(Math.max((minutes / target) * 100, 0), 100);
}

export function readTalkingTime({
  current_cumulative_learn_time: current = 0,
  previous_cumulative_learn_time: previous = 0,
  daily_learn_time_target: target = 0,
}: WeeklyLearnTimeProgress) {
  return {
    from: percentOf(previous, target),
    to: percentOf(current, target),
    added: Math.max(0, current - previous),
  };
}

/** The place of a day in the week, from 0 for Monday to 6 for Sunday. */
export const dayIndex = (now = new Date()) => (now.getDay() + 6) % 7;
