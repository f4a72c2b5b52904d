/** @jest-environment node */
import type { DailyReport } from '../../../../src/features/course/retention/records';
import type { HomeEntry } from '../../../../src/features/course/retention/requests';
import {
  summaryOf,
  type SummaryEntry,
} from '../../../../src/features/course/retention/store/summary';
import { ask } from '../../../core/ask';
import { openLearners, type Learners } from '../../../core/learners';
import { khanhLinh } from '../../../demo/khanh-linh';
import { minhAn } from '../../../demo/minh-an';
import { thuHa } from '../../../demo/thu-ha';

let learners: Learners;
beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-03-04T08:00') });
  learners = openLearners(undefined, { demos: [khanhLinh, thuHa, minhAn] });
  learners.all.forEach((learner) => (learner.token = learner.profile.phone));
});
afterEach(() => jest.useRealTimers());

const LINH = '0900000004';
const request = async <Data>(route: string, token = LINH, body = {}) =>
  (await ask(learners, route.replace(' ', ' /kivo/api/v1/'), token, body)).body.data as Data;

/**
 * Ends a lesson of this many minutes, in which the learner has spoken this many times, and returns the
 * summary.
 */
async function lesson(minutes: number, speaks: number, token = LINH) {
  await request('PUT personal/using_app', token, {
    start_time: '2026-03-04 08:00:00',
    end_time: `2026-03-04 08:0${minutes}:00`,
  });
  for (let turn = 0; turn < speaks; turn += 1) await request('PUT retention/speak', token);
  await request('PUT retention/end_flow', token);
  return shown(token);
}

async function shown(token = LINH) {
  const { screens } = await request<{ screens: SummaryEntry[] }>('GET retention/summary', token);
  return { types: screens.map(({ type }) => type), ...summaryOf(screens) };
}

const DAY = ['SPEAK_SUMMARY', 'DAILY_RETENTION_SUMMARY'];
const WEEK = 'WEEKLY_RETENTION_SUMMARY';
const BOTTLE = 'RETENTION_SUMMARY_BOTTLE';

it('sums up a day, from its first lesson to the one that reaches ten minutes', async () => {
  const first = await lesson(1, 3);
  expect(first).toMatchObject({
    types: [...DAY, 'RETURN_GOAL'],
    speakSummary: { previous_state: { speak_count: 0 }, current_state: { speak_count: 3 } },
    dailyRetentionSummary: {
      status: 'OPEN',
      previous_cumulative_learn_time: 0,
      current_cumulative_learn_time: 7,
    },
  });
  expect(await shown()).toEqual(first);

  expect((await lesson(1, 5)).types).toEqual(['SPEAK_SUMMARY', 'RETENTION_EMOTION']);
  expect((await lesson(1, 0)).types).toEqual(['SPEAK_SUMMARY']);

  const last = await lesson(2, 2);
  expect(last).toMatchObject({
    types: [...DAY, WEEK, BOTTLE],
    speakSummary: { previous_state: { speak_count: 8 }, current_state: { speak_count: 10 } },
    dailyRetentionSummary: { status: 'COMPLETED', previous_cumulative_learn_time: 9 },
    retentionSummaryBottle: { summary_speak_count_data: { quantity: '<b>10</b>' } },
  });
  expect((await lesson(1, 1)).types).toEqual(['SPEAK_SUMMARY']);

  jest.setSystemTime(new Date('2026-03-05T08:00'));
  expect((await shown()).types).toEqual([]);
});

it("shows the week after a first lesson that reaches the day's goal, but the report in a bottle only after the third lesson", async () => {
  expect((await lesson(5, 1)).types).toEqual([...DAY, WEEK, 'RETURN_GOAL']);
  await lesson(0, 1);
  expect((await lesson(0, 1)).types).toEqual([...DAY, WEEK, BOTTLE]);
});

it.each([
  ['Thu Hà the summary of her day', '0900000002', [...DAY, 'RETURN_GOAL']],
  ['Minh An nothing', '0900000000', []],
])(
  "shows %s after a lesson, and doesn't welcome them back when the app starts",
  async (_, token, types) => {
    expect((await lesson(1, 1, token)).types).toEqual(types);
    expect(await request('GET communicate/home_entry_screen', token)).toEqual({ screens: [] });
  },
);

it('welcomes a learner once a day, with a report about the last day on which they spoke', async () => {
  const entries = async () =>
    (await request<{ screens: HomeEntry[] }>('GET communicate/home_entry_screen')).screens;
  const [welcome, bottle] = await entries();
  expect(welcome).toMatchObject({ screen_type: 'RETENTION_WELCOME_BACK' });
  const report = bottle?.data as DailyReport;
  expect(report).toMatchObject({
    date: 'Thứ Ba, 3/3',
    weekly_progress: { progress: { length: 7 } },
  });
  expect(report.bad_ipa?.ipas).toMatchObject([
    { ipa: 'θ', lesson_ipa_data: { id: 6 } },
    { ipa: 'ɪ', lesson_ipa_data: { id: 3 } },
    { ipa: 'eɪ', lesson_ipa_data: { id: 5 } },
  ]);
  expect(await entries()).toEqual([]);

  jest.setSystemTime(new Date('2026-03-05T08:00'));
  expect(await entries()).toHaveLength(2);
});
