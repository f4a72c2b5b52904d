import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

import type { Learner } from './learner';
import { hashPassword, isPassword } from './passwords';

/** An account with some progress, for trying out the app. */
export interface DemoAccount {
  account: Omit<Learner, 'id' | 'password'>;
  password: string;
  /** Completes the sentence "this account …" in the server's start message. */
  meets: string;
  /** Gives a new account its progress and its other records. */
  live: (learner: Learner) => void;
  /**
   * Fields that the account got only after its first version. An account in an older data file gets them
   * too.
   */
  later?: Partial<Learner>;
}

interface Settings {
  /** The first values of a new guest's fields. */
  newcomer?: Partial<Learner>;
  demos?: DemoAccount[];
}

/** Hashes of the demo passwords, cached because hashing is slow by design. */
const demoHashes: Record<string, string> = {};

const read = (file: string | undefined): Learner[] | undefined => {
  try {
    return file ? JSON.parse(readFileSync(file, 'utf8')) : undefined;
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === 'ENOENT') return undefined;
    throw new Error(`${file} can't be read. Delete it to start afresh.`, { cause: error });
  }
};

/** Opens the store of all learners. It is saved in the file, or kept only in memory if no file is given. */
export function openLearners(file?: string, { newcomer, demos = [] }: Settings = {}) {
  const all = read(file) ?? [];
  let written = '';
  let isFailing = false;
  let timer: NodeJS.Timeout | undefined;

  const save = () => {
    clearTimeout(timer);
    timer = undefined;
    if (!file) return;
    const text = JSON.stringify(all, null, 2);
    if (text === written) return;
    try {
      mkdirSync(dirname(file), { recursive: true });
      writeFileSync(`${file}.new`, text);
      renameSync(`${file}.new`, file);
      written = text;
      isFailing = false;
    } catch (error) {
      // The next call of `save` tries again, so one message is enough.
      if (!isFailing)
        console.error(`The learners' progress can't be saved: ${(error as Error).message}`);
      isFailing = true;
    }
  };

  const add = (learner: Omit<Learner, 'id'>): Learner => {
    const added = { ...learner, id: Math.max(0, ...all.map(({ id }) => id)) + 1 };
    all.push(added);
    return added;
  };

  const byPhone = (phone?: string) =>
    all.find((learner) => !learner.deviceId && learner.profile.phone === phone);

  // Adds the demo accounts that an older data file lacks, and the newer fields of the others.
  const demoLearners = demos.map(({ account, password, meets, live, later }) => {
    const learner = byPhone(account.profile.phone) ?? add(structuredClone(account));
    if (!learner.progress) live(learner);
    Object.assign(learner, { ...structuredClone(later), ...learner });
    learner.password ??= demoHashes[password] ??= hashPassword(password);
    return { learner, password, meets };
  });

  return {
    all,
    add,
    save,
    saveSoon: () => {
      timer ??= setTimeout(save, 200);
    },
    byId: (id: number) => all.find((learner) => learner.id === id),
    byToken: (token: string) => all.find((learner) => learner.token === token),
    byPhone,
    guestOn: (deviceId: string) =>
      all.find((learner) => learner.deviceId === deviceId) ??
      add({ profile: { username: 'Bạn' }, ...structuredClone(newcomer), deviceId }),
    /**
     * The phone numbers and passwords of the demo accounts. Accounts whose password has been changed are
     * left out.
     */
    demoSignIns: () =>
      demoLearners
        .filter(({ learner, password }) => isPassword(password, learner.password))
        .map(({ learner, password, meets }) => ({ phone: learner.profile.phone, password, meets })),
  };
}

export type Learners = ReturnType<typeof openLearners>;
