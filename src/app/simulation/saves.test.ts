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
  if (!last) complain(`missing ${thing.match(/end|plan|result/)}: ${thing}`);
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

/** Results that always get an error, or have been unsent for five minutes, hold up nothing. */
function checkOrder(end: Arrival) {
  const pressed = world.presses.filter(
    ({ start, time }) => start === end.start && time <= end.sent,
  );
  const last = pressed.findLastIndex(({ thing, isEnd }) => isEnd && thing === end.thing);
  for (const { thing, lesson, isEnd, time, content } of pressed.slice(0, Math.max(last, 0))) {
    const isFree = time < end.sent - 5 * MINUTE || world.cursed.has(thing);
    if (isEnd || isFree || lesson !== pressed[last]!.lesson) continue;
    const isThere = world.arrivals.some(
      (result) => result.thing === thing && result.content >= content && result.time <= end.time,
    );
    if (!isThere) complain(`an end has overtaken a result: ${thing}`);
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
    checkTwice(arrival, arrivals.slice(0, place));
    checkOrder(arrival);
  }
  presses.forEach(checkAnswers);

  note('An hour later');
  await pass(61 * MINUTE);
  const { requests } = world;
  await visitAll(60 * MINUTE);
  if (world.requests > requests) complain('something was tried after an hour');
  if (app.hasUnsent()) complain('something counts as unsent after an hour');
  return world.faults;
}

it.each<Subject>(['lessons', 'plans'])(
  'loses nothing, and keeps the order: %s',
  (subject) => playSeeds((seed) => findFaults(seed, subject)),
  2 ** 31 - 1,
);
