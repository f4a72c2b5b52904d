/*
 * Runs the reducer of the listening tab through scripted lists of steps, then checks which window
 * covers the subtitles, which answer is kept and which event is due. No timers run: a "wait" takes
 * the event that the state itself has scheduled, so the cases test the schedule as well as the
 * transitions. Each case starts from a fresh state, and the longer lists build on the shorter
 * ones.
 */
import { comprehension, startComprehension, type ComprehensionEvent } from './comprehension';

type Step = ComprehensionEvent['type'] | 'right' | 'wrong' | 'wait';

/** Sends the events in order, and returns the state after them. "wait" sends the event that is due next. */
const after = (...steps: Step[]) =>
  steps.reduce((state, step) => {
    // With nothing due, a wait changes nothing. The case of the unanswered question after the film
    // relies on this: its countdown is already at 0, so no event is waiting.
    if (step === 'wait') return state.due ? comprehension(state, state.due.event) : state;
    if (step === 'right' || step === 'wrong') {
      return comprehension(state, { type: 'answer', isRight: step === 'right' });
    }
    return comprehension(state, { type: step } as ComprehensionEvent);
  }, startComprehension());

/**
 * One wait for each second of the countdown in `comprehension.ts`: the count goes from 5 to 0, and
 * the fifth wait hides the question.
 */
const COUNTDOWN: Step[] = ['wait', 'wait', 'wait', 'wait', 'wait'];
const SEEN: Step[] = [...COUNTDOWN, 'play', 'end'];
/**
 * The answer only schedules `judge`. The wait after it sends that event, which brings up the
 * result.
 */
const JUDGED: Step[] = [...SEEN, 'wrong', 'wait'];

it.each<[string, Step[], string | undefined]>([
  ['the question at first', [], 'question'],
  ['the question until the countdown is over', ['wait', 'wait', 'wait', 'wait'], 'question'],
  ['the film alone after five seconds', COUNTDOWN, undefined],
  ['the question if the film starts during the countdown', ['play', 'wait'], 'question'],
  ['the film alone when it is started a second time', ['play', 'play'], undefined],
  ['the question again after the film, until it is answered', [...SEEN, 'wait'], 'question'],
  ['the film alone when it is played again', [...SEEN, 'play'], undefined],
  ['the question for a moment after the answer', [...SEEN, 'wrong'], 'question'],
  ['the result a moment after the answer', JUDGED, 'result'],
  [
    'the film alone if it plays again after the answer',
    [...SEEN, 'wrong', 'play', 'wait'],
    undefined,
  ],
  ['the result whenever the film ends again', [...JUDGED, 'play', 'end'], 'result'],
  ['the film alone after a request for all subtitles', [...JUDGED, 'unlock', 'play'], undefined],
  ['the result after the film with all subtitles', [...JUDGED, 'unlock', 'play', 'end'], 'result'],
])('shows %s', (_, steps, window) => {
  expect(after(...steps).window).toBe(window);
});

it('accepts only the first answer, and none before the film has ended', () => {
  expect(after('right').isRight).toBeUndefined();
  expect(after(...SEEN, 'wrong', 'right').isRight).toBe(false);
});

it('resumes the countdown when the question comes back', () => {
  // Two waits take the countdown from 5 to 3. The first play only marks the film as begun, the
  // second hides the question and drops the due count, and the end brings both back at 3.
  const back = after('wait', 'wait', 'play', 'play', 'end');
  expect(back).toMatchObject({ window: 'question', canAnswer: true, countdown: 3 });
  expect(back.due).toMatchObject({ event: { type: 'count' }, after: 1000 });
});

it('notes when the learner has also watched the film with Vietnamese subtitles', () => {
  expect(after(...JUDGED).isOver).toBe(false);
  expect(after(...JUDGED, 'unlock', 'play', 'end').isOver).toBe(true);
});
