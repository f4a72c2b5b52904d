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

/** Where the device keeps what has failed, apart from the store that a sign-out empties. */
const LIST = 'unsent';

/** Milliseconds for which a save is worth sending: the learner may have gone on with another phone. */
const LIFETIME = 60 * 60 * 1000;

/** Milliseconds after which a save without an answer is kept as well: the line may hang. */
const SLOW = 1000;

/** Milliseconds after which it is sent anew. Each time it's twice as long. */
const FIRST_WAIT = 5000;

/** Milliseconds for which a way out waits for all of them. */
const PATIENCE = 3000;

const GUEST = 'guest';

const REPLACED: Failure = { cause: 'A newer save has taken its place.' };

interface Save {
  /** What it is about. Of two saves for one thing, only the newer goes out. */
  thing: string;
  /** Who has earned it, by id. Absent while the server has not told who has signed in. */
  learner?: string;
  time: number;
  /** Absent until it has failed, or an answer is long in coming. */
  request?: HeldBack;
}

/** As the device keeps it. */
interface Kept extends Save {
  /** The tab of the browser that still sends it. */
  tab?: string;
  /** What the request's form says, in place of its body. */
  words?: [name: string, text: string][];
}

export interface Unsent extends Save {
  /** Sends it for whoever has it by then. */
  send: () => Promise<ApiResponse>;
  /** Tells whose it is until the id is known, and never leaves the memory. */
  token?: string;
  isReplaced?: boolean;
  /** Until the first tries are over. */
  firstTries?: Promise<void>;
  underWay?: Promise<ApiResponse>;
  /** Whoever was told that it has failed hears that it has arrived after all. */
  onSentLate?: () => void;
}

/** All that goes out from here, until the server has judged it. */
const saves = new Set<Unsent>();

function presentLearner() {
  if (currentSession() === null) return undefined;
  if (!GlobalVariable.accessToken) return GUEST;
  return GlobalVariable.userId ? String(GlobalVariable.userId) : undefined;
}

/** Whether the one who has earned it still learns here. */
export function isTheirs({ learner, token }: Pick<Unsent, 'learner' | 'token'>) {
  if (learner) return learner === presentLearner();
  return currentSession() !== null && token === GlobalVariable.accessToken;
}

const isFresh = ({ time }: Save) => Date.now() - time < LIFETIME;

async function readList() {
  const list = JSON.parse((await sealedStorage.read(LIST)) ?? '[]') as Kept[];
  return list.filter(isFresh);
}

/** What closed tabs have left of this learner's. */
async function findLeft(others: Kept[]) {
  const tabs = await findOpenTabs();
  return others.filter((kept) => isTheirs(kept) && !(kept.tab && tabs.includes(kept.tab)));
}

/** Files are left behind: what the learner has written is worth sending without them. */
function keptOf({ thing, learner, time, request }: Save, tab?: string): Kept {
  const form = request?.body;
  if (!(form instanceof FormData)) return { thing, learner, time, request, tab };
  const words: Kept['words'] = [];
  form.forEach((value, name) => {
    if (typeof value === 'string') words.push([name, value]);
  });
  return { thing, learner, time, request: { ...request!, body: undefined }, tab, words };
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

    // Another tab may be the next in which their learner signs in.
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

/** Writes down what has failed since, and what has arrived. */
function keepList(isTaking = false) {
  updating = updating
    .then(() => updateList(isTaking))
    .catch((error) => reportProblem('unsent', error));
  return updating;
}

/**
 * Notes that something is to be saved. It takes the place of an older save for the same thing. Whoever
 * calls this tries to send it, and says when those first tries are over.
 */
export function beginSave(thing: string, send: Unsent['send']) {
  for (const older of saves) {
    if (older.thing !== thing) continue;
    older.isReplaced = true;
    saves.delete(older);
  }
  const { accessToken: token } = GlobalVariable;
  const save: Unsent = { thing, learner: presentLearner(), token, time: Date.now(), send };
  let resolve = () => {};
  save.firstTries = new Promise((end) => {
    resolve = end;
  });
  saves.add(save);
  void keepList();

  function endTries() {
    save.firstTries = undefined;
    resolve();
  }
  return { save, endTries };
}

async function attempt(save: Unsent) {
  const { reply: answer, request } = begin(save.send);
  const timer = setTimeout(() => {
    save.request ??= request;
    void keepList();
  }, SLOW);
  try {
    const reply = await answer;
    saves.delete(save);
    return reply;
  } catch (failure) {
    save.request = heldBackBy(failure);
    if (save.request && !save.isReplaced) saves.add(save);
    else saves.delete(save);
    throw failure;
  } finally {
    clearTimeout(timer);
  }
}

/** One try. Who comes while one is under way gets the same reply. */
export async function trySave(save: Unsent) {
  if (save.isReplaced) throw REPLACED;
  if (!isTheirs(save)) throw SOMEBODY_ELSE;
  save.underWay ??= attempt(save).finally(() => {
    save.underWay = undefined;
    void keepList();
  });
  return save.underWay;
}

const findFailed = () =>
  [...saves]
    .filter((save) => isTheirs(save) && save.request && !save.firstTries)
    .sort((one, other) => one.time - other.time);

/** One try for each that has failed, in the order in which they were earned. */
async function sendFailed() {
  let hasArrived = false;
  for (const save of findFailed()) {
    if (!saves.has(save)) continue;
    const reply = await trySave(save).catch(() => undefined);
    if (!reply || !isSuccess(reply) || !isTheirs(save)) continue;
    hasArrived = true;
    // Whoever else waits for the same try must not tell it again.
    const { onSentLate } = save;
    save.onSentLate = undefined;
    onSentLate?.();
  }
  // The road that is shown doesn't know of them yet.
  if (hasArrived) store.dispatch(reloadRoad());
}

let timer: ReturnType<typeof setTimeout> | undefined;

/** Sends what has failed, again and again, until it has arrived. */
export function sendLater(wait = FIRST_WAIT) {
  clearTimeout(timer);
  timer = setTimeout(async () => {
    timer = undefined;
    await untilConnected();
    await sendFailed();
    if (findFailed().length && !timer) sendLater(Math.max(FIRST_WAIT, 2 * wait));
  }, wait);
}

export const hasUnsent = () => [...saves].some(isTheirs);

/**
 * Before what ends the learner's stay, or shows what they have done: all that is unsent gets one more try.
 * Ends after three seconds at most, and never rejects.
 */
export async function sendUnsent(): Promise<void> {
  if (!hasUnsent()) return;
  const firstTries = [...saves].filter(isTheirs).map((save) => save.firstTries);
  const patience = new Promise<void>((resolve) => setTimeout(resolve, PATIENCE));
  await Promise.race([Promise.all([sendFailed(), ...firstTries]), patience]);
}

/** A sign-up makes a guest's progress the new account's: what waits goes with it. */
export function handOverTo(token: string) {
  for (const save of saves) {
    if (save.learner === GUEST) Object.assign(save, { learner: undefined, token });
  }
}

/** Whoever learns from now on, after a start or a sign-in, gets sent what was kept of theirs. */
export function watchLearner() {
  let last: string | undefined;
  const takeAndSend = () => void keepList(last !== undefined).then(() => sendLater(0));
  const look = () => {
    const learner = presentLearner();
    if (learner === last) return;
    last = learner;
    // The sign-out that has just begun ends without a word to the store.
    if (currentSession() === null) void Promise.resolve().then(whenSessionSettled).then(look);
    for (const save of saves) if (isTheirs(save)) save.learner = learner;
    takeAndSend();
  };
  look();
  // The last try may be long ago, and another tab closed since.
  const returning = AppState.addEventListener('change', (state) => {
    if (state === 'active') takeAndSend();
  });
  const forget = store.subscribe(look);
  return () => {
    returning.remove();
    forget();
  };
}
