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

/** What a test can ask the local server to do. It only affects the test's own device. */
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

  /**
   * Sets how the server answers the next requests to a path: with a `body`, after a `delay`, or not at all.
   */
  answer(path: string, answer: Omit<SetAnswer, 'path'>) {
    return this.ask<void>('POST', 'answers', { path, ...answer });
  }

  /** Makes the next requests to a path succeed with this data. */
  answerWith(path: string, data: unknown) {
    return this.answer(path, { body: { status: 200, data } });
  }

  /** Sets the result of the next pronunciation check. */
  answerCheck(record: SpeechCheckResult, options: Omit<SetAnswer, 'path' | 'body'> = {}) {
    const data = scramble(process.env.KEY_XOR_ENCODE || defaults.KEY_XOR_ENCODE, record);
    return this.answer('/speech', { times: 1, ...options, body: { status: 200, data } });
  }

  /**
   * Sets the result of the next live scoring. The server sends it when the learner has finished speaking.
   */
  answerTurn(turn: SetTurn) {
    return this.ask<void>('POST', 'turns', turn);
  }

  /**
   * Makes the server recognise what this device records. By default, it only guesses from the length and
   * loudness of a recording.
   */
  askForRealEar() {
    return this.ask<void>('POST', 'ear');
  }

  /** All live scorings so far, including one in progress. */
  turns() {
    return this.ask<Turn[]>('GET', 'turns');
  }

  /** The requests to a path so far, oldest first. */
  received(path: string) {
    return this.ask<Seen[]>('GET', `requests?path=${encodeURIComponent(path)}`);
  }

  addLearner(token: string, profile: Partial<Profile>, password?: string) {
    return this.ask<{ id: number }>('POST', 'learner', { token, profile, password });
  }

  /** Puts a learner on a road. Everything before the given level and topic counts as done. */
  standAt(place: SetPlace) {
    return this.ask<void>('POST', 'place', place);
  }

  /** Makes the learner a newcomer, who gets this onboarding. */
  onboard(flow: SetOnboarding['flow'], token?: string) {
    return this.ask<void>('POST', 'onboarding', { flow, token });
  }

  /**
   * Sets how many seconds the phases of games last in this device's club. With 0, the current phase ends.
   */
  setGame(lengths: Partial<Lengths>) {
    return this.ask<void>('POST', 'game', lengths);
  }

  /** Returns the last one-time code that this device has requested for a phone number. */
  code(phone: string) {
    return this.ask<string | undefined>('GET', `code?phone=${phone}`);
  }
}

/**
 * Returns a phone number that no other learner has. Its last digit decides how one-time codes can be sent to
 * the number.
 */
export const newPhone = (lastDigit = 2) =>
  `09${String(randomInt(10_000_000)).padStart(7, '0')}${lastDigit}`;

export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

/** The Learn tab. It is only found while it is the selected tab. */
export const learnTab = (page: Page) => page.getByRole('tab', { name: 'Learn', selected: true });

/** Changes fields in the server's replies from an address. The rest of the reply stays as it is. */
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

/**
 * Holds back all requests to an address until the returned function is called. Meanwhile, a test can check
 * what is shown.
 */
export async function holdBack(page: Page, address: RegExp) {
  let release = () => {};
  const gate = new Promise<void>((resolve) => (release = resolve));
  await page.route(address, async (route) => {
    await gate;
    await route.fallback();
  });
  return release;
}

/** Makes the server offer the learner the return flow: the screens that sum up the day after a lesson. */
export const joinReturnFlow = (page: Page) =>
  changeReply(page, /\/learnfeed\/level\?/, () => ({ retention_ab_type: 'B' }));

/** Returns the position and size of an element once it has stopped moving. */
export async function placeAtRest(control: Locator) {
  let place: unknown;
  await expect(async () => {
    const before = place;
    place = await control.boundingBox();
    expect(place).toEqual(before);
  }).toPass({ intervals: [100] });
  return place as { x: number; y: number; width: number; height: number };
}

/** Seeks a video to 0.3 seconds before its end. */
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

/** Gives the page the identity of a device. Returns a list to which the app's uncaught errors are added. */
export async function putOnDevice(page: Page, { id, baseURL, clock }: Device) {
  if (clock === 'fast') await installFastClock(page);
  await page.context().addCookies([{ name: DEVICE_COOKIE, value: id, url: baseURL }]);
  await page.addInitScript((deviceId) => {
    // This script also runs in web pages that the app embeds, and these may have no storage.
    if (window === window.top) localStorage.setItem('device-id', deviceId);
  }, id);
  const errors: Error[] = [];
  page.on('pageerror', (error) => errors.push(error));
  return errors;
}

/** Creates a learner, who is already signed in when the app opens. */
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

/**
 * Makes the mouse wait for the end of the shield that keeps double taps off a new screen. Clicks on a control
 * do so by themselves, but drags don't, and the shield would stop them.
 */
function waitForShields(page: Page) {
  const { mouse } = page;
  const press = mouse.down.bind(mouse);
  mouse.down = async (options) => {
    await expect(page.locator('[data-testid=touch-shield]:hover')).toHaveCount(0);
    await press(options);
  };
}

interface Fixtures {
  /** The page's clock: real time, or sped up by `test.use({ pageClock: 'fast' })`. */
  pageClock: Clock;
  deviceId: string;
  server: ServerDesk;
  /** Creates a learner, who is already signed in when the app opens. */
  signIn: (profile?: Partial<Profile>, password?: string) => Promise<{ id: number; token: string }>;
}

/**
 * The `test` function of the journeys. Each test gets a learner and a device of its own, and fails if the
 * app has an uncaught error.
 */
export const test = base.extend<Fixtures>({
  pageClock: ['real', { option: true }],

  // The test runner parses this empty pattern to find out that the fixture needs no others.
  // oxlint-disable-next-line no-empty-pattern
  deviceId: async ({}, provide) => {
    await provide(randomBytes(8).toString('hex'));
  },

  server: async ({ baseURL, deviceId }, provide) => {
    await provide(new ServerDesk(baseURL ?? '', deviceId));
  },

  page: async ({ page, baseURL, deviceId, pageClock }, provide) => {
    const errors = await putOnDevice(page, { id: deviceId, baseURL, clock: pageClock });
    waitForShields(page);
    await provide(page);
    expect(errors).toEqual([]);
  },

  signIn: async ({ page, server }, provide) => {
    await provide((profile, password) => signInOn(page, server, profile, password));
  },
});
