import { CLIP_ALONE, cuesOf, nextBeats, type BeatEvent } from './beats';

const EVENTS: Record<string, BeatEvent> = { '>': 'forward', '<': 'back', '.': 'tick' };

/**
 * At each beat, an introduction shows one more element. A run is a series of beats that follow each other
 * without taps.
 *
 * `play` returns the beat after each event of a script: ">" is a tap forward, "<" a tap back, and "." a
 * second that passes.
 */
function play(script: string, cues: ReturnType<typeof cuesOf>) {
  let beats = CLIP_ALONE;
  return script
    .replaceAll(' ', '')
    .split('')
    .map((sign) => (beats = nextBeats(beats, EVENTS[sign]!, cues)).beat);
}

// The pictures enter at beats 2 and 4, the second page at 5, and its button at 11.
const cues = cuesOf({ text_1_screen_1: ['a', 'b'], text_2_screen_1: ['c'] });

it.each([
  [
    'shows the beats of each run one by one, then waits for a tap',
    '>... >.. >.. >.. >. >..',
    [0, 1, 2, 2, 3, 4, 4, 5, 6, 6, 7, 8, 8, 9, 9, 10, 11, 11],
  ],
  [
    'shows the next beat right away when tapped during a run, then continues the run',
    '>>..',
    [0, 1, 2, 2],
  ],
  [
    'waits at the beat that quick taps have led to',
    '>>>>>>>> >> .',
    [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 9],
  ],
  ['stops a run at a back tap, even if there is nowhere to go back to', '><.', [0, 0, 0]],
  ['ignores a back tap at the start', '<', [-1]],
])('%s', (_, script, beats) => expect(play(script, cues)).toEqual(beats));

it.each([
  [20, 9],
  [10, 9],
  [9, 6],
  [8, 6],
  [6, 4],
  [5, 4],
  [4, 2],
  [2, 2],
])('takes the first tap and %i more, then goes back to beat %i', (from, to) => {
  expect(play(`${'>'.repeat(from + 1)}<`, cues).at(-1)).toBe(to);
});

it('shows each picture after one tap if there are no lines', () => {
  expect(play('>. >. >..', cuesOf({}))).toEqual([0, 0, 1, 1, 2, 3, 3]);
});
