import type { OnboardingQuestion } from '../records';
import {
  countSteps,
  currentQuestion,
  isLastQuestion,
  isStranded,
  OPENING,
  walk,
  type Flow,
  type FlowEvent,
} from './question-flow';

const list = (...types: (string | null | undefined)[]): OnboardingQuestion[] =>
  types.map((type) => (type === undefined ? {} : { type }));

const load = (flow: Flow, questions: readonly OnboardingQuestion[]) =>
  walk(flow, { type: 'load', questions });

/** Lets everything happen that needs no learner. */
function settle(flow: Flow): Flow {
  if (isStranded(flow)) return flow;
  if (flow.due) return settle(walk(flow, flow.due.event));
  return flow.phase === 'text' ? settle(walk(flow, { type: 'finishText' })) : flow;
}

const goOn = ({ position }: Flow): FlowEvent => ({ type: 'goOn', from: position });

/** Each question that waits for the learner, as the bar counts it. */
function stops(questions: OnboardingQuestion[]) {
  const seen: string[] = [];
  let flow = settle(load(OPENING, questions));
  while (!isStranded(flow)) {
    const mark = isLastQuestion(flow) ? '!' : '';
    seen.push(`${currentQuestion(flow)?.type} ${flow.step}/${countSteps(questions)}${mark}`);
    if (mark) break;
    flow = settle(walk(flow, goOn(flow)));
  }
  return seen;
}

const asked = ['USERNAME', 'AGE', 'SOURCE', 'MOTIVATION', 'LEVEL'];
const topics = 'PERSONALIZED_TOPIC';

test.each<[string, (string | null | undefined)[], string[]]>([
  [
    'a greeting first, and a typed question to be answered aloud',
    [undefined, 'START', ...asked, 'QUESTION', topics],
    ['START 1/6', 'USERNAME 1/6', 'AGE 2/6', 'SOURCE 3/6', 'MOTIVATION 4/6', 'LEVEL 5/6!'],
  ],
  [
    'START first, which passes, and an untyped question to be answered aloud',
    ['START', ...asked, undefined, topics],
    ['USERNAME 1/5', 'AGE 2/5', 'SOURCE 3/5', 'MOTIVATION 4/5', 'LEVEL 5/5!'],
  ],
  [
    'another last question, and items that only speak in between',
    [null, 'USERNAME', 'NEWS', 'LEVEL', '', 'SOURCE', undefined, topics],
    ['USERNAME 1/4', 'LEVEL 3/4', 'SOURCE 4/4!'],
  ],
])('%s', (_name, types, expected) => expect(stops(list(...types))).toEqual(expected));

it('says nothing before a late list has come, then all of it', () => {
  const late = settle(OPENING);
  expect(late).toMatchObject({ phase: 'late', position: 0 });
  expect(load(late, list('AGE'))).toMatchObject({ phase: 'text', position: 0 });
  expect(isStranded(load(late, []))).toBe(true);
});

it('moves one question where a touch and the pass come together', () => {
  let flow = load(OPENING, list('START', 'USERNAME', 'AGE'));
  flow = walk(walk(flow, { type: 'speak' }), { type: 'finishText' });
  const pass = flow.due!.event;
  const touch = goOn(flow);
  expect([touch, touch, pass].reduce(walk, flow)).toMatchObject({ position: 1, phase: 'pause' });
});

it('keeps typing from putting off the text', () => {
  const flow = load(OPENING, list('USERNAME'));
  const typed = walk(flow, { type: 'keep', value: 'Nam' });
  expect(typed.answers.name).toBe('Nam');
  expect(typed.due).toBe(flow.due);
});
