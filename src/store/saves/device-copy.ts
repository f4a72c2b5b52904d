import { sealedStorage } from '#/platform/sealed-storage';
import { findOpenTabs, keepOthersOut, showTab, TAB } from '#/platform/tabs';
import { reportProblem } from '#/services/problems';

import { findUnsent, isFresh, isTheirs, saves, type Save } from './unsent';

/**
 * The device's storage key for unsent saves. They are kept outside the store, because a sign-out empties the
 * store.
 */
const LIST = 'unsent';

/**
 * Milliseconds until a change of the outbox is written down. Most saves are answered before that, and never
 * get into the list.
 */
const DELAY = 300;

/** A save as it is kept on the device. */
interface Kept extends Save {
  /** The browser tab that is still trying to send the save. Absent if any tab may take it over. */
  tab?: string;
  /** The text fields of the request's form, kept in place of its body. */
  words?: [name: string, text: string][];
}

/**
 * Makes the copy of a save that the device keeps. A form's files can't be kept, but the learner's text is
 * worth sending without them.
 */
function keptOf(save: Save, tab?: string): Kept {
  const { thing, learner, time, isEnd, isPoints, changes, request } = save;
  const kept: Kept = { thing, learner, time, isEnd, isPoints, changes, request, tab };
  if (!(request.body instanceof FormData)) return kept;
  const words: Kept['words'] = [];
  request.body.forEach((value, name) => {
    if (typeof value === 'string') words.push([name, value]);
  });
  return { ...kept, request: { ...request, body: undefined }, words };
}

/**
 * What this tab has taken over since it last wrote the list. While the device is full, the list still
 * contains these saves, even if they have been sent.
 */
const taken = new Set<string>();
const idOf = ({ learner, time, thing }: Save) => `${learner} ${time} ${thing}`;

function takeOver(kept: Kept) {
  taken.add(idOf(kept));
  const request = { ...kept.request };
  if (kept.words) {
    const form = new FormData();
    kept.words.forEach(([name, text]) => form.append(name, text));
    request.body = form;
  }
  const own = findUnsent().find(({ thing }) => thing === kept.thing);
  const compose = () => request;
  if (!own) saves.add({ ...kept, request, compose, next: 0, presses: [] });
  else if (own.time < kept.time) Object.assign(own, { request, compose, time: kept.time });
}

let isListed = false;

async function updateList(isTaking: boolean) {
  for (const save of saves) if (!isFresh(save) && !save.sent) saves.delete(save);
  if (!isTaking && !isListed && !saves.size) return;

  await keepOthersOut(LIST, async () => {
    const listed = JSON.parse((await sealedStorage.read(LIST)) ?? '[]') as Kept[];
    const findOthers = () =>
      listed.filter((kept) => isFresh(kept) && kept.tab !== TAB && !taken.has(idOf(kept)));
    if (isTaking) {
      const tabs = await findOpenTabs();
      const isLeft = ({ tab }: Kept) => !(tab && tabs.includes(tab));
      findOthers().filter(isTheirs).filter(isLeft).forEach(takeOver);
    }

    // This tab gives up the saves of other learners, because they may sign in next in another tab.
    const released = [...saves].filter((save) => !isTheirs(save) && !save.sent);
    // Nothing can be kept for a learner until the server has said who they are.
    const own = [...saves]
      .filter(({ learner }) => learner)
      .map((save) => keptOf(save, released.includes(save) ? undefined : TAB));
    if (own.length) await showTab();
    const list = JSON.stringify([...findOthers(), ...own]);
    if (list !== JSON.stringify(listed)) await sealedStorage.write(LIST, list);
    taken.clear();
    released.forEach((save) => saves.delete(save));
    isListed = own.some((kept) => kept.tab);
  });
}

let updating = Promise.resolve();
let timer: ReturnType<typeof setTimeout> | undefined;

/**
 * Updates the device's list of unsent saves. With `isTaking`, this tab also takes over the current learner's
 * saves that no other open tab is trying to send. If the device's storage is busy, it tries once more.
 */
export function updateCopy(isTaking = false) {
  timer = undefined;
  const update = () => updateList(isTaking);
  updating = updating
    .then(update)
    .catch(() => new Promise((resolve) => setTimeout(resolve, DELAY)).then(update))
    .catch((error) => reportProblem('unsent', error));
  return updating;
}

/**
 * Keeps the outbox on the device, in case the app closes. A list that exists is corrected at once, so that
 * nothing in it is sent again.
 */
export function keepSaves() {
  timer ??= setTimeout(updateCopy, isListed ? 0 : DELAY);
}
