import type { SavePayload } from '#/store/saves/save-progress';
import { app, returnToApp, startApp } from './device';
import { complain, note, pass, wait, world, type Press, type Visit } from './world';

/** What learners do at the device: sign in and out, reload, and press. */

/** What is pressed within this time before the app closes may be lost, in milliseconds. */
const HALF_A_SECOND = 500;
/** How long `sendUnsent` may take, in milliseconds. */
const PATIENCE = 3000;

export let visit: Visit;

let lastToken = 0;
const newToken = (learner: string) => `${learner} ${(lastToken += 1)}`;

function enter(learner: string, token?: string) {
  const { dice, learners } = world;
  const now = Date.now();
  if (visit) visit.end = Math.min(visit.end, now);
  learners.add(learner);
  const id = [...learners].indexOf(learner) + 1;
  const isKnown = !token || dice.happens(0.5);
  visit = { learner, known: isKnown ? now : now + dice.between(10, 1500), end: Infinity };

  const { dispatch, GlobalVariable, updateStatusFirstLogin } = app;
  const tellApp = (userId?: number) => {
    Object.assign(GlobalVariable, { accessToken: token, userId });
    // The store changes all the time.
    dispatch(updateStatusFirstLogin({ data: { isFirstLogin: true } }));
  };
  tellApp(token && isKnown ? id : undefined);
  if (!isKnown) setTimeout(() => tellApp(id), visit.known - now);
}

/** Resolves when the app knows who has signed in. */
export const untilKnown = () => pass(Math.max(0, visit.known - Date.now()));

export function signIn(learner: string) {
  note(`${learner} signs in`);
  enter(learner, learner === 'guest' ? undefined : newToken(learner));
}

export async function signOut() {
  if (visit.learner === 'guest') return;
  await untilKnown();
  note(`${visit.learner} signs out`);
  visit.end = Date.now();
  await lookAtRoad();
  void app.endSession(async () => {
    app.dispatch(app.logoutUser());
    await wait(10);
    Object.assign(app.GlobalVariable, { accessToken: undefined, userId: undefined });
  });
  await pass(world.dice.between(20, 2000));
  visit = { learner: 'guest', known: 0, end: Infinity };
}

/** A guest creates an account, which takes a moment, and gets what they have earned. */
export async function signUp(heir: string) {
  await pass(1000);
  note(`The guest becomes ${heir}`);
  for (const press of world.presses) {
    if (press.visit.learner !== 'guest') continue;
    press.heir ??= heir;
    press.isFormed ||= press.visit !== visit;
  }
  const token = newToken(heir);
  app.handOverTo(token);
  enter(heir, token);
}

/** Opens the app for the first time. */
export async function openApp(learner: string) {
  await startApp();
  enter(learner, newToken(learner));
  app.watchLearner();
}

export async function reload() {
  const now = Date.now();
  note('The app closes, and starts again');
  visit.end = now;
  for (const press of world.presses) {
    const safe = press.visit === visit ? Math.max(press.time, visit.known) : press.time;
    press.mayBeLost ||= world.isFull || now - safe < HALF_A_SECOND;
  }
  const { accessToken } = app.GlobalVariable;
  await startApp();
  enter(visit.learner, accessToken);
  app.watchLearner();
}

/** The phone sleeps during what the app is doing, which then goes on. Nobody waits for that. */
export async function sleep(time: number) {
  note(`The phone sleeps for ${time / 1000} seconds`);
  jest.setSystemTime(Date.now() + time);
  for (const press of world.presses) if (!press.told?.length) press.told = undefined;
  returnToApp();
  await pass(2000);
}

/** Before the road is shown, the app waits for what is unsent. */
export async function lookAtRoad() {
  const begun = Date.now();
  let isShown = false;
  void app.sendUnsent().then(() => {
    isShown = true;
  });
  while (!isShown && Date.now() - begun <= PATIENCE) await pass(50);
  if (!isShown) complain('sendUnsent took more than 3 seconds');
}

export type What = Pick<Press, 'thing' | 'content' | 'lesson'> & { rank?: number };

export function register(what: What): Press {
  const start = world.starts.length;
  const press = { rank: 0, ...what, time: Date.now(), start, visit };
  world.presses.push(press);
  note(`${visit.learner} presses: ${what.thing} #${what.content}`);
  return press;
}

/** Like `register`, but also notes what the learner is told. */
export function follow(what: What) {
  const press = register(what);
  const told: NonNullable<Press['told']> = [];
  press.told = told;
  const hear = (answer: (typeof told)[number]['what']) => () => {
    note(`  ${press.thing} #${press.content}: ${answer}`);
    told.push({ what: answer, time: Date.now() });
  };
  return {
    onSuccess: hear('saved'),
    onFail: hear('failed'),
    onReplaced: hear('replaced'),
    onSentLate: hear('saved late'),
  } satisfies Partial<SavePayload<object>>;
}
