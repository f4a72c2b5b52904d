/** @jest-environment node */
import { existsSync } from 'node:fs';
import { join } from 'node:path';

import type { Campaign } from '../../../../src/features/account/campaigns/requests';
import type { HomePopup } from '../../../../src/features/course/learn-feed/topics';
import type {
  CertificateTestList,
  LevelCertificateList,
  TestLockPopup,
} from '../../../../src/features/tests/certificates/requests';
import { ask } from '../../../core/ask';
import type { Learner } from '../../../core/learner';
import { openLearners, type Learners } from '../../../core/learners';
import { a1Result, entranceResult } from '../../../demo/test-results';
import { neededLessons, topicsOfLevel } from './levels';

const ROOT = '/kivo/api/v1';
const [FIRST_OF_A2] = topicsOfLevel('A2');

let learners: Learners;
let lan: Learner;

/** Lan has completed all of A1, except for the talks with the tutor. */
beforeEach(() => {
  learners = openLearners();
  const lessons = neededLessons(topicsOfLevel('A1')).map(({ id }) => id);
  const progress = { missions: {}, lessons };
  lan = learners.add({ token: 'lan', profile: { username: 'Lan' }, progress, road: 'GIAO_TIEP' });
});

const send = async (route: string, body?: object) =>
  (await ask(learners, route.replace(' ', ` ${ROOT}/`), 'lan', body)).body;
const get = async <Data>(path: string) => (await send(`GET ${path}`)).data as Data;

const failed = { ...a1Result, isPassed: false };

describe('the list of tests', () => {
  const statuses = async (path = `GET ${ROOT}/level_test/tests`, token?: string) => {
    const { groups } = (await ask(learners, path, token)).body.data as CertificateTestList;
    return groups!.flatMap(({ tests }) => tests!.map(({ status }) => status));
  };

  it.each([
    [
      'opens a test after the last lesson of its level',
      [],
      ['ENABLE', 'ENABLE', 'DISABLED_PROGRESS', 'DISABLED', 'DISABLED'],
    ],
    [
      'offers a test again after a failure',
      [entranceResult, failed],
      ['RE_TEST', 'RE_TEST', 'DISABLED_PROGRESS', 'DISABLED', 'DISABLED'],
    ],
    [
      'still shows a test as passed after a later failure',
      [a1Result, { ...failed, id: 3 }],
      ['ENABLE', 'COMPLETED', 'DISABLED_PROGRESS', 'DISABLED', 'DISABLED'],
    ],
  ])('%s', async (_, results, expected) => {
    lan.testResults = results;
    expect(await statuses(undefined, 'lan')).toEqual(expected);
  });

  it('opens only the first test to guests', async () => {
    learners.guestOn('phone').progress = lan.progress;
    const [first, ...others] = await statuses(`GET ${ROOT}/kivo-open/level_test/tests`);
    expect([first, ...new Set(others)]).toEqual(['ENABLE', 'DISABLED']);
  });

  it('suggests the next topics that the learner hasn’t completed', async () => {
    const { id, lessons } = FIRST_OF_A2!;
    const topicsAhead = async () =>
      (
        await get<TestLockPopup>('level_test/progress_lock_popup?test_id=3')
      ).communicate_topics!.map(({ topic_id }) => topic_id);
    expect(await topicsAhead()).toEqual([id, id + 1, id + 2, id + 3]);
    const [last, ...others] = neededLessons([FIRST_OF_A2!]);
    lan.progress!.lessons.push(...others.map((lesson) => lesson.id));
    expect(await topicsAhead()).toContain(id);
    lan.progress!.lessons.push(last!.id);
    expect(lessons.some(({ type }) => type === 'GPT_PRODUCE')).toBe(true);
    expect(await topicsAhead()).not.toContain(id);
  });
});

describe('a certificate', () => {
  const list = async () =>
    (await get<LevelCertificateList>('level_test/level_certificates')).certificates!;

  it('is earned by passing the test, and then shows all its conditions as met', async () => {
    const [before] = await list();
    expect(before).toMatchObject({ is_disabled: true, rank_current: true });
    expect(before!.progress).toBeGreaterThan(90);
    expect(before!.progress).toBeLessThan(100);

    lan.testResults = [a1Result];
    const [a1, ...others] = await list();
    expect(a1).toMatchObject({ is_disabled: false, progress: 100 });
    for (const { current_quantity, total_quantity } of a1!.elements!) {
      expect(current_quantity).toBe(total_quantity);
    }
    expect(others.map(({ is_disabled, progress }) => [is_disabled, progress])).toEqual([
      [true, 0],
      [true, 0],
      [true, 0],
    ]);
  });

  it('lets the learner change the name on it once, after they have earned it', async () => {
    const rename = async (name: string, level = 'A1') =>
      (await send('PUT level_test/certificate_name', { name, level })).status;
    expect(await rename('Thuỳ Dương')).toBe(100);
    lan.testResults = [a1Result];
    expect(await rename('  ')).toBe(100);
    expect(await rename('Thuỳ Dương')).toBe(200);
    expect(await rename('Dương')).toBe(100);
    expect(await rename('Dương', 'A2')).toBe(100);
    expect((await list()).map(({ user_name }) => user_name)).toEqual([
      'Thuỳ Dương',
      'Lan',
      'Lan',
      'Lan',
    ]);
  });

  it('refers to a picture that exists', async () => {
    for (const { certificate } of await list()) {
      const path = new URL(certificate!).pathname.replace('/media', '../../../course/media');
      expect(existsSync(join(__dirname, path))).toBe(true);
    }
  });
});

describe('the communication road', () => {
  const popup = async (isStart = false) =>
    (await get<{ popups: HomePopup[] }>(`communicate/topics?is_open_app=${isStart}`)).popups[0];
  const hasCampaign = async () =>
    ((await ask(learners, 'GET /usersv/api/v1/campaign/1', 'lan')).body.data as Campaign).is_open;

  it('announces an open test and a new certificate once each, before any campaign', async () => {
    lan.isOfferedRoads = true;
    expect(await hasCampaign()).toBe(false);
    // The onboarding requests the road too, but shows no popups. So this reply has none, and the next one
    // has the first popup.
    expect(await get('communicate/topics')).toMatchObject({ popups: [] });
    expect(await popup()).toMatchObject({ type: 'ENABLE_LEVEL_TEST', level_test_id: 2 });
    expect(await popup()).toBeUndefined();
    expect(await hasCampaign()).toBe(true);

    lan.testResults = [a1Result];
    expect(await hasCampaign()).toBe(false);
    expect(await popup(true)).toMatchObject({ type: 'LEVEL_CERTIFICATE', user_name: 'Lan' });
    expect(await popup()).toBeUndefined();
    expect(await popup(true)).toMatchObject({ type: 'COMMUNICATE_SUGGEST_LESSON' });
    expect(await hasCampaign()).toBe(true);
  });

  it('holds back no campaign while the learner is on the other road', async () => {
    lan.isOfferedRoads = true;
    lan.road = 'TU_VUNG';
    expect(await hasCampaign()).toBe(true);
  });
});
