import { setTimeout as wait } from 'node:timers/promises';

import { lastCode } from '../features/account/accounts/codes';
import { clubOf } from '../features/club/club-base/clubs';
import { guessingEar } from '../speech/guess';
import type { MeetTurn, SetTurn, Turn } from '../speech/live-scoring';
import { realEar } from '../speech/real-ear';
import { deviceOf, type Received } from './call';
import type { Reply } from './dispatch';
import type { Learner, Profile } from './learner';
import type { Learners } from './learners';
import { newcomerIn, type FlowName } from './newcomers';
import { holderOf } from './passes';
import { hashPassword } from './passwords';
import { progressAt, type Progress } from './progress';

declare module './learner' {
  interface Learner {
    /**
     * The device of the journey that added this learner. Each journey has its own speaking club, in which
     * only its learners meet.
     */
    testDevice?: string;
  }
}

/** What a test arranges for the next requests to a path. */
export interface SetAnswer {
  /** The end of the path. The method can come before it: `PUT /user`. */
  path: string;
  /** The reply. Without it, the server sends its real one. */
  body?: unknown;
  /** The HTTP status that goes with the body. */
  httpStatus?: number;
  /** Milliseconds to wait before the reply. */
  delay?: number;
  /** Drops the connection instead of replying. */
  isDropped?: boolean;
  /** The number of requests that get this answer. By default, all get it. */
  times?: number;
}

/** A received request, as tests read it back. */
export interface Seen extends Omit<Received, 'files'> {
  files: Record<string, { name: string; type: string; size: number; base64: string }>;
}

interface SetLearner {
  token: string;
  profile?: Partial<Profile>;
  /** Only needed if the journey fills in the sign-in form. */
  password?: string;
}

/** Starts an onboarding for the account with this token, or for the device's guest if there is no token. */
export interface SetOnboarding {
  token?: string;
  flow: FlowName;
}

/** Where to put a learner: everything before this level and this topic counts as done. */
export interface SetPlace {
  /** The token of an account. Without it, the guest on the device is meant. */
  token?: string;
  road?: Learner['road'];
  plans?: Learner['plans'];
  level?: number;
  topic?: number;
  /** Done parts of further missions, by the mission's id. */
  missions?: Progress['missions'];
  /** Further lessons that are done. */
  lessons?: Progress['lessons'];
  season?: Learner['season'];
  /**
   * After some lessons, the server asks the learner a question, such as how they rate the app. This is how
   * many of these questions have been asked already. By default, none are left.
   */
  lessonAsks?: number;
}

/**
 * The cookie with the device's id. Only live scoring reads it, because its addresses don't contain the id.
 */
export const DEVICE_COOKIE = 'test-device';

function isMeant(pattern: string, { method, path }: Pick<Received, 'method' | 'path'>) {
  const [end = '', onlyMethod = method] = pattern.split(' ').reverse();
  return method === onlyMethod && path.endsWith(end);
}

/**
 * Where tests arrange replies and read requests back. Everything is kept by device id, so that tests that
 * run at the same time on one server don't affect each other.
 */
export function openTestDesk(learners: Learners) {
  const answers = new Map<string, SetAnswer[]>();
  const seen = new Map<string, Seen[]>();
  const turnsToCome = new Map<string, SetTurn[]>();
  const turns = new Map<string, Turn[]>();
  const reallyHeard = new Set<string | undefined>();

  const at = <Item>(map: Map<string, Item[]>, device: string) => {
    const list = map.get(device) ?? [];
    map.set(device, list);
    return list;
  };

  /**
   * The speech recognition for a device. Most journeys only play a tone into the microphone, which the real
   * ear would reject. So they get an ear that guesses.
   */
  const earFor = (device?: string) => (reallyHeard.has(device) ? realEar : guessingEar);

  return {
    earFor,

    /** Answers the requests that tests send to the desk itself, at `/test/<device>/<what>`. */
    answer({ method, path, query, body }: Received): Reply | undefined {
      const [, root, device, what] = path.split('/');
      if (root !== 'test' || !device) return undefined;
      const done = (data?: unknown): Reply => ({ httpStatus: 200, body: { status: 200, data } });
      if (`${method} ${what}` === 'POST answers') {
        // The answer that was set last wins.
        at(answers, device).unshift(body as unknown as SetAnswer);
        return done();
      }
      if (`${method} ${what}` === 'GET requests') {
        return done(at(seen, device).filter((request) => isMeant(query.path ?? '', request)));
      }
      if (`${method} ${what}` === 'GET code') {
        return done(lastCode(query.phone ?? '', device));
      }
      if (`${method} ${what}` === 'POST turns') {
        at(turnsToCome, device).push(body as unknown as SetTurn);
        return done();
      }
      if (`${method} ${what}` === 'GET turns') return done(at(turns, device));
      if (`${method} ${what}` === 'POST ear') {
        reallyHeard.add(device);
        realEar.wake();
        return done();
      }
      if (`${method} ${what}` === 'POST learner') {
        const { token, profile, password } = body as unknown as SetLearner;
        const learner = learners.add({
          token,
          profile: { username: 'Minh An', ...profile },
          testDevice: device,
        });
        if (password) learner.password = hashPassword(password);
        return done(learner);
      }
      if (`${method} ${what}` === 'POST game') {
        const { lengths } = clubOf({ learners, learner: { testDevice: device } });
        Object.assign(lengths, body);
        return done();
      }
      if (`${method} ${what}` === 'POST place') {
        const {
          token,
          road,
          plans,
          missions,
          lessons = [],
          season,
          lessonAsks = Infinity,
          ...place
        } = body as unknown as SetPlace;
        const learner = token ? learners.byToken(token) : learners.guestOn(device);
        const progress = progressAt(place);
        Object.assign(progress.missions, missions);
        progress.lessons.push(...lessons);
        return done(
          learner && Object.assign(learner, { road, plans, progress, season, lessonAsks }),
        );
      }
      if (`${method} ${what}` === 'POST onboarding') {
        const { token, flow } = body as unknown as SetOnboarding;
        const learner = token ? learners.byToken(token) : learners.guestOn(device);
        return done(
          learner && Object.assign(learner, token ? { onboarding: { flow } } : newcomerIn(flow)),
        );
      }
      return undefined;
    },

    /** Records a request, and returns the answer that a test has arranged for it. */
    async meet(received: Received): Promise<SetAnswer | undefined> {
      // Requests of the speaking club don't name the device, so it is looked up in the learner who sent
      // them.
      const holder = holderOf(learners, received.headers.authorization);
      const device = deviceOf(received) ?? holder?.testDevice;
      if (!device) return undefined;
      const files = Object.entries(received.files).map(async ([part, file]) => {
        const { name, type, size } = file;
        const base64 = Buffer.from(await file.arrayBuffer()).toString('base64');
        return [part, { name, type, size, base64 }];
      });
      at(seen, device).push({ ...received, files: Object.fromEntries(await Promise.all(files)) });

      const mine = at(answers, device);
      const answer = mine.find(({ path }) => isMeant(path, received));
      if (!answer) return undefined;
      if (answer.times && !--answer.times) mine.splice(mine.indexOf(answer), 1);
      if (answer.delay) await wait(answer.delay);
      return answer;
    },

    meetTurn: (({ headers }, turn) => {
      const [, device] = headers.cookie?.match(`${DEVICE_COOKIE}=(\\w+)`) ?? [];
      const ear = earFor(device);
      if (!device) return { ear };
      at(turns, device).push(turn);
      return { ear, set: at(turnsToCome, device).shift() };
    }) satisfies MeetTurn,
  };
}
