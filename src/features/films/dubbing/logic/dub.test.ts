/*
 * Tests the dub's state changes and the helpers for its lines as plain functions, without a
 * screen, a microphone or a timer. Events go through `dubbing` one at a time, and each test then
 * looks at the state that is left. No time passes: the tests send the event that ends a recording
 * themselves.
 */
import type { DubScript } from '#/features/films/videos/records';

import { dubbing, startDub, type Dub, type DubEvent } from './dub';
import { hasPlayed, linesOf, openCards, speakDataOf, totalOf, windowOf } from './lines';

/** The lines are out of order, and some times are strings, as the server may send them. */
const scripts: DubScript[] = [
  { id: 12, start_time: '3500', end_time: '4000', number_order: 2 },
  { id: 11, start_time: 1000, end_time: 3000, number_order: 1 },
];

const play = (dub: Dub, ...events: DubEvent[]) => events.reduce(dubbing, dub);

/** Records a take of the current line, which gets this score. */
function record(dub: Dub, score: number) {
  const recording = play(dub, { type: 'record' }, { type: 'open' });
  const reply = { total_score: score, audio_url: `take-${score}.wav`, result: [] };
  // The event that ends the recording comes from the state, where `open` has put it. If `open` had
  // no effect, `due` would be undefined and this line would throw.
  return play(recording, recording.due!.event, { type: 'score', reply });
}

it('unlocks the lines one after another, and lists the takes to save', () => {
  let dub = startDub(scripts);
  // With no line dubbed, the last dubbed index is -1, so max(-1 + 2, 0 + 1) = 1 card is open.
  expect(openCards(dub.lines)).toHaveLength(1);

  dub = record(dub, 0.8);
  expect([dub.scored, openCards(dub.lines).length]).toEqual([0, 2]);

  dub = play(dub, { type: 'settle', place: 1 }, { type: 'changeRate' });
  expect(dub.scored).toBeUndefined();
  dub = record(dub, 0.65);
  // Both lines and the card that ends the dub.
  expect(openCards(dub.lines)).toHaveLength(3);
  // (0.8 + 0.65) / 2 * 100 = 72.5, which is rounded down.
  expect(totalOf(dub.lines)).toBe(72);
  expect(speakDataOf(dub.lines, true)).toEqual([
    { script_id: 11, start_time: 1, end_time: 3, audio_dub: 'take-0.8.wav', speed: 1 },
    { script_id: 12, start_time: 3.5, end_time: 4, audio_dub: 'take-0.65.wav', speed: 0.75 },
  ]);
});

it('times a take from the moment the microphone opens, and keeps its line and speed until the score arrives', () => {
  let dub = play(startDub(scripts), { type: 'record' });
  expect(dub.due).toBeUndefined();
  dub = play(dub, { type: 'open' });
  expect(dub.due).toEqual({ event: { type: 'endWindow' }, after: 2000 });

  // None of these events may change anything while a take is in progress.
  const busy = play(dub, { type: 'changeRate' }, { type: 'settle', place: 1 }, { type: 'record' });
  expect(busy).toEqual(dub);
  const reply = { total_score: 0.9, audio_url: 'take.wav' };
  const { lines } = play(dub, { type: 'endWindow' }, { type: 'score', reply });
  expect(lines.map(({ score }) => score)).toEqual([0.9, undefined]);
});

it.each<[string, DubEvent, number, boolean]>([
  ['a new one fails', { type: 'fail' }, 1, true],
  [
    'the daily quota is used up (the words lose their colours)',
    { type: 'refuse', losesColours: true },
    0,
    false,
  ],
  [
    'the daily quota is used up (the words keep their colours)',
    { type: 'refuse', losesColours: false },
    1,
    false,
  ],
  ['a new one is dropped', { type: 'drop' }, 1, false],
])('keeps an earlier take when %s', (_, event, coloured, hasFailed) => {
  const scored = record(startDub(scripts), 0.8);
  const dub = play(scored, { type: 'record' }, { type: 'open' }, event);
  expect(dub.lines[0]).toMatchObject({ audio: 'take-0.8.wav', score: 0.8 });
  // The empty list that `record` gives as a result counts here, because an empty array is truthy.
  expect(dub.lines.filter(({ result }) => result)).toHaveLength(coloured);
  expect([dub.take, dub.due, dub.hasFailed]).toEqual([undefined, undefined, hasFailed]);
  // The earlier take's `timeMultiply` is still there, so the second line stays open.
  expect(openCards(dub.lines)).toHaveLength(2);
});

const line = (length: number) =>
  linesOf([{ id: 1, start_time: 1000, end_time: 1000 + length }])[0]!;

// The minimum applies before the slowdown: 500 ms is raised to 700, and 700 * 4/3 = 933.33.
it.each([
  [400, 1, 700],
  [500, 4 / 3, 933.33],
  [2000, 1, 2000],
  [2000, 4 / 3, 2666.67],
])(
  'records a line of %d ms, slowed down by a factor of %d, for %d ms',
  (length, timeMultiply, window) => {
    expect(windowOf(line(length), timeMultiply)).toBeCloseTo(window, 1);
  },
);

// The line starts at 1000. With a length of 2000 it ends at 3000 and counts as played from 2500.
// With a length of 400, 1400 - 500 = 900 lies before the start, so the end, 1400, is used.
it.each([
  ['no, 501 ms before its end', 2000, 2499, false],
  ['yes, 500 ms before its end', 2000, 2500, true],
  ['no, in the middle of a line shorter than 500 ms', 400, 1100, false],
  ['yes, at the end of a line shorter than 500 ms', 400, 1400, true],
])('knows whether the film has played a line: %s', (_, length, position, isOver) => {
  expect(hasPlayed(line(length), position, 500)).toBe(isOver);
});

// A missing score still counts in the divisor: (0.8 + 0.65 + 0) / 3 gives 48. Without lines, the
// divisor is 1 and the total 0.
it.each([
  [[0.8, 0.75, 0.9], 81],
  [[0.8, 0.65, undefined], 48],
  [[0.57], 57],
  [[], 0],
])('turns the scores %j into a total of %d', (scores, total) => {
  expect(totalOf(scores.map((score) => ({ ...line(1000), score })))).toBe(total);
});
