import { GlobalVariable } from '#/services/global-variable';
import { isUndecided, sendDraft } from '#/services/http/client';
import type { ApiResponse, Failure } from '#/services/http/types';
import { reportProblem } from '#/services/problems';

import { isSuccess, SOMEBODY_ELSE, toFailure } from '../answer';
import { reloadRoad } from '../flags';
import { asChange } from '../newest-choice';
import { store } from '../store';
import { keepSaves } from './device-copy';
import {
  findUnsent,
  holdsUpOthers,
  isOld,
  isTheirs,
  mustWaitFor,
  presentLearner,
  saves,
  type Compose,
  type Press,
  type Unsent,
} from './unsent';
import { untilConnected } from './until-connected';

/**
 * A try that begins within this many milliseconds after a press may fail because of a hiccup of the line. The
 * learner is told only if a later try fails, too.
 */
const HICCUP = 1000;

/** Nobody waits longer than this for an answer, in milliseconds. The save goes on behind them. */
const PATIENCE = 30_000;

/** Milliseconds until a failed save is sent again if nobody waits for it. Older saves rest longer. */
const REST = 5000;

/**
 * How many saves that nobody waits for are sent at once. On a slow line, more of them would all take too long,
 * again and again. Saves that hold up no others have as many places of their own, because some may never be
 * answered.
 */
const AT_ONCE = 4;

/** How long `sendUnsent` waits at most, in milliseconds. */
const SHORT_PATIENCE = 3000;

/** What somebody is told whose save has been replaced by a newer one for the same thing. */
export const REPLACED: Failure = { cause: 'A newer request has taken over.' };

const isAwaited = ({ presses }: Unsent) => presses.some(({ isTold }) => !isTold);

/** Tells somebody that their save couldn't be sent yet. */
function tell(save: Unsent, press: Press, failure: Failure) {
  press.isTold = true;
  // A save that has left this tab's outbox was given up when somebody signed in or out.
  if (!saves.has(save) || !isTheirs(save)) press.reject(SOMEBODY_ELSE);
  else if (press.compose !== save.compose) press.reject(REPLACED);
  else press.reject({ ...failure, isSentLater: true });
}

/** Tells those whose request a newer one has replaced. One that is under way may still get an answer. */
function rejectReplaced(save: Unsent) {
  const isCurrent = ({ compose }: Press) => compose === save.compose || compose === save.sent;
  for (const press of save.presses) if (!isCurrent(press)) press.reject(REPLACED);
  save.presses = save.presses.filter(isCurrent);
}

/** Reports an error of the app. A refusal of the server is none. */
const report = (error: unknown) => error instanceof Error && reportProblem('answer', error);

/** When the server last accepted or refused a save, in milliseconds. */
let lastAnswer = 0;

/** The server has accepted or refused a request. */
function settle(save: Unsent, sent: Compose, answer: Promise<ApiResponse>) {
  lastAnswer = Date.now();
  // The road has waited three seconds for a press, but not for what is sent in the background.
  const isRoadStale = !isAwaited(save) || Date.now() - save.time > SHORT_PATIENCE;
  if (save.compose === sent) saves.delete(save);
  // The server can be reached, so the other saves may get through, too.
  for (const other of findUnsent()) other.next = 0;
  for (const press of save.presses) {
    if (press.compose !== sent) continue;
    if (!isTheirs(save)) press.reject(SOMEBODY_ELSE);
    else if (!press.isTold) press.resolve(answer);
    else if (save.compose === sent) answer.then(press.onLate).catch(report);
  }
  save.presses = save.presses.filter(({ compose }) => compose !== sent);
  if (isRoadStale) store.dispatch(reloadRoad());
}

/** One try to send a save. */
interface Try {
  sent: Compose;
  start: number;
  /** Whether the server had answered others by then, since the save had become old. */
  isLineFine: boolean;
}

/** Finds out why others needn't wait for a save whose last try has just failed. Undefined if they must. */
function findTrouble(save: Unsent, { start, isLineFine }: Try, { problem }: Failure) {
  // No try takes longer than `PATIENCE`, unless the phone sleeps. That time doesn't count.
  const hasSlept = Date.now() > start + PATIENCE + HICCUP;
  if (!isAwaited(save)) {
    if (/^(SERVER|CLIENT)_ERROR$/.test(`${problem}`)) return 'faulty';
    // The server never answers some saves, but then others still get through.
    if (isLineFine && !hasSlept && problem === 'TIMEOUT_ERROR') return 'unanswered';
  }
  return isOld(save, hasSlept ? start + PATIENCE : Date.now()) ? 'old' : undefined;
}

/** A try has failed. Tells those who pressed well before it began, and plans the next one. */
function rest(save: Unsent, last: Try, failure: Failure) {
  const { sent, start } = last;
  const tellEarlier = (failed: Unsent) =>
    failed.presses
      .filter(({ isTold, since }) => !isTold && since + HICCUP <= start)
      .forEach((press) => tell(failed, press, failure));

  rejectReplaced(save);
  tellEarlier(save);
  save.trouble = findTrouble(save, last, failure);
  save.next = Infinity;
  const heldUp = findUnsent().filter((other) => mustWaitFor(other, save));
  heldUp.forEach(tellEarlier);
  const now = Date.now();
  if (save.compose !== sent) save.next = 0;
  else if ([save, ...heldUp].some(isAwaited)) save.next = now + HICCUP;
  // Counted from the start of the try, because the phone may have slept since.
  else save.next = Math.max(now + REST, start + (start - save.time) / 4);
}

async function attempt(save: Unsent) {
  const { compose, changes } = save;
  const start = Date.now();
  // If the clock has been set back, `lastAnswer` may be in the future.
  const isLineFine = lastAnswer <= start && isOld(save, lastAnswer);
  save.request = compose();
  save.sent = compose;
  const answer = (changes ? asChange(changes, sendDraft) : sendDraft)(save.request);
  const failure = await answer.then((reply) => (isSuccess(reply) ? undefined : reply), toFailure);
  save.sent = undefined;

  // A result that is refused right after the press is tried once more. The end of a lesson isn't, because
  // whoever waits for it can press again.
  const isDoubtful = !save.isEnd && save.presses.some(({ since }) => start < since + HICCUP);
  if (failure && (isUndecided(failure) || isDoubtful)) {
    rest(save, { sent: compose, start, isLineFine }, failure);
  } else settle(save, compose, answer);
  sendDue();
}

let timer: ReturnType<typeof setTimeout> | undefined;
/** Called once no save is awaited, or under way and likely to arrive. */
let whenQuiet: (() => void)[] = [];

/** Sends the saves that are due, and plans the next tries. Called after each change of the outbox. */
function sendDue() {
  const unsent = findUnsent();
  for (const save of unsent) {
    const isDue = !save.sent && save.next <= Date.now();
    const inBackground = unsent.filter(
      (other) => other.sent && !isAwaited(other) && holdsUpOthers(other) === holdsUpOthers(save),
    );
    const hasRoom = isAwaited(save) || inBackground.length < AT_ONCE;
    const isHeldUp = unsent.some((earlier) => mustWaitFor(save, earlier));
    if (isDue && hasRoom && !isHeldUp) void attempt(save);
  }
  clearTimeout(timer);
  const resting = unsent.filter(({ sent, next }) => !sent && next > Date.now());
  const next = Math.min(...resting.map((save) => save.next));
  if (resting.length) timer = setTimeout(wake, next - Date.now());

  const isExpected = (save: Unsent) =>
    isAwaited(save) || (save.sent && save.trouble !== 'unanswered');
  if (!unsent.some(isExpected)) {
    whenQuiet.forEach((resolve) => resolve());
    whenQuiet = [];
  }
  keepSaves();
}

async function wake() {
  if (findUnsent().some(isAwaited)) return sendDue();
  // In the background, all become due together, so that old results still go before the ends that need them.
  await untilConnected();
  return hurry();
}

/** Tries at once to send all unsent saves. If the clock has been set back, none stays in the future. */
export function hurry() {
  const now = Date.now();
  for (const save of findUnsent()) Object.assign(save, { next: 0, time: Math.min(save.time, now) });
  sendDue();
}

/**
 * Puts a save into the outbox, in place of the older one for the same thing. Resolves with the server's
 * reply. If that comes after the promise has been rejected, `onLate` is called with it.
 */
export async function deliver(
  given: Pick<Unsent, 'thing' | 'isEnd' | 'isPoints' | 'changes' | 'compose'>,
  onLate: Press['onLate'],
) {
  const since = Date.now();
  const request = given.compose();
  const save: Unsent = findUnsent().find(({ thing }) => thing === given.thing) ?? {
    ...given,
    request,
    learner: presentLearner(),
    token: GlobalVariable.accessToken,
    time: since,
    next: 0,
    presses: [],
  };
  saves.add(save);
  // If the same request is already waiting or under way, its answer counts for this press, too.
  const isSame = (known?: Compose) => JSON.stringify(known?.()) === JSON.stringify(request);
  const compose = [save.compose, save.sent].find(isSame) ?? given.compose;
  Object.assign(save, { compose, request, next: 0, trouble: undefined });
  // A changed result keeps its place, so that an end that waits for it still does.
  if (save.isEnd || isOld(save)) save.time = since;
  // Whoever was told of a failure has pressed again, so only the new press gets the answer.
  save.presses = save.presses.filter(({ isTold }) => !isTold);
  rejectReplaced(save);

  let patience: ReturnType<typeof setTimeout>;
  const answer = new Promise<ApiResponse>((resolve, reject) => {
    const press: Press = { compose, since, resolve, reject, onLate };
    patience = setTimeout(tell, PATIENCE, save, press, { problem: 'TIMEOUT_ERROR' });
    save.presses.push(press);
  });
  // The results before the end of a lesson go with it.
  if (save.isEnd) hurry();
  else sendDue();
  return answer.finally(() => clearTimeout(patience));
}

/**
 * Tries again to send all unsent saves. Wait for this before a sign-out, and before showing what the learner
 * has done. It takes three seconds at most, and never rejects. If a slower save arrives later, the road
 * reloads.
 */
export async function sendUnsent(): Promise<void> {
  if (!findUnsent().length) return;
  await new Promise<void>((resolve) => {
    whenQuiet.push(resolve);
    setTimeout(resolve, SHORT_PATIENCE);
    hurry();
  });
}
