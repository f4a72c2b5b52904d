import { inOrder } from '#/media/subtitle-cards/follow';

import { MODES, openVideo, watch, type Watching, type WatchingEvent } from './watching';

/** The lines of a video. The last one ends together with the video. */
const lines = inOrder([
  { start_time: 1000, end_time: 3000 },
  { start_time: 3500, end_time: 4000 },
  { start_time: 4000, end_time: 6000 },
]);
const DURATION = 6;

const send = (state: Watching, ...events: WatchingEvent[]) =>
  events.reduce((before, event) => watch(before, event, lines), state);
const at = (currentTime: number): WatchingEvent => ({
  type: 'time',
  currentTime,
  duration: DURATION,
});

const playing = send(openVideo(true), { type: 'player', state: 'playing' });
const looping = send(playing, { type: 'loop' });

/** What the player reports when it has jumped. */
const ARRIVAL: WatchingEvent[] = [
  { type: 'player', state: 'buffering' },
  { type: 'player', state: 'playing' },
];

/** Plays the video until it stops. Returns the last state, and the target of every jump. */
function run(first: Watching) {
  const sentTo: number[] = [];
  let state = first;
  let position = state.currentTime;
  while (state.isPlaying && sentTo.length < 20) {
    const { goal } = state;
    position = Math.min(position + 0.25, DURATION);
    state = send(state, at(position));
    if (position === DURATION) state = send(state, { type: 'player', state: 'ended' });
    if (!state.goal || state.goal === goal) continue;
    sentTo.push(state.goal.to);
    // The player reports its old position once more before it jumps.
    state = send(state, at(position));
    position = state.goal!.to;
  }
  return { state, sentTo };
}

it('keeps a line current until the next one begins', () => {
  const positions = [0.5, 1, 2, 3, 3.2, 3.5, 3.6, 4, 5];
  let state = playing;
  const shown = positions.map((position) => (state = send(state, at(position))).currentIndex);
  expect(shown).toEqual([-1, -1, 0, 0, 0, 0, 1, 1, 2]);
});

it('plays every line three times in repeat mode, including the last one', () => {
  const { state, sentTo } = run(looping);
  expect(sentTo).toEqual([1, 1, 3.5, 3.5, 4, 4, 0]);
  expect(state).toMatchObject({ endings: 1, isPlaying: false, currentTime: 0, currentIndex: 0 });
});

it.each<[string, WatchingEvent, number]>([
  ['a press on the arrow to the next line', { type: 'step', by: 1 }, 1],
  ['a swipe', { type: 'land', index: 2 }, 2],
  ['a seek into another line', { type: 'seek', to: 4.5 }, 2],
  ['a seek into the pause before the next line', { type: 'seek', to: 3.2 }, 1],
])('leaves a repeated line after %s', (_, event, line) => {
  const replayed = send(looping, at(2), at(2.95), at(1));
  expect(replayed).toMatchObject({ currentIndex: 0, count: 1 });
  const next = send(replayed, event);
  const arrived = send(next, at(1.25), at(next.goal!.to + 0.1));
  expect(arrived).toMatchObject({ currentIndex: line, count: 0, goal: undefined });
});

it.each<[string, WatchingEvent, number]>([
  ['back to a position close by', { type: 'step', by: -1 }, 1.2],
  ['forward that lands before its target', { type: 'seek', to: 3.7 }, 2.5],
])('follows the video again after a jump %s', (_, event, landing) => {
  const sent = send(playing, at(1.05), event);
  const later = [0, 0.25, 0.5, 0.75, 1, 1.25].map((passed) => at(landing + passed));
  expect(send(sent, ...later)).toMatchObject({ currentTime: landing + 1.25, goal: undefined });
});

it('does not jump back to an old line in repeat mode when subtitles are turned on again', () => {
  const off = send(looping, at(2), { type: 'mode' }, { type: 'mode' }, { type: 'mode' });
  expect(MODES[off.script]).toBe('OFF');
  expect(send(off, at(2.95), at(5), { type: 'mode' }, at(5.2))).toMatchObject({
    currentIndex: 2,
    goal: undefined,
  });
});

it.each<[string, Watching, WatchingEvent[]]>([
  [
    'a seek back to a position close by',
    send(playing, at(5.3)),
    [{ type: 'seek', to: 5.25 }, ...ARRIVAL, at(5.5), at(5.75)],
  ],
  [
    'the last repeat of a line that is over before the player reports a position',
    send(looping, at(4.5), at(5.95), at(4.2), at(5.95)),
    ARRIVAL,
  ],
])('ends the video after %s', (_, before, events) => {
  const ended = send(before, ...events, { type: 'player', state: 'ended' });
  expect(ended).toMatchObject({ endings: 1, isPlaying: false, currentTime: 0 });
});

it('stays at the start after the video has ended, until the learner taps it', () => {
  const { state } = run(send(playing, { type: 'mode' }));
  const later = send(
    state,
    at(DURATION),
    { type: 'player', state: 'buffering' },
    { type: 'player', state: 'playing' },
    at(0.1),
    { type: 'player', state: 'paused' },
  );
  expect(later).toMatchObject({ isPlaying: false, currentTime: 0, script: 0, endings: 1 });
  expect(send(later, { type: 'tap' }, at(0.25))).toMatchObject({
    isPlaying: true,
    isChoose: false,
  });
});

it('starts a video with a tap, but does not pause it before its first frame', () => {
  const started = send(openVideo(false), { type: 'tap' });
  expect(started.isPlaying).toBe(true);
  expect(send(started, { type: 'tap' })).toMatchObject({ isPlaying: true, isChoose: true });
});

it('keeps playing after two fast taps', () => {
  const tapped = send(playing, { type: 'tap' }, { type: 'tap' });
  const answered = send(
    tapped,
    { type: 'player', state: 'paused' },
    { type: 'player', state: 'playing' },
  );
  expect(answered.isPlaying).toBe(true);
});

it('is paused and resumed by the keys of a headset', () => {
  const stopped = send(playing, { type: 'player', state: 'paused' });
  expect(stopped.isPlaying).toBe(false);
  expect(send(stopped, { type: 'player', state: 'playing' }).isPlaying).toBe(true);
});
