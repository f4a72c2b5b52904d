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
    /** Of a journey: at whose desk they were added. Those of one desk meet in a speaking club. */
    testDevice?: string;
  }
}

/** What a test wants the next requests of a path to meet. */
export interface SetAnswer {
  /** The end of the path, with the method before it where that matters: `PUT /user`. */
  path: string;
  /** Without a body the real answer goes out. */
  body?: unknown;
  /** The HTTP status that goes with the body. */
  httpStatus?: number;
  /** Milliseconds to wait first. */
  delay?: number;
  /** Breaks the connection off. */
  isDropped?: boolean;
  /** How many requests it holds for; all from now on when absent. */
  times?: number;
}

/** A request as a test reads it back. */
export interface Seen extends Omit<Received, 'files'> {
  files: Record<string, { name: string; type: string; size: number; base64: string }>;
}

export interface SetLearner {
  token: string;
  profile?: Partial<Profile>;
  /** For those who sign in by hand. */
  password?: string;
}

/** Makes a newcomer of an account, or of the guest on the device. */
export interface SetOnboarding {
  token?: string;
  flow: FlowName;
}

/** Where a learner stands: everything before this level and this topic is done. */
export interface SetPlace {
  /** Of an account; without one it is the guest on the device. */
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
  /** With 0, the summaries of their next lessons ask for ratings; without, they ask nothing. */
  lessonAsks?: number;
}

/** Names the device to the live scoring, whose addresses hold none. */
export const DEVICE_COOKIE = 'test-device';

function isMeant(pattern: string, { method, path }: Pick<Received, 'method' | 'path'>) {
  const [end = '', onlyMethod = method] = pattern.split(' ').reverse();
  return method === onlyMethod && path.endsWith(end);
}

/**
 * Where tests arrange answers and read requests back. Everything goes by the device id, so that
 * tests side by side on one server never meet.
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

  /** The microphone of most journeys only hums, which no real ear would let pass. */
  const earFor = (device?: string) => (reallyHeard.has(device) ? realEar : guessingEar);

  return {
    earFor,

    /** `/test/<device>/<what>` */
    answer({ method, path, query, body }: Received): Reply | undefined {
      const [, root, device, what] = path.split('/');
      if (root !== 'test' || !device) return undefined;
      const done = (data?: unknown): Reply => ({ httpStatus: 200, body: { status: 200, data } });
      if (`${method} ${what}` === 'POST answers') {
        // The newest wins.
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

    /** Notes the request and says how it is to be met. */
    async meet(received: Received): Promise<SetAnswer | undefined> {
      // Requests of the speaking club name no device.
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
