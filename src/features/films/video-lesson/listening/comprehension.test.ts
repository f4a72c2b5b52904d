import { comprehension, startComprehension, type ComprehensionEvent } from './comprehension';

type Step = ComprehensionEvent['type'] | 'right' | 'wrong' | 'wait';

/** Plays steps one after the other; "wait" lets the time come for what is due. */
const after = (...steps: Step[]) =>
  steps.reduce((state, step) => {
    if (step === 'wait') return state.due ? comprehension(state, state.due.event) : state;
    if (step === 'right' || step === 'wrong') {
      return comprehension(state, { type: 'answer', isRight: step === 'right' });
    }
    return comprehension(state, { type: step } as ComprehensionEvent);
  }, startComprehension());

const COUNTDOWN: Step[] = ['wait', 'wait', 'wait', 'wait', 'wait'];
const SEEN: Step[] = [...COUNTDOWN, 'play', 'end'];
const JUDGED: Step[] = [...SEEN, 'wrong', 'wait'];

it.each<[string, Step[], string | undefined]>([
  ['the question, without its answers', [], 'question'],
  ['the question until the countdown is over', ['wait', 'wait', 'wait', 'wait'], 'question'],
  ['the film alone after five seconds', COUNTDOWN, undefined],
  ['the question still, when the film begins before', ['play', 'wait'], 'question'],
  ['the film alone, when it begins a second time', ['play', 'play'], undefined],
  ['the question again after the film, for as long as it takes', [...SEEN, 'wait'], 'question'],
  ['the film, when it is played once more', [...SEEN, 'play'], undefined],
  ['the answer’s colour for a moment', [...SEEN, 'wrong'], 'question'],
  ['then what it was worth', JUDGED, 'result'],
  ['nothing over a film that plays by then', [...SEEN, 'wrong', 'play', 'wait'], undefined],
  ['the result after every further end', [...JUDGED, 'play', 'end'], 'result'],
  ['the film with all its subtitles', [...JUDGED, 'unlock', 'play'], undefined],
  ['the result after them', [...JUDGED, 'unlock', 'play', 'end'], 'result'],
])('shows %s', (_, steps, window) => {
  expect(after(...steps).window).toBe(window);
});

it('takes the first answer, and none before the film has been seen', () => {
  expect(after('right').isRight).toBeUndefined();
  expect(after(...SEEN, 'wrong', 'right').isRight).toBe(false);
});

it('counts on from where it stood when the question comes back', () => {
  const back = after('wait', 'wait', 'play', 'play', 'end');
  expect(back).toMatchObject({ window: 'question', canAnswer: true, countdown: 3 });
  expect(back.due).toMatchObject({ event: { type: 'count' }, after: 1000 });
});

it('is over once the film has been seen with its subtitles', () => {
  expect(after(...JUDGED).isOver).toBe(false);
  expect(after(...JUDGED, 'unlock', 'play', 'end').isOver).toBe(true);
});
