import type { InteractiveVideo, SoundAnswer } from '#/features/sounds/pronunciation/newer-course';
import type { DueEvent } from '#/hooks/due-event';

/** Milliseconds for the learner to take in which answer was right. */
const ANSWER_STAY = 3000;

export interface Watching {
  /** Of the question that comes next or is being asked. */
  index: number;
  isAsking: boolean;
  /** The video has nothing more to show: what is left is asked in a row. */
  isAtEnd?: boolean;
  answer?: SoundAnswer;
  /** The time can be chosen freely from now on. */
  isOpen: boolean;
  due?: DueEvent<WatchEvent>;
}

export type WatchEvent =
  /** A position in milliseconds. */
  | { type: 'progress'; position: number }
  /** The video has ended, or can't be played. */
  | { type: 'end' }
  | { type: 'pick'; answer: SoundAnswer }
  | { type: 'go on' };

/** Without answers nobody could get past a question. */
export const questionsOf = ({ questions = [] }: InteractiveVideo) =>
  questions.filter(({ answers }) => answers?.length);

type Questions = ReturnType<typeof questionsOf>;

export const startWatching = (questions: Questions): Watching => ({
  index: 0,
  isAsking: false,
  isOpen: questions.length === 0,
});

/** Each question is asked once, in the order of the list; one beyond the end, at the end. */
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
