import { AppState } from 'react-native';

import { sealedStorage } from '#/platform/sealed-storage';
import { findOpenTabs, keepOthersOut, showTab, TAB } from '#/platform/tabs';
import { GlobalVariable } from '#/services/global-variable';
import { begin, heldBackBy, sendAgain, type HeldBack } from '#/services/http/client';
import { currentSession, whenSessionSettled } from '#/services/http/session';
import type { ApiResponse, Failure } from '#/services/http/types';
import { reportProblem } from '#/services/problems';
import { isSuccess, SOMEBODY_ELSE } from '#/store/answer';
import { reloadRoad } from '#/store/flags';
import { store } from '#/store/store';

import { untilConnected } from './until-connected';

/**
 * The device's storage key for failed saves. They are kept outside the store, because a sign-out empties the
 * store.
 */
const LIST = 'unsent';

/**
 * Milliseconds after which an unsent save is dropped. An older one might undo what the learner has done on
 * another phone since.
 */
const LIFETIME = 60 * 60 * 1000;

/**
 * A save that has had no reply for this many milliseconds is kept on the device, in case the app closes
 * before a reply comes.
 */
const SLOW = 1000;

/** Milliseconds until failed saves are sent again. The wait doubles each time. */
const FIRST_WAIT = 5000;

/**
 * How long to wait for unsent saves, in milliseconds. `sendUnsent` never waits longer. The end of a lesson
 * waits until no save has arrived for this long.
 */
const PATIENCE = 3000;

/**
 * Milliseconds for which the end of a lesson waits for results that can't be sent. A result that never gets
 * through must not hold up the end for good.
 */
const HELD_UP = 10 * 60 * 1000;

const GUEST = 'guest';

const REPLACED: Failure = { cause: 'A newer save has taken its place.' };

interface Save {
  /** Names what is saved. A newer save for the same thing replaces an older one. */
  thing: string;
  /** The id of the learner who earned it, or `GUEST`. Absent until the server has said who has signed in. */
  learner?: string;
  /** When it was earned, in milliseconds. No two saves of a tab have the same time. */
  time: number;
  /**
   * Set for the end of a lesson or test. The server computes its reply from the results that have arrived, so
   * these are sent first.
   */
  isEnd?: boolean;
  /**
   * The request to send again. Absent until the save has failed, or has had no reply for `SLOW`
   * milliseconds.
   */
  request?: HeldBack;
}

/** A save as it is kept on the device. */
interface Kept extends Save {
  /** The browser tab that is still trying to send the save. Absent if any tab may take it over. */
  tab?: string;
  /** The text fields of the request's form, kept in place of its body. */
  words?: [name: string, text: string][];
}

type Sending = ReturnType<typeof begin<ApiResponse>>;

export interface Unsent extends Save {
  /** The data to save, as text. Absent after a restart. */
  content?: string;
  /** Sends the request as the learner who is signed in by then. */
  send: () => Promise<ApiResponse>;
  /**
   * The learner's access token, which identifies them until their id is known. It is never kept on the
   * device.
   */
  token?: string;
  isReplaced?: boolean;
  /**
   * Resolves when the caller of `beginSave` has stopped trying to send the save, with whether it has arrived.
   * Absent after that.
   */
  firstTries?: Promise<boolean>;
  underWay?: Promise<ApiResponse>;
  /** The request that has had no reply yet. */
  sending?: Sending;
  /** Called with the reply's `data` when a save that was reported as failed has arrived after all. */
  onSentLate?: (result: unknown) => void;
}

/** This tab's saves that the server has neither accepted nor refused yet. */
const saves = new Set<Unsent>();

function presentLearner() {
  if (currentSession() === null) return undefined;
  if (!GlobalVariable.accessToken) return GUEST;
  return GlobalVariable.userId ? String(GlobalVariable.userId) : undefined;
}

/** Whether the save belongs to the current learner. */
export function isTheirs({ learner, token }: Pick<Unsent, 'learner' | 'token'>) {
  if (learner) return learner === presentLearner();
  return currentSession() !== null && token === GlobalVariable.accessToken;
}

const isFresh = ({ time }: Save) => Date.now() - time < LIFETIME;

async function readList() {
  const list = JSON.parse((await sealedStorage.read(LIST)) ?? '[]') as Kept[];
  return list.filter(isFresh);
}

/** Finds the current learner's saves that no open tab is trying to send. */
async function findLeft(others: Kept[]) {
  const tabs = await findOpenTabs();
  return others.filter((kept) => isTheirs(kept) && !(kept.tab && tabs.includes(kept.tab)));
}

/**
 * Makes the copy of a save that the device keeps. A form's files can't be kept, but the learner's text is
 * worth sending without them.
 */
function keptOf({ thing, learner, time, isEnd, request }: Save, tab?: string): Kept {
  const form = request?.body;
  if (!(form instanceof FormData)) return { thing, learner, time, isEnd, request, tab };
  const words: Kept['words'] = [];
  form.forEach((value, name) => {
    if (typeof value === 'string') words.push([name, value]);
  });
  return { thing, learner, time, isEnd, request: { ...request!, body: undefined }, tab, words };
}

function takeOver({ words, ...kept }: Kept) {
  const isOlder = [...saves].some(({ thing, time }) => thing === kept.thing && time > kept.time);
  if (isOlder) return;
  const form = words && new FormData();
  words?.forEach(([name, text]) => form!.append(name, text));
  const request = form ? { ...kept.request!, body: form } : kept.request!;
  saves.add({ ...kept, request, send: () => sendAgain(request) });
}

let isListed = false;

async function updateList(isTaking: boolean) {
  for (const save of saves) if (!isFresh(save)) saves.delete(save);
  const hasFailed = [...saves].some(({ request }) => request);
  if (!isTaking && !isListed && !hasFailed) return;

  await keepOthersOut(LIST, async () => {
    const listed = await readList();
    const others = listed.filter((kept) => kept.tab !== TAB);
    const left = isTaking ? await findLeft(others) : [];
    left.forEach(takeOver);

    // This tab gives up the saves of other learners, because they may sign in next in another tab.
    const released = [...saves].filter((save) => !isTheirs(save) && !save.underWay);
    const own = [...saves]
      .filter(({ learner, request }) => learner && request)
      .map((save) => keptOf(save, released.includes(save) ? undefined : TAB));
    if (own.length) await showTab();
    const list = JSON.stringify([...others.filter((kept) => !left.includes(kept)), ...own]);
    if (list !== JSON.stringify(listed)) await sealedStorage.write(LIST, list);
    released.forEach((save) => saves.delete(save));
    isListed = own.some((kept) => kept.tab);
  });
}

let updating = Promise.resolve();

/**
 * Updates the device's list of unsent saves. With `isTaking`, this tab also takes over the current learner's
 * saves that no other open tab is trying to send.
 */
function keepList(isTaking = false) {
  updating = updating
    .then(() => updateList(isTaking))
    .catch((error) => reportProblem('unsent', error));
  return updating;
}

let lastTime = 0;

/**
 * Registers a save, which replaces the learner's older one for the same thing. If that one had the same data
 * and is under way, its reply counts for the new save, too. The caller tries to send the save, and calls
 * `endTries` when those first tries are over.
 */
export function beginSave(given: Pick<Unsent, 'thing' | 'content' | 'isEnd' | 'send'>) {
  const { accessToken: token } = GlobalVariable;
  lastTime = Math.max(lastTime + 1, Date.now());
  const save: Unsent = { ...given, learner: presentLearner(), token, time: lastTime };
  for (const older of saves) {
    if (older.thing !== save.thing || !isTheirs(older)) continue;
    if (older.content === save.content) {
      save.sending = older.sending;
      // Stays on the device, in case the app closes before the new save has been sent.
      save.request = older.request;
    }
    older.isReplaced = true;
    older.onSentLate = undefined;
    saves.delete(older);
  }
  let resolve: (hasArrived: boolean) => void;
  save.firstTries = new Promise((end) => {
    resolve = end;
  });
  saves.add(save);
  void keepList();

  function endTries(hasArrived: boolean) {
    save.firstTries = undefined;
    resolve(hasArrived);
  }
  return { save, endTries };
}

let lastArrival = 0;

function checkPlace(save: Unsent) {
  if (save.isReplaced) throw REPLACED;
  if (!isTheirs(save)) throw SOMEBODY_ELSE;
}

async function attempt(save: Unsent) {
  if (save.isEnd && save.firstTries && !save.sending) {
    await Promise.race([sendAll(save.time), untilStalled()]);
    checkPlace(save);
  }
  save.sending ??= begin(save.send);
  const { reply: answer, request } = save.sending;
  const timer = setTimeout(() => {
    save.request ??= request;
    void keepList();
  }, SLOW);
  try {
    const reply = await answer;
    saves.delete(save);
    lastArrival = Date.now();
    return reply;
  } catch (failure) {
    save.request = heldBackBy(failure);
    if (save.request && !save.isReplaced) saves.add(save);
    else saves.delete(save);
    throw failure;
  } finally {
    clearTimeout(timer);
    save.sending = undefined;
  }
}

/** Tries once to send a save. If a try is already under way, waits for its reply instead. */
export async function trySave(save: Unsent) {
  checkPlace(save);
  save.underWay ??= attempt(save).finally(() => {
    save.underWay = undefined;
    void keepList();
  });
  return save.underWay;
}

/** Finds the learner's unsent saves that were earned before the given time. */
const findUnsent = (before = Infinity) =>
  [...saves].filter((save) => isTheirs(save) && save.time < before);

export const hasUnsent = () => findUnsent().length > 0;

/** Finds the failed saves that were earned before the given time, oldest first. */
const findFailed = (before?: number) =>
  findUnsent(before)
    .filter((save) => save.request && !save.firstTries)
    .sort((one, other) => one.time - other.time);

/** Whether the first tries of a result are still going on. */
const isResultUnderWay = () => findUnsent().some((save) => save.firstTries && !save.isEnd);

/**
 * Tries once to send each failed save, in the order in which they were earned. The end of a lesson is skipped
 * while results are still unsent.
 */
async function sendFailed(before?: number) {
  let hasArrived = false;
  let hasFailed = false;
  for (const save of findFailed(before)) {
    if (!saves.has(save)) continue;
    const isEarly = save.isEnd && (hasFailed || isResultUnderWay());
    if (isEarly && Date.now() - save.time < HELD_UP) continue;
    const reply = await trySave(save).catch(() => undefined);
    hasFailed ||= !reply && saves.has(save);
    if (!reply || !isSuccess(reply) || !isTheirs(save)) continue;
    hasArrived = true;
    // Another call may be waiting for the same try. It must not call `onSentLate` a second time.
    const { onSentLate } = save;
    save.onSentLate = undefined;
    try {
      onSentLate?.(reply.data);
    } catch (error) {
      reportProblem('answer', error);
    }
  }
  // The road on the screen doesn't show these saves yet.
  if (hasArrived) store.dispatch(reloadRoad());
}

let timer: ReturnType<typeof setTimeout> | undefined;

/** Sends the failed saves after `wait` milliseconds, again and again until none is left. */
export function sendLater(wait = FIRST_WAIT) {
  clearTimeout(timer);
  timer = setTimeout(async () => {
    timer = undefined;
    await untilConnected();
    await sendFailed();
    if (findFailed().length && !timer) sendLater(Math.max(FIRST_WAIT, 2 * wait));
  }, wait);
}

/**
 * Sends all unsent saves, or only those that were earned before the given time. If some of them get through,
 * the others are tried again, because the server can be reached.
 */
async function sendAll(before?: number): Promise<void> {
  const unsent = findUnsent(before);
  await Promise.all([sendFailed(before), ...unsent.map((save) => save.firstTries)]);
  const left = unsent.filter((save) => saves.has(save));
  if (left.length && left.length < unsent.length) await sendAll(before);
}

/** Resolves once no save has arrived for three seconds. */
async function untilStalled(start = Date.now()): Promise<void> {
  const left = Math.max(start, lastArrival) + PATIENCE - Date.now();
  if (left <= 0) return undefined;
  await new Promise((resolve) => setTimeout(resolve, left));
  return untilStalled(start);
}

/**
 * Tries again to send all unsent saves. Wait for this before a sign-out, and before showing what the learner
 * has done. It takes three seconds at most, and never rejects. If a slower save arrives later, the road
 * reloads.
 */
export async function sendUnsent(): Promise<void> {
  if (!hasUnsent()) return;
  const firstTries = Promise.all(findUnsent().map((save) => save.firstTries));
  const isLate = await Promise.race([
    sendAll().then(() => false),
    new Promise<true>((resolve) => setTimeout(() => resolve(true), PATIENCE)),
  ]);
  if (!isLate) return;
  void firstTries.then((haveArrived) => {
    if (haveArrived.some(Boolean)) store.dispatch(reloadRoad());
  });
}

/** Hands a guest's unsent saves over to the account that they have just created. */
export function handOverTo(token: string) {
  for (const save of saves) {
    if (save.learner === GUEST) Object.assign(save, { learner: undefined, token });
  }
}

/**
 * Sends the saves that the device has kept for the current learner: at the start, after a sign-in, and when
 * the learner returns to the app. Returns a function that stops this.
 */
export function watchLearner() {
  let last: string | undefined;
  const takeAndSend = () => void keepList(last !== undefined).then(() => sendLater(0));
  const look = () => {
    const learner = presentLearner();
    if (learner === last) return;
    last = learner;
    // `look` usually runs when the store changes, but the end of a sign-out doesn't change the store.
    if (currentSession() === null) void Promise.resolve().then(whenSessionSettled).then(look);
    for (const save of saves) if (isTheirs(save)) save.learner = learner;
    takeAndSend();
  };
  look();
  // When the learner returns, the last try may have been long ago, and another tab may have closed since. So
  // the saves are sent again at once.
  const returning = AppState.addEventListener('change', (state) => {
    if (state === 'active') takeAndSend();
  });
  const forget = store.subscribe(look);
  return () => {
    returning.remove();
    forget();
  };
}
