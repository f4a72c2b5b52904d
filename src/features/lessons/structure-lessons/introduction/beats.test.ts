import { CLIP_ALONE, cuesOf, nextBeats, type BeatEvent } from './beats';

const EVENTS: Record<string, BeatEvent> = { '>': 'forward', '<': 'back', '.': 'tick' };

/** The beat after each event of a script; a "." is a second that passes. */
function play(script: string, cues: ReturnType<typeof cuesOf>) {
  let beats = CLIP_ALONE;
  return script
    .replaceAll(' ', '')
    .split('')
    .map((sign) => (beats = nextBeats(beats, EVENTS[sign]!, cues)).beat);
}

// The pictures enter at 2 and 4, the second page at 5, its button at 11.
const cues = cuesOf({ text_1_screen_1: ['a', 'b'], text_2_screen_1: ['c'] });

it.each([
  [
    'runs stop at each checkpoint',
    '>... >.. >.. >.. >. >..',
    [0, 1, 2, 2, 3, 4, 4, 5, 6, 6, 7, 8, 8, 9, 9, 10, 11, 11],
  ],
  ['a tap in a run adds a beat, and the run goes on', '>>..', [0, 1, 2, 2]],
  [
    'a tap past the end of a run is not taken back',
    '>>>>>>>> >> .',
    [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 9],
  ],
  ['a back tap stops a run, also with nowhere to go', '><.', [0, 0, 0]],
  ['a back tap at the start changes nothing', '<', [-1]],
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
])('after taps up to beat %i, a back tap leads to %i', (from, to) => {
  expect(play(`${'>'.repeat(from + 1)}<`, cues).at(-1)).toBe(to);
});

it('without lines, each picture takes one tap', () => {
  expect(play('>. >. >..', cuesOf({}))).toEqual([0, 0, 1, 1, 2, 3, 3]);
});
