/*
 * Tests the reducer without rendering or timers: `play` feeds it a list of steps and returns the
 * final state together with the delays it asked for.
 */
import { newDrill, repeatDrill, type Drill, type DrillEvent } from './drill';

/**
 * Plays a drill from its start. A number is a take with that score, and "wait" lets the due event happen.
 */
function play(phraseCount: number, steps: (DrillEvent['type'] | 'wait' | number)[]) {
  const waits: number[] = [];
  let drill: Drill = newDrill(phraseCount);
  const send = (event: DrillEvent) => {
    drill = repeatDrill(drill, event);
  };
  for (const step of steps) {
    // Sends the due event at once and only records its delay. The step fails if nothing is due.
    if (step === 'wait') {
      waits.push(drill.due!.after);
      send(drill.due!.event);
    } else if (typeof step === 'number') {
      // The same order as in a real take: the score arrives while the learner still counts as
      // speaking.
      send({ type: 'speak' });
      send({ type: 'score', total: step });
      send({ type: 'silent' });
    } else if (step === 'heard') send({ type: 'heard', hasTranslation: true });
    else send({ type: step } as DrillEvent);
  }
  // `toMatchObject` tells a missing field from one that is undefined, so both optional fields get
  // a default. The drill's own values come later and win.
  return { verdict: undefined, due: undefined, ...drill, waits };
}

/**
 * The introduction takes two events: the end of the sound, and the due event that starts the
 * phrases.
 */
const introduced = ['heard', 'wait'] as const;

it('leads through both phrases and the sentence', () => {
  // 0.5 passes the first phrase and 0.49 fails the second, so "goOn" is needed to reach the
  // sentence, which 0.8 passes. The delays are 1300 ms after the introduction, 2000 after the
  // right phrase, and 3000 each after the wrong phrase and the right sentence.
  const { stage, waits } = play(2, [...introduced, 0.5, 'wait', 0.49, 'wait', 'goOn', 0.8, 'wait']);
  expect(stage).toBe('over');
  expect(waits).toEqual([1300, 2000, 3000, 3000]);
});

it.each([
  ['goes straight to the sentence if there are no phrases', 0, ['heard'], { stage: 'sentence' }],
  [
    'accepts a phrase with a score of 0.5',
    2,
    [...introduced, 0.5],
    { verdict: 'right', mayGoOn: false },
  ],
  [
    'rejects a phrase with a score below 0.5',
    2,
    [...introduced, 0.49],
    { verdict: 'wrong', mayGoOn: false },
  ],
  [
    'offers "Tiếp tục" once a wrong verdict has been shown',
    2,
    [...introduced, 0.49, 'wait'],
    { verdict: undefined, mayGoOn: true, phrase: 0 },
  ],
  [
    'gives no verdict on a take without a result',
    2,
    [...introduced, 'speak', 'silent'],
    { isSpeaking: false, verdict: undefined },
  ],
  [
    'offers "Tiếp tục" after a wrong take, even if the next one has no result',
    2,
    [...introduced, 0.4, 'speak', 'silent'],
    { isSpeaking: false, mayGoOn: true, due: undefined },
  ],
  [
    'ignores "Tiếp tục" while the learner speaks',
    2,
    [...introduced, 0.4, 'speak', 'goOn'],
    { phrase: 0 },
  ],
  [
    'continues by only one phrase if "Tiếp tục" is pressed twice',
    3,
    [...introduced, 0.4, 'wait', 0.9, 'goOn', 'goOn'],
    { phrase: 1, mayGoOn: false, verdict: undefined, due: undefined },
  ],
  [
    'keeps offering "Tiếp tục" when a right take follows a wrong one',
    0,
    ['heard', 0, 'wait', 1],
    { mayGoOn: true },
  ],
] as [string, number, DrillEvent['type'][], Partial<Drill>][])('%s', (_, count, steps, result) => {
  expect(play(count, steps)).toMatchObject(result);
});
