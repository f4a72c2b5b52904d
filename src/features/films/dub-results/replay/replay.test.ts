import { dueAt, replayDub, startReplay, type Replay, type ReplayEvent, type Take } from './replay';

const take = (start: number, end: number): Take => ({ start, end, uri: `${start}.wav`, rate: 1 });

/** Milliseconds between two reports of a film. */
const REPORT = 250;

/** A film with takes over it, each of which sounds for `sounds` milliseconds. */
function open(takes: Take[], sounds = 500) {
  let replay: Replay = startReplay(takes);
  let now = 10_000;
  let position = 0;
  /** Which take has begun, and where the film was then. */
  const begun: [number, number][] = [];
  const ends = new Map<number, number>();
  const send = (event: ReplayEvent) => {
    replay = replayDub(replay, event);
  };
  const started = () => replay.players.flatMap((player) => (player?.isStarted ? [player] : []));

  return {
    begun,
    sounding: () => started().map((player) => player.take),
    waiting: () => replay.players.find((player) => player && !player.isStarted)?.take,
    play: () => send({ type: 'play', isPlaying: true, now }),
    pause: () => send({ type: 'play', isPlaying: false, now }),
    moveTo(next: number) {
      position = next;
      send({ type: 'move', position, now });
    },
    /** Time passes; the film plays on, unless it waits for data. */
    pass(ms: number, isMoving = true) {
      for (let left = ms; left > 0; left -= 10) {
        now += 10;
        if (isMoving) position += 10;
        if (isMoving && position % REPORT === 0) send({ type: 'move', position, now });
        for (const [id, end] of ends) {
          if (end > now) continue;
          ends.delete(id);
          send({ type: 'end', id });
        }
        for (let due = dueAt(replay); due !== undefined && due <= now; due = dueAt(replay)) {
          begun.push([replay.next, position]);
          send({ type: 'begin', take: replay.next });
          started().forEach(({ id }) => ends.has(id) || ends.set(id, now + sounds));
        }
      }
    },
  };
}

const LINES = [take(300, 1000), take(1000, 2000), take(2500, 3200)];

it('begins each take at its line, which was loaded before, and all of them again after the end', () => {
  const film = open(LINES);
  expect(film.waiting()).toBe(0);
  film.play();
  film.pass(4000);
  const places = film.begun.map(([at, position]) => [at, position - LINES[at]!.start]);
  // A little sooner, since a player takes a moment to sound.
  expect(places).toEqual([
    [0, -80],
    [1, -80],
    [2, -80],
  ]);

  film.pause();
  film.moveTo(0);
  expect([film.sounding(), film.waiting()]).toEqual([[], 0]);
  film.play();
  film.pass(4000);
  expect(film.begun.map(([at]) => at)).toEqual([0, 1, 2, 0, 1, 2]);
});

it('lets a long take sound into the next line, but not into the one after that', () => {
  const film = open(LINES, 10_000);
  film.play();
  film.pass(1500);
  expect(film.sounding()).toEqual([0, 1]);
  film.pass(1500);
  expect(film.sounding()).toEqual([2, 1]);
});

it.each([
  ['into another line begins its take', 500, { begun: [0], sounding: [0] }],
  ['inside the line that began last lets its take go on', 1100, { begun: [], sounding: [1] }],
  ['to the start of that line begins it again', 1000, { begun: [1], sounding: [1] }],
  ['to before all lines ends what sounds', 100, { begun: [], sounding: [] }],
  ['to behind them too', 4000, { begun: [], sounding: [] }],
])('a seek %s', (_, position, expected) => {
  const film = open(LINES, 5000);
  film.play();
  film.pass(1500);
  film.begun.length = 0;
  film.moveTo(position);
  film.pass(10);
  expect({ begun: film.begun.map(([at]) => at), sounding: film.sounding() }).toEqual(expected);
});

it('begins nothing while the film is paused, or waits for data', () => {
  const film = open([take(1000, 2000)]);
  film.play();
  film.pass(250);
  film.pass(5000, false);
  expect(film.begun).toEqual([]);
  film.pause();
  film.moveTo(1500);
  film.pass(5000, false);
  expect(film.begun).toEqual([]);
});

it('begins one take, however often its timer rings', () => {
  const ring = { type: 'begin', take: 0 } as const;
  expect(replayDub(replayDub(startReplay(LINES), ring), ring).next).toBe(1);
});
