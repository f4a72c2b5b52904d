import type { Call } from '../../../core/call';
import { sum } from '../../../core/sum';

/** How many days the learner has used the app, and how many minutes in total and per day. */
export function timeSpent({ learner }: Call) {
  const days = Object.values(learner.secondsByDay ?? {});
  const minutes = Math.round(sum(days) / 60);
  return { days: days.length, minutes, minutesPerDay: Math.round(minutes / (days.length || 1)) };
}
