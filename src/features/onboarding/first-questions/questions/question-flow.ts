import { ONBOARD_TYPE } from '#/constants/onboarding-codes';
import type { DueEvent } from '#/hooks/due-event';

import type { OnboardingAnswerItem, OnboardingChoice, OnboardingQuestion } from '../records';

const NO_ANSWERS = { name: '', age: '', importance: '', motivation: '', source: '', level: '' };
export type Answers = typeof NO_ANSWERS;

/** Where the answer to a question is kept. Questions of other types have none. */
const FIELD_OF = new Map<unknown, keyof Answers>([
  [ONBOARD_TYPE.TYPE_USERNAME, 'name'],
  [ONBOARD_TYPE.TYPE_AGE, 'age'],
  [ONBOARD_TYPE.TYPE_IMPORTANCE, 'importance'],
  [ONBOARD_TYPE.TYPE_MOTIVATION, 'motivation'],
  [ONBOARD_TYPE.TYPE_SOURCE, 'source'],
  [ONBOARD_TYPE.TYPE_LEVEL, 'level'],
]);

export interface Flow {
  /** Absent until they have come. A list that couldn't be had is an empty one. */
  questions?: readonly OnboardingQuestion[];
  position: number;
  /** A pause, then the text word by word, then the widget. "late" waits for the list. */
  phase: 'pause' | 'late' | 'text' | 'widget';
  /** As the bar counts. */
  step: number;
  answers: Answers;
  due?: DueEvent<FlowEvent>;
}

export type FlowEvent =
  | { type: 'load'; questions: readonly OnboardingQuestion[] }
  | { type: 'speak' | 'finishText' }
  /** Another value for the current question. */
  | { type: 'keep'; value: string }
  /** To the next question, after so many milliseconds. A second one `from` the same question is ignored. */
  | { type: 'goOn'; from: number; after?: number };

/** Quibo takes a breath before he greets, and a shorter one between two questions. */
const BREATH = { first: 1000, next: 500 };
/** What asks nothing stands so long after its text. */
const PASSES_AFTER = 500;
/** So long an answer is seen before it goes. */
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

/** Without any question, or past the last one. */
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

/** The length of the bar. The last item of the server's list is never shown, and so doesn't count. */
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

/** The last question of the list. The one that is answered aloud comes right after it. */
export const isLastQuestion = ({ questions = [], position }: Flow) =>
  !questions.slice(position + 1).some((question) => FIELD_OF.has(question.type));

/** What a list of motives offers to an age group. */
export const offeredTo = (age: string, answers: readonly OnboardingChoice[] = []) =>
  answers.filter(({ display_object }) => display_object?.includes(age));

export const toPost = (answers: Answers): OnboardingAnswerItem[] => [
  { type: ONBOARD_TYPE.TYPE_USERNAME, answer: answers.name },
  { type: ONBOARD_TYPE.TYPE_AGE, answer: answers.age },
  { type: ONBOARD_TYPE.TYPE_IMPORTANCE, answer: answers.importance },
  { type: ONBOARD_TYPE.TYPE_MOTIVATION, answer: answers.motivation },
];
