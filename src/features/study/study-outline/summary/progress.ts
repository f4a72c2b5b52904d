import type { TopicSummary } from '../records';

export interface TopicProgress {
  done: number;
  total: number;
  /** The number of lessons left before the situation. */
  remaining: number;
  percent: number;
}

/** How far the learner has come towards the topic's situation. */
export function progressOf(summary: TopicSummary): TopicProgress {
  const total = summary.total_lesson_number ?? 0;
  const done = Math.min(summary.done_lesson_number ?? 0, total);
  const remaining = total - done;
  return { done, total, remaining, percent: remaining ? (done / total) * 100 : 100 };
}
