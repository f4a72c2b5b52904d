import type { Failure } from '#/services/http/types';

import { app, returnToApp } from './device';
import {
  follow,
  lookAtRoad,
  openApp,
  register,
  reload,
  signIn,
  signOut,
  signUp,
  sleep,
  untilKnown,
  visit,
  type What,
} from './learners';
import { complain, note, pass, world } from './world';

/** What learners do in a day: they take lessons or choose plans, and are often interrupted. */

export type Subject = 'lessons' | 'plans';

let lastLesson = 0;

/** A short or a long while, in milliseconds. */
const aWhile = () => {
  const { between, pick } = world.dice;
  return pick(between(0, 500), between(500, 8000));
};

/** Presses once, and sometimes again, unless the learner knows that it is saved. */
async function press(what: What, send: (callbacks: ReturnType<typeof follow>) => void) {
  const first = world.presses.length;
  const isSaved = () =>
    world.presses
      .slice(first)
      .some(({ told }) => told?.some((one) => one.what.startsWith('saved')));
  do {
    send(follow(what));
    await pass(aWhile());
  } while (world.dice.happens(0.3) && !isSaved());
}

/**
 * Sometimes the server never accepts something, because it has an error, hangs, or something before it is
 * away.
 */
function curse(thing: string) {
  const { happens, pick } = world.dice;
  if (happens(0.08)) world.cursed.set(thing, pick(500, 503, 0));
}

async function takeLesson(others: string[]) {
  const { dice } = world;
  const lesson = `lesson ${(lastLesson += 1)}`;
  const kind = dice.pick('plain', 'collected', 'earning');
  const saves = app.useCollectedSaves<object>(app.saveResult);
  const results = Array.from(
    { length: dice.happens(0.1) ? 25 : dice.between(2, 5) },
    (_, place) => ({
      thing: `${lesson}, result ${place + 1}`,
      content: 1,
      lesson,
      rank: 0,
    }),
  );

  async function saveResult(data: What) {
    const { thing } = data;
    if (kind === 'collected') {
      register(data);
      saves.save(thing, data);
      await pass(aWhile());
    } else await press(data, (on) => app.dispatch(app.saveResult({ data, thing, ...on })));
  }

  for (const result of results) {
    curse(result.thing);
    await saveResult({ ...result });
    if (dice.happens(0.1)) await saveResult({ ...result, content: (result.content = 2) });
    if (await turnAway(0.04, 'lessons', others)) return;
  }

  if (kind === 'collected') {
    let isWhole: boolean | undefined;
    void saves.finish().then((answer) => {
      isWhole = answer;
    });
    await pass(5050);
    if (isWhole === undefined) complain('the end of a run waited for more than 5 seconds');
    // These lessons end only if all results are saved.
    if (!isWhole) return;
    const isThere = ({ thing, content }: What) =>
      world.arrivals.some((arrival) => arrival.thing === thing && arrival.content === content);
    if (!results.every(isThere)) complain(`a run counted as saved too early: ${lesson}`);
  }

  if (dice.happens(0.2)) await pass(dice.between(1, 7) * 60_000);
  const end = { thing: `${lesson}, end`, content: 1, lesson, rank: 1 };
  const points = { ...end, thing: `${lesson}, points`, rank: 2 };
  curse(end.thing);
  const earn = (send: typeof app.earnEnd, data: What) =>
    press(data, (on) => {
      const fail = ({ cause }: Failure) =>
        cause?.includes('newer') ? on.onReplaced() : on.onFail();
      send(data).then(on.onSuccess, fail);
    });
  if (kind === 'earning') await earn(app.earnEnd, end);
  else await press(end, (on) => app.dispatch(app.saveEnd({ data: end, ...on })));
  await earn(app.earnPoints, points);
}

async function choosePlans() {
  const { between, pick } = world.dice;
  // As long as the app doesn't know who has signed in, it can't know their older choices, either.
  await untilKnown();
  await pass(between(200, 2000));
  for (let left = between(1, 6); left > 0; left -= 1) {
    const learning_mode = pick('easy', 'usual', 'hard');
    const callbacks = follow({ thing: 'plan', content: learning_mode });
    const choice = { data: { learning_mode }, thing: 'plan', ...callbacks };
    app.dispatch(app.requestChangeLearningPlan(choice));
    await pass(aWhile());
  }
}

const learn = (subject: Subject, others: string[]) =>
  subject === 'lessons' ? takeLesson(others) : choosePlans();

/** Sometimes, the learner does something else. Returns whether that has ended their lesson. */
async function turnAway(chance: number, subject: Subject, others: string[]) {
  const { between, happens, pick } = world.dice;
  if (happens(0.1)) await lookAtRoad();
  if (happens(0.1)) returnToApp();
  if (happens(0.05)) await sleep(between(1, 10) * 60_000);
  if (!happens(chance)) return false;
  if (!others.length || happens(0.5)) {
    await reload();
    return true;
  }
  const { learner } = visit;
  await signOut();
  await pass(between(0, 3000));
  const other = pick(...others);
  if (other !== learner) {
    signIn(other);
    await learn(subject, []);
    if (other === 'guest' && happens(0.5)) await signUp(`Chi${lastLesson}`);
    await pass(between(0, 3000));
    await signOut();
  }
  signIn(learner);
  return true;
}

/** Everybody spends some time in the app, one after another. */
export async function visitAll(time: number) {
  await pass(time);
  for (const learner of [...world.learners].filter((name) => name !== visit.learner)) {
    await signOut();
    signIn(learner);
    await pass(time);
  }
}

/**
 * Takes three short lessons on a line that fails between a result and the end. During the first one, the phone
 * sleeps. Once the line is good, saves that the server never answers may hold up the first two ends, but not
 * the last one.
 */
async function takeLastLessons() {
  for (let game = 1; game <= 8; game += 1) {
    const thing = `game ${game}`;
    world.cursed.set(thing, 0);
    app.dispatch(app.saveGame({ data: { thing } }));
  }
  for (const lesson of ['lesson 97', 'lesson 98', 'lesson 99']) {
    const isFirst = lesson === 'lesson 97';
    const result = { thing: `${lesson}, result 1`, content: 1, lesson };
    const end = { thing: `${lesson}, end`, content: 1, lesson, rank: 1 };
    world.calm = isFirst ? 'hangs' : 'refuses';
    app.dispatch(app.saveResult({ data: result, ...follow(result) }));
    await pass(20_000);
    if (isFirst) await sleep(10 * 60_000);
    world.calm = 'fine';
    app.dispatch(app.saveEnd({ data: end, ...follow(end) }));
    await pass(90_000);
  }
  const { told, time } = world.presses.at(-1)!;
  if (told![0]!.time - time > 5000) complain('held up by what the server never answers');
  const begun = Date.now();
  await lookAtRoad();
  if (Date.now() - begun > 1000) complain('the road waits for what the server never answers');
}

/** Everybody learns on a bad line. Then the line works, and everybody comes back for eight minutes. */
export async function playDay(subject: Subject) {
  const { between, happens } = world.dice;
  lastLesson = 0;
  await openApp('An');
  const others = subject === 'lessons' ? ['An', 'Bình', 'guest'] : ['An', 'Bình'];
  const fullFrom = happens(0.15) ? between(1, 3) : undefined;
  for (const turn of [1, 2, 3]) {
    world.isFull ||= turn === fullFrom;
    await learn(subject, others);
    await turnAway(0.4, subject, others);
  }
  world.calm = happens(0.2) ? 'slow' : 'fine';
  note(`The line is ${world.calm} from now on`);
  await visitAll(8 * 60_000);
  if (subject === 'lessons' && world.calm === 'fine') await takeLastLessons();
}
