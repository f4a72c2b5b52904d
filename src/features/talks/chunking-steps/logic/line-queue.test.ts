/*
 * Runs the reducer to its end on a simulated clock, without React or timers. Each round adds the
 * time that the state asks for and sends the event that is due.
 */
import { lineQueue, type LineQueue, type QueuedLine, type Waits } from './line-queue';

interface Line extends QueuedLine {
  text: string;
}

/**
 * How long each voice lasts here, whatever its address.
 */
const VOICE = 700;

/** Plays all lines. Returns at what time each line appears and the queue is done, in milliseconds. */
function run(lines: Line[], waits: Waits<Line>) {
  const step = (state: LineQueue<Line>, event: Parameters<typeof lineQueue<Line>>[1]) =>
    lineQueue(state, event, waits);
  let state = step({ shown: [], coming: [], isRunning: false }, { type: 'run', lines });
  let now = 0;
  const moments: Record<string, number> = {};
  while (state.isRunning) {
    // A voiced line passes through the loop twice, for its voice and its pause. `??=` keeps the
    // first time.
    moments[state.shown.at(-1)?.text ?? 'nothing'] ??= now;
    now += state.due?.after ?? VOICE;
    state = step(state, state.due?.event ?? 'spoken');
  }
  return { ...moments, over: now };
}

const said = (text: string): Line => ({ text, audio: 'hello.mp3' });
const silent = (text: string): Line => ({ text });
const waits = { afterLine: ({ audio }: Line) => (audio ? 100 : 2000), afterLast: () => 1000 };

// Here `b` comes at 700 + 100 = 800, `c` at 1600, and the end at 1600 + 2000 + 1000 = 4600.
test("the next line comes when the previous line's voice has ended and the pause is over", () => {
  expect(run([said('a'), said('b'), silent('c')], waits)).toEqual({
    a: 0,
    b: 800,
    c: 1600,
    over: 4600,
  });
  expect(run([said('a')], { afterLine: () => 0 })).toEqual({ a: 0, over: VOICE });
  expect(run([], waits)).toEqual({ nothing: 0, over: 1000 });
});
