import type { InteractiveVideo, SoundAnswer } from '#/features/sounds/pronunciation/newer-course';
import type { DueEvent } from '#/hooks/due-event';

/**
 * How long an answered question stays visible, so that the learner sees the right answer, in milliseconds.
 */
const ANSWER_STAY = 3000;

export interface Watching {
  /** The index of the next question, or of the one that is being asked. */
  index: number;
  isAsking: boolean;
  /** Whether the video has ended. The remaining questions are then asked one after another. */
  isAtEnd?: boolean;
  answer?: SoundAnswer;
  /** Whether the learner can seek freely, because no question is left. */
  isOpen: boolean;
  due?: DueEvent<WatchEvent>;
}

export type WatchEvent =
  /** The video has reached this position, in milliseconds. */
  | { type: 'progress'; position: number }
  | { type: 'end' }
  | { type: 'pick'; answer: SoundAnswer }
  | { type: 'go on' };

/** The questions of a video. Questions without answers are left out, because nobody could get past them. */
export const questionsOf = ({ questions = [] }: InteractiveVideo) =>
  questions.filter(({ answers }) => answers?.length);

type Questions = ReturnType<typeof questionsOf>;

export const startWatching = (questions: Questions): Watching => ({
  index: 0,
  isAsking: false,
  isOpen: questions.length === 0,
});

/**
 * The reducer of a video with questions. Each question is asked once, in the order of the list. Questions
 * that are timed after the end of the video are asked at its end.
 */
export function watch(now: Watching, event: WatchEvent, questions: Questions): Watching {
  const next = now.isOpen ? undefined : questions[now.index];
  switch (event.type) {
    case 'progress':
      return next && !now.isAsking && event.position >= (next.timestamp ?? 0)
        ? { ...now, isAsking: true }
        : now;
    case 'end':
      return next ? { ...now, isAsking: true, isAtEnd: true } : now;
    case 'pick':
      if (!now.isAsking || now.answer) return now;
      return {
        ...now,
        answer: event.answer,
        isOpen: now.index + 1 === questions.length,
        due: { event: { type: 'go on' }, after: ANSWER_STAY },
      };
    case 'go on': {
      const { isOpen, isAtEnd = false } = now;
      return { index: now.index + 1, isAsking: isAtEnd && !isOpen, isAtEnd, isOpen };
    }
  }
}
