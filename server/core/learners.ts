import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

import { DEMO_PASSWORD, demoAccounts } from './demo';
import { hashPassword, isPassword } from './passwords';

export interface Profile {
  username: string;
  name?: string;
  phone?: string;
  email?: string;
  avatar?: string;
}

/** Someone who learns, with an account or as a guest. Each feature adds what it remembers of them. */
export interface Learner {
  id: number;
  /** Held by the device that signed in last; absent after a sign-out. Guests have none. */
  token?: string;
  /** Hashed. */
  password?: string;
  /** A guest is known by the device alone, and an account never by a device. */
  deviceId?: string;
  profile: Profile;
  /** The group of the app's experiments, for whoever isn't in the usual one. */
  variant?: 'B';
}

export const isGuest = ({ id, deviceId }: Learner) => !id || deviceId !== undefined;

/** Hashing is slow, by design. */
let demoHash: string | undefined;

const read = (file: string | undefined): Learner[] | undefined => {
  try {
    return file ? JSON.parse(readFileSync(file, 'utf8')) : undefined;
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === 'ENOENT') return undefined;
    throw new Error(`${file} can't be read. Delete it to start afresh.`, { cause: error });
  }
};

/**
 * All learners, kept in the file between runs, or for this run only when there is none. `newcomer`
 * is what a guest begins with who has never been here.
 */
export function openLearners(file?: string, newcomer: Partial<Learner> = {}) {
  const all = read(file) ?? [];
  let written = '';
  let timer: NodeJS.Timeout | undefined;

  const save = () => {
    clearTimeout(timer);
    timer = undefined;
    if (!file) return;
    const text = JSON.stringify(all, null, 2);
    if (text === written) return;
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(`${file}.new`, text);
    renameSync(`${file}.new`, file);
    written = text;
  };

  const add = (learner: Omit<Learner, 'id'>): Learner => {
    const added = { ...learner, id: Math.max(0, ...all.map(({ id }) => id)) + 1 };
    all.push(added);
    return added;
  };

  const byPhone = (phone?: string) =>
    all.find((learner) => !learner.deviceId && learner.profile.phone === phone);

  // A file from earlier lacks what has been added since.
  const demos = demoAccounts.map(({ account, live }) => {
    const demo = byPhone(account.profile.phone) ?? add(structuredClone(account));
    if (!demo.progress) live(demo);
    demo.password ??= demoHash ??= hashPassword(DEMO_PASSWORD);
    return demo;
  });

  return {
    all,
    add,
    save,
    saveSoon: () => {
      timer ??= setTimeout(save, 200);
    },
    byToken: (token: string) => all.find((learner) => learner.token === token),
    byPhone,
    guestOn: (deviceId: string) =>
      all.find((learner) => learner.deviceId === deviceId) ??
      add({ profile: { username: 'Bạn' }, ...structuredClone(newcomer), deviceId }),
    /** The numbers that a newcomer can sign in with, unless their password has been changed since. */
    demoPhones: () =>
      demos
        .filter(({ password }) => isPassword(DEMO_PASSWORD, password))
        .map(({ profile }) => profile.phone),
  };
}

export type Learners = ReturnType<typeof openLearners>;
