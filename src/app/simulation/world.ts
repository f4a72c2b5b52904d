import type { Transmission } from '#/services/http/transport';
import type { Problem, RawReply } from '#/services/http/types';

/** A small world for simulations: its clock, a bad line, and a server that remembers all it accepts. */

/** The time during which somebody is signed in, or learns as a guest, without closing the app. */
export interface Visit {
  learner: string;
  /** When the server has said who has signed in. Before, the device can't keep anything for them. */
  known: number;
  /** When they signed out or closed the app. */
  end: number;
}

/** One press that saves something. */
export interface Press {
  thing: string;
  content: number | string;
  /** Absent for a plan. */
  lesson?: string;
  /** 0 for a result, 1 for the end of a lesson, and 2 for its points. */
  rank: number;
  time: number;
  /** How often the app had been started by then. */
  start: number;
  visit: Visit;
  /** The account that a guest has created since. What they had earned may go there. */
  heir?: string;
  /**
   * Set if the guest had left before they created that account. The device then kept the request, which stays in
   * the form for guests.
   */
  isFormed?: boolean;
  /** What the app has told the learner. Absent if it needn't tell them anything. */
  told?: { what: 'saved' | 'failed' | 'replaced' | 'saved late'; time: number }[];
  /** Set if the app closed so early that it may be lost. */
  mayBeLost?: boolean;
}

/** One request that saves something. */
export interface Try {
  /** Whose token the request had. */
  learner: string;
  thing: string;
  content: number | string;
  /** Whether the request has the form for guests. Absent if both have the same. */
  isGuest?: boolean;
  /** When the app sent the request, and when it got the reply or gave up, in milliseconds. */
  sent: number;
  answered?: number;
  /** How often the app had been started by then. */
  start: number;
}

/** Something that the server has accepted. */
export interface Arrival extends Try {
  /** When the request arrived, in milliseconds. */
  time: number;
}

/** Makes a random generator that always returns the same numbers for a seed. */
function makeDice(seed: number) {
  let state = seed * 0x9e3779b1;
  const roll = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  return {
    between: (low: number, high: number) => Math.round(low + roll() * (high - low)),
    happens: (chance: number) => roll() < chance,
    pick: <Item>(...items: Item[]) => items[Math.floor(roll() * items.length)]!,
  };
}

const BEGINNING = Date.UTC(2030, 0);

type Line = 'fine' | 'offline' | 'refuses' | 'hangs' | 'stumbles' | 'slow';

const newWorld = (seed: number) => ({
  dice: makeDice(seed),
  /** The line has dice of its own, so that the learners do the same however often the app sends. */
  lineDice: makeDice(-seed),
  line: { kind: 'fine' as Line, until: BEGINNING },
  /** How the line stays from now on. */
  calm: undefined as Line | undefined,
  /** What a slow line still has to carry of each request, in bytes. */
  loads: new Set<{ left: number }>(),
  /** The status with which the server always answers certain saves, or 0 if it never answers them. */
  cursed: new Map<string, 500 | 503 | 0>(),
  tries: [] as Try[],
  arrivals: [] as Arrival[],
  presses: [] as Press[],
  learners: new Set<string>(),
  /** When the app was started, each time. */
  starts: [] as number[],
  disk: new Map<string, string>(),
  isFull: false,
  log: [] as string[],
  faults: new Set<string>(),
});

export let world = newWorld(0);

/** Ends all that goes on. Jest also puts the clock back then, so it is set again. */
export function dropTimers(now = Date.now()) {
  jest.clearAllTimers();
  jest.setSystemTime(now);
}

export function beginWorld(seed: number) {
  dropTimers(BEGINNING);
  world = newWorld(seed);
}

const clock = (time: number) => ((time - BEGINNING) / 1000).toFixed(2);

export const note = (text: string) =>
  void world.log.push(`${clock(Date.now()).padStart(8)}  ${text}`);

/** Notes what went wrong. What follows the colon says where. */
export const complain = (fault: string) => void world.faults.add(fault);

const { setImmediate: callSoon }: typeof import('timers') = jest.requireActual('timers');
/** Lets all promises run on that needn't wait for a timer. */
export const settle = () => new Promise((resolve) => callSoon(resolve));

/** Lets time pass. It is much faster than Jest's `advanceTimersByTimeAsync`. */
export async function pass(time: number) {
  let isOver = false;
  setTimeout(() => {
    isOver = true;
  }, time);
  while (!isOver) {
    await settle();
    jest.advanceTimersToNextTimer();
  }
  await settle();
}

export const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** The line is fine and bad by turns. */
export function lookAtLine() {
  const { lineDice: dice, line } = world;
  if (world.calm) return world.calm;
  const known = line.until;
  while (line.until <= Date.now()) {
    const isFine = line.kind === 'fine';
    line.kind = isFine ? dice.pick('offline', 'refuses', 'hangs', 'stumbles', 'slow') : 'fine';
    line.until += dice.between(500, !isFine || dice.happens(0.9) ? 30_000 : 600_000);
  }
  if (line.until > known) note(`(the line: ${line.kind} until ${clock(line.until)})`);
  return line.kind;
}

function read({ body, headers }: Transmission) {
  const { thing = 'plan', content, learning_mode, isGuest } = JSON.parse(body as string);
  const learner = headers.Authorization?.split(' ')[0] ?? 'guest';
  return { thing, content: content ?? learning_mode, isGuest, learner };
}

/** The size of a request, and what a slow line carries in a second, in bytes. */
const SIZE = 3000;
const SLOW = 2000;

/** Sends a request over a slow line, which all requests share. Returns whether it got through in time. */
async function squeeze(timeout: number) {
  const { loads } = world;
  const load = { left: SIZE };
  loads.add(load);
  for (let time = 0; load.left > 0 && time < timeout; time += 500) {
    await wait(500);
    load.left -= SLOW / 2 / loads.size;
  }
  loads.delete(load);
  return load.left <= 0;
}

/** Takes the place of the app's own `transmit`. What the line holds back never reaches the server. */
export async function transmit(transmission: Transmission): Promise<RawReply> {
  const { lineDice: dice, starts } = world;
  const request: Try = { ...read(transmission), sent: Date.now(), start: starts.length };
  const name = `${request.thing} #${request.content} of ${request.learner}`;
  const fail = (problem: Problem, status?: number): RawReply => {
    note(`  ✗ ${name}: ${problem}`);
    request.answered = Date.now();
    return { status, data: status ? { status } : null, headers: {}, problem };
  };

  const curse = world.cursed.get(request.thing);
  const line = curse === 0 ? 'hangs' : lookAtLine();
  world.tries.push(request);
  note(`  → ${name}`);
  if (line === 'hangs') await wait(transmission.timeout);
  if (line === 'hangs' || (line === 'slow' && !(await squeeze(transmission.timeout)))) {
    return fail('TIMEOUT_ERROR');
  }
  const isLost = line === 'stumbles' && dice.happens(0.5);
  await wait(line === 'stumbles' ? dice.between(50, 6000) : dice.between(5, 150));
  if (isLost && dice.happens(0.5)) return fail('SERVER_AWAY', 503);
  if (isLost || line === 'offline' || line === 'refuses') return fail('NETWORK_ERROR');
  if (curse) return fail(curse === 500 ? 'SERVER_ERROR' : 'SERVER_AWAY', curse);

  const arrival: Arrival = Object.assign(request, { time: Date.now() });
  world.arrivals.push(arrival);
  note(`  ✓ ${name}`);
  await wait(dice.between(5, 150));
  arrival.answered = Date.now();
  return { status: 200, data: { status: 200, data: {} }, headers: {} };
}
