import { playDay, visitAll, type Subject } from './days';
import { app } from './device';
import { playSeeds } from './play-seeds';
import { beginWorld, complain, note, pass, world, type Arrival, type Press } from './world';

/** Plays random days of learners on a bad line, and checks that all that they have earned arrives. */

const SECOND = 1000;
const MINUTE = 60 * SECOND;
/** The timers of the app and of the simulation may be a little apart. */
const PATIENCE = 30 * SECOND + 50;

const isOf = ({ thing, visit, heir }: Press, arrival: Arrival) =>
  thing === arrival.thing && [visit.learner, heir].includes(arrival.learner);

/** `own` are the presses of one learner for one thing. The newest must win, unless it may be lost. */
function checkArrival(own: Press[]) {
  const { thing } = own[0]!;
  const demanded = own.findLastIndex(({ mayBeLost }) => !mayBeLost);
  if (demanded < 0 || world.cursed.has(thing)) return;
  const last = world.arrivals.findLast((arrival) => isOf(own[demanded]!, arrival));
  const isNewest = own.slice(demanded).some(({ content }) => content === last?.content);
  if (!last) complain(`missing ${thing.match(/end|plan|points|result/)}: ${thing}`);
  else if (!isNewest) complain(`an older choice has won: ${thing}`);
}

function checkTwice(arrival: Arrival, before: Arrival[]) {
  const { thing, content, start } = arrival;
  // A learner may choose the same plan again after another one.
  if (thing === 'plan') return;
  const same = before.filter((other) => other.thing === thing && other.content === content);
  if (same.some((other) => other.start === start)) complain(`arrived twice: ${thing}`);
  const isSettled = (other: Arrival) =>
    other.start < start && other.answered! < world.starts[other.start]! - SECOND / 2;
  if (!world.isFull && same.some(isSettled)) complain(`arrived again after a restart: ${thing}`);
}

/**
 * Whether a save didn't have to go before this arrival: the server always has an error on it, or its last try
 * failed when it was older than five minutes, or got no answer then. The time during which the phone slept
 * doesn't count.
 */
function isFree(thing: string, arrival: Arrival) {
  const isSame = (other: Pick<Press, 'thing'>) => other.thing === thing;
  const { time } = world.presses.find(isSame)!;
  const tries = world.tries.slice(0, world.tries.indexOf(arrival)).filter(isSame);
  const hasFailed = tries.some(({ sent, answered = Infinity }, place) => {
    const isLast = place === tries.length - 1;
    const isOld = sent + PATIENCE - time >= 5 * MINUTE;
    return isOld && answered <= arrival.sent && (isLast || answered - sent >= 30 * SECOND);
  });
  return world.cursed.get(thing) === 500 || hasFailed;
}

/** Results go before the end of their lesson, and both go before its points. */
function checkOrder(arrival: Arrival) {
  const pressed = world.presses.filter(
    ({ start, time }) => start === arrival.start && time <= arrival.sent,
  );
  const own = pressed.findLastIndex(({ thing }) => thing === arrival.thing);
  for (const { thing, lesson, rank, content } of pressed.slice(0, Math.max(own, 0))) {
    const isNeeded = rank < pressed[own]!.rank && lesson === pressed[own]!.lesson;
    if (!isNeeded || isFree(thing, arrival)) continue;
    const isThere = world.arrivals.some(
      (other) => other.thing === thing && other.content >= content && other.time <= arrival.time,
    );
    if (!isThere)
      complain(`${arrival.thing.split(' ')[2]} overtaking ${thing.split(' ')[2]}: ${thing}`);
  }
}

function checkAnswers({ thing, content, time, visit, told }: Press) {
  if (!told) return;
  const [first, ...later] = told;
  const waited = (first?.time ?? Infinity) - time;
  if (waited > PATIENCE && visit.end - time > PATIENCE) {
    complain(`somebody waited for more than 30 seconds: ${thing}`);
  }
  if (first?.what === 'failed' && waited < SECOND && visit.end > first.time) {
    complain(`told of a failure within a second: ${thing}`);
  }
  const answers = told.map(({ what }) => what).join(', ');
  if (first?.what === 'saved late' || (later.length && answers !== 'failed, saved late')) {
    complain(`told too much: ${thing}: ${answers}`);
  }
  const saved = told.find(({ what }) => what.startsWith('saved'));
  const isThere = (arrival: Arrival) =>
    arrival.thing === thing && arrival.content === content && arrival.time <= saved!.time;
  if (saved && !world.arrivals.some(isThere)) complain(`wrongly called saved: ${thing}`);
}

async function findFaults(seed: number, subject: Subject) {
  beginWorld(seed);
  await playDay(subject);

  const { arrivals, presses } = world;
  const nameOf = ({ thing, visit }: Press) => `${thing} of ${visit.learner}`;
  for (const name of new Set(presses.map(nameOf))) {
    checkArrival(presses.filter((press) => nameOf(press) === name));
  }
  for (const [place, arrival] of arrivals.entries()) {
    const isRight = presses.some(
      (press) => isOf(press, arrival) && press.content === arrival.content,
    );
    if (!isRight) complain(`arrived as the wrong learner: ${arrival.thing}`);
    const isFormedNow = ({ thing, content, start, isFormed }: Press) =>
      thing === arrival.thing &&
      content === arrival.content &&
      start === arrival.start &&
      !isFormed;
    const isForGuests = arrival.learner === 'guest';
    if (arrival.isGuest === !isForGuests && presses.some(isFormedNow)) {
      complain(`arrived in the wrong form: ${arrival.thing}`);
    }
    checkTwice(arrival, arrivals.slice(0, place));
    checkOrder(arrival);
  }
  presses.forEach(checkAnswers);

  note('An hour later');
  await pass(61 * MINUTE);
  const { length } = world.tries;
  await visitAll(60 * MINUTE);
  if (world.tries.length > length) complain('something was tried after an hour');
  if (app.hasUnsent()) complain('something counts as unsent after an hour');
  return world.faults;
}

it.each<Subject>(['lessons', 'plans'])(
  'loses nothing, and keeps the order: %s',
  (subject) => playSeeds((seed) => findFaults(seed, subject)),
  2 ** 31 - 1,
);
