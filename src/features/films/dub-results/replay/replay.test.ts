import { dueAt, replayDub, startReplay, type Replay, type ReplayEvent, type Take } from './replay';

const take = (start: number, end: number): Take => ({ start, end, uri: `${start}.wav`, rate: 1 });

/** How often the film reports its position, in milliseconds. */
const REPORT = 250;

/** Simulates a film with takes over it, each of which plays for `sounds` milliseconds. */
function open(takes: Take[], sounds = 500) {
  let replay: Replay = startReplay(takes);
  let now = 10_000;
  let position = 0;
  /** The index of each take that has begun, and the film's position at that moment. */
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
    /** Lets time pass. The film plays on, unless `isMoving` is false because it is waiting for data. */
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

it('starts each take at its line, and starts them all again when the film is replayed', () => {
  const film = open(LINES);
  expect(film.waiting()).toBe(0);
  film.play();
  film.pass(4000);
  const places = film.begun.map(([at, position]) => [at, position - LINES[at]!.start]);
  // Each take starts a little early, because a player needs a moment before it can be heard.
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

it('lets a long take play on during the next line, but not during the one after that', () => {
  const film = open(LINES, 10_000);
  film.play();
  film.pass(1500);
  expect(film.sounding()).toEqual([0, 1]);
  film.pass(1500);
  expect(film.sounding()).toEqual([2, 1]);
});

it.each([
  ['starts the take of another line after a seek into it', 500, { begun: [0], sounding: [0] }],
  ['lets a take play on after a seek inside its line', 1100, { begun: [], sounding: [1] }],
  ['restarts a take after a seek to the start of its line', 1000, { begun: [1], sounding: [1] }],
  ['stops all takes after a seek to before the first line', 100, { begun: [], sounding: [] }],
  ['stops all takes after a seek past the last line', 4000, { begun: [], sounding: [] }],
])('%s', (_, position, expected) => {
  const film = open(LINES, 5000);
  film.play();
  film.pass(1500);
  film.begun.length = 0;
  film.moveTo(position);
  film.pass(10);
  expect({ begun: film.begun.map(([at]) => at), sounding: film.sounding() }).toEqual(expected);
});

it('starts no take while the film is paused or waiting for data', () => {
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

it('starts a take only once, even if its timer fires twice', () => {
  const ring = { type: 'begin', take: 0 } as const;
  expect(replayDub(replayDub(startReplay(LINES), ring), ring).next).toBe(1);
});
