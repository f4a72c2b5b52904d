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

/** Moves the flow on until the learner has to do something. */
function settle(flow: Flow): Flow {
  if (isStranded(flow)) return flow;
  if (flow.due) return settle(walk(flow, flow.due.event));
  return flow.phase === 'text' ? settle(walk(flow, { type: 'finishText' })) : flow;
}

const goOn = ({ position }: Flow): FlowEvent => ({ type: 'goOn', from: position });

/**
 * Plays through the questions. Returns those that wait for the learner, each with its step on the progress
 * bar. The last one is marked with "!".
 */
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
    'a list whose second item is START',
    [undefined, 'START', ...asked, 'QUESTION', topics],
    ['START 1/6', 'USERNAME 1/6', 'AGE 2/6', 'SOURCE 3/6', 'MOTIVATION 4/6', 'LEVEL 5/6!'],
  ],
  [
    'a list that begins with START, which then needs no press',
    ['START', ...asked, undefined, topics],
    ['USERNAME 1/5', 'AGE 2/5', 'SOURCE 3/5', 'MOTIVATION 4/5', 'LEVEL 5/5!'],
  ],
  [
    'a list in which some items only show a text',
    [null, 'USERNAME', 'NEWS', 'LEVEL', '', 'SOURCE', undefined, topics],
    ['USERNAME 1/4', 'LEVEL 3/4', 'SOURCE 4/4!'],
  ],
])('waits only where the learner has something to do, given %s', (_name, types, expected) =>
  expect(stops(list(...types))).toEqual(expected),
);

it('waits silently for a late list of questions, then starts with its first text', () => {
  const late = settle(OPENING);
  expect(late).toMatchObject({ phase: 'late', position: 0 });
  expect(load(late, list('AGE'))).toMatchObject({ phase: 'text', position: 0 });
  expect(isStranded(load(late, []))).toBe(true);
});

it('moves on by only one question when presses and the timer coincide', () => {
  let flow = load(OPENING, list('START', 'USERNAME', 'AGE'));
  flow = walk(walk(flow, { type: 'speak' }), { type: 'finishText' });
  const pass = flow.due!.event;
  const touch = goOn(flow);
  expect([touch, touch, pass].reduce(walk, flow)).toMatchObject({ position: 1, phase: 'pause' });
});

it("does not restart the pause before the question's text when the learner types", () => {
  const flow = load(OPENING, list('USERNAME'));
  const typed = walk(flow, { type: 'keep', value: 'Nam' });
  expect(typed.answers.name).toBe('Nam');
  expect(typed.due).toBe(flow.due);
});
