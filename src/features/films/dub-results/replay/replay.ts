/** A recording of a line. */
export interface Take {
  /** `start` and `end` are the line's times, in milliseconds from the film's start. */
  start: number;
  end: number;
  uri: string;
  rate: number;
}

interface Player {
  /** The index of the take. */
  take: number;
  /** Identifies the player. If a take is played again, its new player has a new id. */
  id: number;
  /** Whether the take has started. Until then, the player loads it and waits for its line. */
  isStarted: boolean;
}

export interface Replay {
  takes: readonly Take[];
  /** The indexes of the take that starts next, and of the one that started last. */
  next: number;
  last?: number;
  players: readonly [Player?, Player?];
  /** Which of the two players starts next. */
  turn: 0 | 1;
  lastId: number;
  /**
   * The film's last reported position, in milliseconds. `heardAt` is the time of that report, or of a later
   * start or pause.
   */
  position: number;
  heardAt: number;
  /**
   * The time at which the film would have started if it had played without a pause until now. Absent while
   * it is paused.
   */
  beganAt?: number;
  /**
   * Whether `beganAt` is only a guess, because the film hasn't reported its position since it was started or
   * moved.
   */
  isGuess: boolean;
}

export type ReplayEvent =
  | { type: 'play'; isPlaying: boolean; now: number }
  | { type: 'move'; position: number; now: number }
  /**
   * Starts the take with this index. Thanks to the index, a timer that fires twice doesn't start the next
   * take as well.
   */
  | { type: 'begin'; take: number }
  | { type: 'end'; id: number };

/**
 * If the film is more than this many milliseconds ahead of its expected position, the learner has moved it.
 */
const LEAP = 1000;

/**
 * Limits for correcting `beganAt` when the film reports its position, in milliseconds. A busy phone reports
 * late, so the film seems to have begun later than it did. That is why one report moves `beganAt` at most
 * `DRIFT` later. A difference of more than `STOP` means that the film really has stopped for a while, and is
 * corrected in full.
 */
const DRIFT = 10;
const STOP = 250;

/** How long a player takes from its start to the first sound, in milliseconds. */
const START_UP = 80;

/**
 * How long a film is assumed to play on without a report of its position, in milliseconds. A film that plays
 * normally reports every 250 ms.
 */
const TRUST = 600;

function put(replay: Replay, take: number, isStarted: boolean): Replay {
  const id = replay.lastId + 1;
  const player = { take, id, isStarted };
  const [first, second] = replay.players;
  return { ...replay, lastId: id, players: replay.turn ? [first, player] : [player, second] };
}

/** Loads the next take in advance, unless its player is still in use. */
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

/**
 * Handles a jump of the film to another position. If the new position is within the current line, the line's
 * take plays on. All other takes stop, and the next one is found from the new position.
 */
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

/**
 * The state machine that plays the learner's takes over a film. Two players alternate, so that a take can
 * play on while the next one starts.
 */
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

/**
 * The time at which the next take has to start, on the same clock as the events' `now`. Undefined while the
 * film is paused. Also undefined if the take starts more than `TRUST` after the film's last report, because
 * the film may stop before then.
 */
export function dueAt({ takes, next, beganAt, heardAt }: Replay) {
  const take = takes[next];
  if (!take || beganAt === undefined) return undefined;
  const due = beganAt + take.start - START_UP;
  return due < heardAt + TRUST ? due : undefined;
}
