/** A recorded line, and where it belongs in the film. */
export interface Take {
  /** Milliseconds from the film's start. */
  start: number;
  end: number;
  uri: string;
  rate: number;
}

interface Player {
  /** By its place among the takes. */
  take: number;
  /** Another number is another player, also for the same take. */
  id: number;
  /** Until then it is loaded and waits for its line. */
  isStarted: boolean;
}

export interface Replay {
  takes: readonly Take[];
  /** The take that begins next, by its place, and the one that began last. */
  next: number;
  last?: number;
  players: readonly [Player?, Player?];
  /** Which of the two players begins next. */
  turn: 0 | 1;
  lastId: number;
  /** Where the film was when it was heard of last, in milliseconds, and when that was. */
  position: number;
  heardAt: number;
  /** When the film would have begun, had it played without a stop until now. Absent while it stands. */
  beganAt?: number;
  /** Since it has begun to play, the film has told nothing yet. */
  isGuess: boolean;
}

export type ReplayEvent =
  | { type: 'play'; isPlaying: boolean; now: number }
  | { type: 'move'; position: number; now: number }
  /** The take, since a timer may ring twice before the screen has been drawn. */
  | { type: 'begin'; take: number }
  | { type: 'end'; id: number };

/**
 * A film tells its position a few times a second. When it is further on than the clock by so much (ms),
 * somebody has moved it.
 */
const LEAP = 1000;

/**
 * On a busy phone some reports come late, and none too early: so the earliest ones are right. But a film
 * may also falter. It is followed by so much (ms) at each report, and at once when it has really stood.
 */
const DRIFT = 10;
const STOP = 250;

/** A player takes about so long (ms) from its start to the first sound. */
const START_UP = 80;

/** So long (ms) a film that tells nothing is taken to play on: a little more than between two reports. */
const TRUST = 600;

function put(replay: Replay, take: number, isStarted: boolean): Replay {
  const id = replay.lastId + 1;
  const player = { take, id, isStarted };
  const [first, second] = replay.players;
  return { ...replay, lastId: id, players: replay.turn ? [first, player] : [player, second] };
}

/** Loads the next take ahead, unless its player still sounds. */
const prepare = (replay: Replay) =>
  replay.players[replay.turn] || !replay.takes[replay.next]
    ? replay
    : put(replay, replay.next, false);

export const startReplay = (takes: readonly Take[]): Replay =>
  prepare({
    takes,
    next: 0,
    players: [],
    turn: 0,
    lastId: 0,
    position: 0,
    heardAt: 0,
    isGuess: true,
  });

/** The take that began last goes on inside its line. Everything else begins anew from the position. */
function leap(replay: Replay, position: number): Replay {
  const { takes, last } = replay;
  const at = takes.findIndex(({ end }) => position < end);
  const goesOn = at >= 0 && at === last && takes[at]!.start < position;
  const keep = (player?: Player) =>
    goesOn && player?.isStarted && player.take === last ? player : undefined;
  const [first, second] = replay.players;
  return prepare({
    ...replay,
    last: goesOn ? last : undefined,
    next: at < 0 ? takes.length : at + Number(goesOn),
    players: [keep(first), keep(second)],
  });
}

function begin(replay: Replay): Replay {
  const { next, turn } = replay;
  const waiting = replay.players[turn];
  const ready = waiting && !waiting.isStarted ? replay : put(replay, next, false);
  const start = (player?: Player) => player && { ...player, isStarted: true };
  const [first, second] = ready.players;
  return prepare({
    ...ready,
    players: turn ? [first, start(second)] : [start(first), second],
    last: next,
    next: next + 1,
    turn: turn ? 0 : 1,
  });
}

function correct({ isGuess }: Replay, beganAt: number, heard: number) {
  const isElsewhere = isGuess || Math.abs(heard - beganAt) > STOP;
  return isElsewhere ? heard : Math.min(heard, beganAt + DRIFT);
}

/** The learner's takes over the film: two players take turns, so that one may sound into the next. */
export function replayDub(replay: Replay, event: ReplayEvent): Replay {
  switch (event.type) {
    case 'play': {
      const { isPlaying, now } = event;
      const beganAt = isPlaying ? now - replay.position : undefined;
      return { ...replay, heardAt: now, beganAt, isGuess: true };
    }
    case 'move': {
      const { position, now } = event;
      const { beganAt } = replay;
      const expected = beganAt === undefined ? replay.position : now - beganAt;
      const isLeap = position < replay.position || position > expected + LEAP;
      return {
        ...(isLeap ? leap(replay, position) : replay),
        position,
        heardAt: now,
        beganAt: beganAt === undefined ? undefined : correct(replay, beganAt, now - position),
        isGuess: isLeap,
      };
    }
    case 'begin':
      return event.take === replay.next ? begin(replay) : replay;
    case 'end': {
      const drop = (player?: Player) => (player?.id === event.id ? undefined : player);
      const [first, second] = replay.players;
      return prepare({ ...replay, players: [drop(first), drop(second)] });
    }
  }
}

/** When the next take is due, by the clock of the events; nothing while the film has to be heard first. */
export function dueAt({ takes, next, beganAt, heardAt }: Replay) {
  const take = takes[next];
  if (!take || beganAt === undefined) return undefined;
  const due = beganAt + take.start - START_UP;
  return due < heardAt + TRUST ? due : undefined;
}
