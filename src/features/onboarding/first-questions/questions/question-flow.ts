import { ONBOARD_TYPE } from '#/constants/onboarding-codes';
import type { DueEvent } from '#/hooks/due-event';

import type { OnboardingAnswerItem, OnboardingChoice, OnboardingQuestion } from '../records';

const NO_ANSWERS = { name: '', age: '', importance: '', motivation: '', source: '', level: '' };
export type Answers = typeof NO_ANSWERS;

/** The field of `Answers` for each type of question. Items of other types store no answer. */
const FIELD_OF = new Map<unknown, keyof Answers>([
  [ONBOARD_TYPE.TYPE_USERNAME, 'name'],
  [ONBOARD_TYPE.TYPE_AGE, 'age'],
  [ONBOARD_TYPE.TYPE_IMPORTANCE, 'importance'],
  [ONBOARD_TYPE.TYPE_MOTIVATION, 'motivation'],
  [ONBOARD_TYPE.TYPE_SOURCE, 'source'],
  [ONBOARD_TYPE.TYPE_LEVEL, 'level'],
]);

export interface Flow {
  /** Absent while the list is loading. Empty if it couldn't be loaded. */
  questions?: readonly OnboardingQuestion[];
  position: number;
  /**
   * Each question starts with a pause. Then its text appears word by word, and then the widget for the
   * answer. "late" means that the questions are still loading when the text should start.
   */
  phase: 'pause' | 'late' | 'text' | 'widget';
  /** The current step on the progress bar, counted from 1. */
  step: number;
  answers: Answers;
  due?: DueEvent<FlowEvent>;
}

export type FlowEvent =
  | { type: 'load'; questions: readonly OnboardingQuestion[] }
  | { type: 'speak' | 'finishText' }
  /** Stores a new answer to the current question. */
  | { type: 'keep'; value: string }
  /**
   * Moves on from the question at position `from`, in `after` milliseconds. Ignored if another question is
   * current by then.
   */
  | { type: 'goOn'; from: number; after?: number };

/** The pauses before Quibo speaks, in milliseconds: before the first item, and before each later one. */
const BREATH = { first: 1000, next: 500 };
/** How long an item that asks nothing stays on screen after its text, in milliseconds. */
const PASSES_AFTER = 500;
/** How long a chosen answer stays on screen, in milliseconds. */
export const SEEN_FOR = 400;

const speakAfter = (after: number): DueEvent<FlowEvent> => ({ event: { type: 'speak' }, after });

export const OPENING: Flow = {
  position: 0,
  phase: 'pause',
  step: 1,
  answers: NO_ANSWERS,
  due: speakAfter(BREATH.first),
};

export const currentQuestion = ({ questions, position }: Flow): OnboardingQuestion | undefined =>
  questions?.[position];

/** Whether there is nothing to show: no questions could be loaded, or none is left. */
export const isStranded = (flow: Flow) => !!flow.questions && !currentQuestion(flow);

export const isStart = (question?: OnboardingQuestion) =>
  question?.type === ONBOARD_TYPE.TYPE_START;

const isTopicChoice = (question?: OnboardingQuestion) =>
  question?.type === ONBOARD_TYPE.TYPE_PERSONALIZED_TOPIC;

function passesByItself(flow: Flow) {
  const question = currentQuestion(flow);
  if (isStart(question)) return flow.position === 0;
  return !FIELD_OF.has(question?.type) && !isTopicChoice(question);
}

/**
 * The number of steps on the progress bar. The last item doesn't count. It is the choice of topics, which
 * `useQuestions` adds to the list and which learners don't normally reach.
 */
export const countSteps = (questions: readonly OnboardingQuestion[] = []) =>
  Math.max(questions.filter((question) => question.type && !isStart(question)).length - 1, 1);

export function walk(flow: Flow, event: FlowEvent): Flow {
  const { position, phase, questions } = flow;
  switch (event.type) {
    case 'load':
      return { ...flow, questions: event.questions, phase: phase === 'late' ? 'text' : phase };
    case 'speak':
      return { ...flow, phase: questions ? 'text' : 'late', due: undefined };
    case 'finishText': {
      if (phase !== 'text') return flow;
      const asked: Flow = { ...flow, phase: 'widget' };
      const goOn = { type: 'goOn', from: position, after: PASSES_AFTER } as const;
      return passesByItself(flow) ? walk(asked, goOn) : asked;
    }
    case 'keep': {
      const field = FIELD_OF.get(currentQuestion(flow)?.type);
      return field ? { ...flow, answers: { ...flow.answers, [field]: event.value } } : flow;
    }
    case 'goOn': {
      const { from, after } = event;
      if (from !== position) return flow;
      if (after) return { ...flow, due: { event: { type: 'goOn', from }, after } };
      const question = currentQuestion(flow);
      const isCounted = !!question?.type && !isStart(question);
      return {
        ...flow,
        position: position + 1,
        phase: 'pause',
        step: isCounted ? Math.min(flow.step + 1, countSteps(questions)) : flow.step,
        due: speakAfter(BREATH.next),
      };
    }
  }
}

/**
 * Whether this is the last question whose answer is stored. The next one is answered aloud, on another
 * screen.
 */
export const isLastQuestion = ({ questions = [], position }: Flow) =>
  !questions.slice(position + 1).some((question) => FIELD_OF.has(question.type));

/** The answers that are offered to an age group. */
export const offeredTo = (age: string, answers: readonly OnboardingChoice[] = []) =>
  answers.filter(({ display_object }) => display_object?.includes(age));

export const toPost = (answers: Answers): OnboardingAnswerItem[] => [
  { type: ONBOARD_TYPE.TYPE_USERNAME, answer: answers.name },
  { type: ONBOARD_TYPE.TYPE_AGE, answer: answers.age },
  { type: ONBOARD_TYPE.TYPE_IMPORTANCE, answer: answers.importance },
  { type: ONBOARD_TYPE.TYPE_MOTIVATION, answer: answers.motivation },
];
