import { test as base, expect, type Locator, type Page } from '@playwright/test';
import { transformSync } from 'esbuild';
import { randomBytes, randomInt } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import type { Profile } from '../server/core/learner';
import { scramble } from '../server/core/scramble';
import {
  DEVICE_COOKIE,
  type Seen,
  type SetAnswer,
  type SetOnboarding,
  type SetPlace,
} from '../server/core/test-desk';
import type { Lengths } from '../server/features/club/club-game/game';
import type { SetTurn, Turn } from '../server/speech/live-scoring';
import defaults from '../src/constants/setting-defaults.json';
import type { SpeechCheckResult } from '../src/media/speech/types';
import { installFastClock, type Clock } from './fast-clock';

export { expect };

/** What a test can ask of the server, for its own device only. */
export class ServerDesk {
  constructor(
    private readonly address: string,
    private readonly deviceId: string,
  ) {}

  private async ask<Data>(method: string, what: string, body?: object): Promise<Data> {
    const reply = await fetch(`${this.address}/test/${this.deviceId}/${what}`, {
      method,
      headers: { Accept: 'application/json' },
      body: body && JSON.stringify(body),
    });
    const { data } = (await reply.json()) as { data: Data };
    return data;
  }

  /** Sets what the next requests of a path meet: a `body`, a `delay`, a dropped connection. */
  answer(path: string, answer: Omit<SetAnswer, 'path'>) {
    return this.ask<void>('POST', 'answers', { path, ...answer });
  }

  /** The same for an ordinary success with this result. */
  answerWith(path: string, data: unknown) {
    return this.answer(path, { body: { status: 200, data } });
  }

  /** Sets what the next pronunciation check gives. */
  answerCheck(record: SpeechCheckResult, options: Omit<SetAnswer, 'path' | 'body'> = {}) {
    const data = scramble(process.env.KEY_XOR_ENCODE || defaults.KEY_XOR_ENCODE, record);
    return this.answer('/speech', { times: 1, ...options, body: { status: 200, data } });
  }

  /** Sets what the next turn of the live scoring gives once the learner has finished. */
  answerTurn(turn: SetTurn) {
    return this.ask<void>('POST', 'turns', turn);
  }

  /** From now on the server really listens to this device, and no longer guesses by loudness. */
  askForRealEar() {
    return this.ask<void>('POST', 'ear');
  }

  /** The turns of the live scoring so far, also one that is under way. */
  turns() {
    return this.ask<Turn[]>('GET', 'turns');
  }

  /** The requests of a path so far, oldest first. */
  received(path: string) {
    return this.ask<Seen[]>('GET', `requests?path=${encodeURIComponent(path)}`);
  }

  addLearner(token: string, profile: Partial<Profile>, password?: string) {
    return this.ask<{ id: number }>('POST', 'learner', { token, profile, password });
  }

  /** Puts a learner on a road, with all that comes before the level and the topic done. */
  standAt(place: SetPlace) {
    return this.ask<void>('POST', 'place', place);
  }

  /** The learner is new, and meets this onboarding. */
  onboard(flow: SetOnboarding['flow'], token?: string) {
    return this.ask<void>('POST', 'onboarding', { flow, token });
  }

  /** Sets how many seconds the phases of games last in this device's club: with 0 the one under way ends. */
  setGame(lengths: Partial<Lengths>) {
    return this.ask<void>('POST', 'game', lengths);
  }

  /** The one-time code that this device had sent last to the phone, or to its account's e-mail. */
  code(phone: string) {
    return this.ask<string | undefined>('GET', `code?phone=${phone}`);
  }
}

/** A number nobody else has. Its last digit decides by which ways it gets codes. */
export const newPhone = (lastDigit = 2) =>
  `09${String(randomInt(10_000_000)).padStart(7, '0')}${lastDigit}`;

export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

/** In sight while the learner is on the Learn tab. */
export const learnTab = (page: Page) => page.getByRole('tab', { name: 'Learn', selected: true });

/** The server answers as it does, but for these fields of its reply. */
export const changeReply = <Data>(
  page: Page,
  address: string | RegExp,
  change: (data: Data) => object,
) =>
  page.route(address, async (route) => {
    const response = await route.fetch();
    const json = await response.json();
    Object.assign(json.data, change(json.data));
    await route.fulfill({ response, json });
  });

/** Nothing is asked of this address until the result is called: what shows meanwhile can be looked at. */
export async function holdBack(page: Page, address: RegExp) {
  let release = () => {};
  const gate = new Promise<void>((resolve) => (release = resolve));
  await page.route(address, async (route) => {
    await gate;
    await route.fallback();
  });
  return release;
}

/** What follows a lesson in the return flow is for this learner as well. */
export const joinReturnFlow = (page: Page) =>
  changeReply(page, /\/learnfeed\/level\?/, () => ({ retention_ab_type: 'B' }));

/** Where something lies once it has stopped moving. */
export async function placeAtRest(control: Locator) {
  let place: unknown;
  await expect(async () => {
    const before = place;
    place = await control.boundingBox();
    expect(place).toEqual(before);
  }).toPass({ intervals: [100] });
  return place as { x: number; y: number; width: number; height: number };
}

/** Leaves a moment of a film to play. */
export const skipToEnd = (film: Locator) =>
  film.evaluate((video: HTMLVideoElement) => {
    video.currentTime = video.duration - 0.3;
  });

/** The app's own storage code, as a script for a page. */
const sealedStorage = transformSync(
  readFileSync(join(__dirname, '../src/platform/sealed-storage.web.ts'), 'utf8'),
  { loader: 'ts', format: 'iife', globalName: 'storage' },
).code;

/** Writes the persisted state as the app itself does, before the app opens. */
export async function writeStore(page: Page, state: object) {
  const blank = '**/before-the-app';
  await page.route(blank, (route) => route.fulfill({ contentType: 'text/html', body: '' }));
  await page.goto('/before-the-app');
  await page.evaluate(
    `${sealedStorage}; storage.sealedStorage.write('root', ${JSON.stringify(JSON.stringify(state))})`,
  );
  await page.unroute(blank);
}

interface Device {
  id: string;
  baseURL?: string;
  clock: Clock;
}

/** From now on the page is that of this device. Gives the app's uncaught errors as they come. */
export async function putOnDevice(page: Page, { id, baseURL, clock }: Device) {
  if (clock === 'fast') await installFastClock(page);
  await page.context().addCookies([{ name: DEVICE_COOKIE, value: id, url: baseURL }]);
  await page.addInitScript((deviceId) => {
    // A page from the net that the app frames may have no storage.
    if (window === window.top) localStorage.setItem('device-id', deviceId);
  }, id);
  const errors: Error[] = [];
  page.on('pageerror', (error) => errors.push(error));
  return errors;
}

/** Lets the app find a new learner signed in when it opens. */
export async function signInOn(
  page: Page,
  server: ServerDesk,
  profile: Partial<Profile> = {},
  password?: string,
) {
  const token = randomBytes(16).toString('hex');
  const { id } = await server.addLearner(token, profile, password);
  await writeStore(page, { user: { access_token: token, profile: { id } } });
  return { id, token };
}

interface Fixtures {
  /** An option: `test.use({ pageClock: 'fast' })`. Lessons have the fast one by default. */
  pageClock: Clock;
  deviceId: string;
  server: ServerDesk;
  /** Lets the app find itself signed in when it opens. */
  signIn: (profile?: Partial<Profile>, password?: string) => Promise<{ id: number; token: string }>;
}

/** Every test is a learner on a device of their own. An uncaught error in the app fails it. */
export const test = base.extend<Fixtures>({
  pageClock: ['real', { option: true }],

  // The test runner reads this pattern to learn what the fixture needs.
  // oxlint-disable-next-line no-empty-pattern
  deviceId: async ({}, provide) => {
    await provide(randomBytes(8).toString('hex'));
  },

  server: async ({ baseURL, deviceId }, provide) => {
    await provide(new ServerDesk(baseURL ?? '', deviceId));
  },

  page: async ({ page, baseURL, deviceId, pageClock }, provide) => {
    const errors = await putOnDevice(page, { id: deviceId, baseURL, clock: pageClock });
    await provide(page);
    expect(errors).toEqual([]);
  },

  signIn: async ({ page, server }, provide) => {
    await provide((profile, password) => signInOn(page, server, profile, password));
  },
});
