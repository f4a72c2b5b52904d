/** @jest-environment node */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import type { Campaign } from '../../src/features/account/campaigns/requests';
import type { LevelListResponse } from '../../src/features/account/way-in/levels';
import type { HomeEntry } from '../../src/features/course/retention/requests';
import type { SituationHomeReply } from '../../src/features/roads/communication-road/road';
import { ask } from '../core/ask';
import { openLearners } from '../core/learners';
import { isLessonDone } from '../core/progress';
import { levelTests, testStatus, topicsOfLevel } from '../features/tests/certificates/levels';
import { demoAccounts } from './accounts';

/**
 * A real folder is needed because the first test reads its learners from disk.
 */
const folder = mkdtempSync(join(tmpdir(), 'demo-'));
const file = join(folder, 'learners.json');
afterAll(() => rmSync(folder, { recursive: true }));
// Runs even after a failed test, so a clock that one test has set never reaches the next.
afterEach(() => jest.useRealTimers());

it('adds missing accounts and fields to an older data file, and keeps what the first account has done', async () => {
  const first = {
    id: 1,
    profile: { username: 'Minh An', phone: '0900000000' },
    progress: { missions: { 101: 2 }, lessons: [] },
  };
  // A learner without a phone number, who matches no demo account and must keep id 2.
  const guest = { id: 2, deviceId: 'phone', profile: { username: 'Bạn' } };
  writeFileSync(file, JSON.stringify([first, guest]));
  // The first opening adds what is missing and saves it. The second starts from that saved file,
  // so accounts added twice would show up.
  openLearners(file, { demos: demoAccounts }).save();
  const learners = openLearners(file, { demos: demoAccounts });
  // These fields come from the `later` part of the first demo account. The older file lacks them.
  const tested = { testResults: [{ id: 1 }], season: { league: 2 }, club: { number_partners: 11 } };
  const others = [3, 4, 5, 6].map((id) => ({ id }));
  // Arrays must match in length: one of the five demos is already in the file, so four new ones
  // follow the guest, with ids 3 to 6. The empty `lessons` must also stay empty.
  expect(learners.all).toMatchObject([{ ...first, ...tested }, guest, ...others]);

  const returning = { retention_ab_type: 'B', course_combo_ab_type: 'A' };
  for (const [phone, groups] of Object.entries({
    '0900000000': { retention_ab_type: 'A' },
    '0900000002': returning,
    '0900000003': { retention_ab_type: 'A' },
    '0900000004': returning,
    '0900000005': {
      retention_ab_type: 'A',
      learning_by_choice_ab_type: 'B',
      learning_energy_ab_type: 'B',
    },
  })) {
    const account = { phone, password: 'lumora' };
    const signedIn = await ask(learners, 'POST /auth', undefined, account);
    const { Authorization } = signedIn.body.data as { Authorization: string };
    const path = 'GET /kivo/api/v1/learnfeed/level';
    const {
      retention_ab_type,
      course_combo_ab_type,
      learning_by_choice_ab_type,
      learning_energy_ab_type,
    } = (await ask(learners, path, Authorization)).body.data as LevelListResponse;
    // `toEqual` ignores undefined fields, so a group that isn't listed for a phone number must be
    // missing from the reply.
    expect({
      retention_ab_type,
      course_combo_ab_type,
      learning_by_choice_ab_type,
      learning_energy_ab_type,
    }).toEqual(groups);
  }
});

it.each(demoAccounts.map(({ account, password }) => [account.profile.phone, password]))(
  'shows %s nothing in the first minute after signing in, and one greeting when the app starts later',
  async (phone, password) => {
    const learners = openLearners(undefined, { demos: demoAccounts });
    const signedIn = await ask(learners, 'POST /auth', undefined, { phone, password });
    const { Authorization } = signedIn.body.data as { Authorization: string };
    const get = async <Data>(path: string) =>
      (await ask(learners, `GET ${path}`, Authorization)).body.data as Data;
    // Asks for the greetings as one start of the app. The campaign comes first, because an open
    // one turns `is_open_app` to false in the request for topics. Filtering leaves only the
    // greetings that are shown.
    const start = async () => {
      const campaign = await get<Campaign>('/usersv/api/v1/campaign/1');
      const road = '/kivo/api/v1/communicate';
      const entry = await get<{ screens: HomeEntry[] }>(`${road}/home_entry_screen`);
      const home = await get<SituationHomeReply>(`${road}/topics?is_open_app=${!campaign.is_open}`);
      return [
        campaign.is_open && 'campaign',
        entry.screens[0]?.screen_type,
        home.popups?.[0]?.type,
      ].filter(Boolean);
    };
    expect(await start()).toEqual([]);
    // Only the clock moves on by a minute. The account stays signed in, and what the first start
    // left behind still counts.
    jest.useFakeTimers({ now: Date.now() + 60_000 });
    // The kind of greeting may differ between accounts, but two at once would fail.
    expect(await start()).toHaveLength(1);
  },
);

it('lets no account take the test of a level in which it has left out a lesson', () => {
  const tested = openLearners(undefined, { demos: demoAccounts }).all.flatMap((learner) =>
    levelTests
      .filter((test) => ['ENABLE', 'COMPLETED'].includes(testStatus(learner, test)))
      .map(({ level }) => ({ learner, level })),
  );
  // Without any open or completed test, the check below would pass on an empty list.
  expect(tested).not.toEqual([]);
  // Each entry joins phone number and lesson, so that a failure shows who left out what.
  const leftOut = tested.flatMap(({ learner, level }) =>
    topicsOfLevel(level)
      .flatMap(({ lessons }) => lessons)
      .filter(({ id }) => !isLessonDone(learner, id))
      .map(({ english }) => `${learner.profile.phone}: ${english}`),
  );
  expect(leftOut).toEqual([]);
});
