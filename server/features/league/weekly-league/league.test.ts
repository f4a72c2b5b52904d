/** @jest-environment node */
import { existsSync } from 'node:fs';
import { join } from 'node:path';

import type { ProfileStatistic } from '../../../../src/features/account/accounts/store/statistic';
import type {
  LeaderboardProfileReply,
  LeaderboardReply,
  LeagueGroups,
  LearnResult,
} from '../../../../src/features/league/weekly-league/records';
import { ask } from '../../../core/ask';
import type { Learner } from '../../../core/learner';
import { openLearners, type Learners } from '../../../core/learners';

let learners: Learners;
let learner: Learner;
beforeEach(() => {
  learners = openLearners();
  learner = learners.add({ token: 'lan', profile: { username: 'Lan' } });
});
afterEach(() => jest.useRealTimers());

const at = (day: string) => jest.useFakeTimers({ now: new Date(`${day}T12:00`) });

const get = async <Data>(path: string) =>
  (await ask(learners, `GET /kivo/api/v1/${path}`, 'lan')).body.data as Data;

const board = () => get<Required<LeaderboardReply>>('leaderboard');
const block = async () => (await get<ProfileStatistic>('personal/statistic')).leaderboard_info!;

const finish = (turn: number, activity = 'HOC_TU') =>
  get<LearnResult>(`leaderboard/learn_result?activity=${activity}&activity_turn_play=${turn}`);

const rowsOf = ({ up_rank_users, remain_rank_users, down_rank_users }: LeagueGroups) =>
  [up_rank_users, remain_rank_users, down_rank_users].flatMap((rows) => rows ?? []);

const earn = (day: string, activity_score: number) => {
  learner.earnings = { ...learner.earnings, [day]: { day, activity_score, bonus_score: 0 } };
};

it.each([
  ['a Monday', '2026-03-02'],
  ['a Sunday', '2026-03-08'],
])('moves a learner up on %s, but only once for each lesson', async (_, day) => {
  at(day);
  const first = await finish(1);
  expect(await finish(1)).toEqual(first);
  expect(first.leaderboard!.current_position).toBeLessThan(first.leaderboard!.previous_position!);

  const second = await finish(2);
  expect(second.leaderboard!.previous_position).toBe(first.leaderboard!.current_position);
  expect(rowsOf(second.leaderboard!).find(({ user_id }) => user_id === learner.id)).toMatchObject({
    user_score: 40,
    user_position: second.leaderboard!.current_position,
  });
});

it.each([
  [
    '20 points for a new lesson with a streak of 2',
    { turn: 4, longestRun: 2, isRelearn: false },
    'HOC_TU',
    [20, 0],
  ],
  [
    '5 bonus points for a streak of 3',
    { turn: 4, longestRun: 3, isRelearn: false },
    'HOC_TU',
    [20, 5],
  ],
  [
    'half the points for a repeated lesson, but 10 bonus points for a streak of 8',
    { turn: 4, longestRun: 8, isRelearn: true },
    'HOC_TU',
    [10, 10],
  ],
  [
    'half the points for a review, and no bonus for the streak of an earlier lesson',
    { turn: 3, longestRun: 8, isRelearn: false },
    'ON_TU',
    [10, 0],
  ],
])('gives %s', async (_, lastRun, activity, points) => {
  learner.lastRun = lastRun;
  const { activity_score, bonus_score } = await finish(4, activity);
  expect([activity_score, bonus_score]).toEqual(points);
});

it('moves a learner to another league on Mondays, and reports it in two replies', async () => {
  const result = async () => {
    const { header, move_rank_popup } = await board();
    return [header.current_rank_index, move_rank_popup.popup_type, move_rank_popup.rank_id];
  };
  // These points are older than the learner's first week in the league, so they don't count.
  earn('2026-02-24', 5000);
  at('2026-03-06');
  expect(await result()).toEqual([0, undefined, undefined]);
  earn('2026-03-08', 5000);

  at('2026-03-09');
  expect((await block()).on_top_block!.on_top_times).toBe(1);
  expect(await result()).toEqual([1, 'POPUP_STATUS_UP_RANK', 2]);
  expect(await result()).toEqual([1, 'POPUP_STATUS_UP_RANK', 2]);
  expect(await result()).toEqual([1, undefined, undefined]);

  at('2026-03-16');
  expect(await result()).toEqual([0, 'POPUP_STATUS_DOWN_RANK', 1]);
  // The learner has been away for weeks.
  at('2026-04-20');
  expect(await result()).toEqual([0, 'POPUP_STATUS_REMAIN_RANK', 1]);
  expect((await block()).score_block!.total_score).toBe(10_000);
});

it.each([
  ['lowest', 0, [5, 12, 0], undefined],
  ['middle', 2, [5, 8, 4], 'DOWN_RANK'],
  ['highest', 4, [0, 13, 4], 'DOWN_RANK'],
])(
  'divides the %s league into learners who go up, stay and go down',
  async (_, league, sizes, outlook) => {
    at('2026-03-04');
    learner.season = { league, topPlaces: 0 };
    const { detail } = await board();
    const groups = [detail.up_rank_users, detail.remain_rank_users, detail.down_rank_users];
    expect(groups.map((rows) => rows?.length)).toEqual(sizes);
    expect(rowsOf(detail).map(({ user_position }) => user_position)).toEqual(
      Array.from({ length: 17 }, (__, index) => index + 1),
    );
    expect((await block()).rank_block!.up_rank_type).toBe(outlook);

    earn('2026-03-04', 5000);
    expect((await block()).rank_block!.up_rank_type).toBe(league < 4 ? 'UP_RANK' : undefined);
  },
);

it("never lets a rival's figures shrink when a new week begins", async () => {
  at('2026-03-08');
  const { user_id } = (await board()).detail.up_rank_users![0]!;
  const profile = () => get<LeaderboardProfileReply>(`leaderboard/profile?user_id=${user_id}`);
  const sunday = await profile();
  expect(sunday.partner_scores).toHaveLength(7);
  at('2026-03-09');
  const monday = await profile();
  expect(monday.start_learning_time).toBe(sunday.start_learning_time);
  expect(monday.statistics).toHaveLength(4);
  monday.statistics!.forEach(({ quantity }, index) =>
    expect(quantity).toBeGreaterThanOrEqual(sunday.statistics![index]!.quantity!),
  );
});

it('shows learners their own profile, even before their first lesson', async () => {
  const own = () => get<LeaderboardProfileReply>(`leaderboard/profile?user_id=${learner.id}`);
  expect((await own()).start_learning_time).toBeUndefined();
  learner.secondsByDay = { '2026-02-03': 600 };
  const { start_learning_time, statistics } = await own();
  expect(start_learning_time).toMatch(/^2026-02-03/);
  expect(statistics!.map(({ quantity }) => quantity)).toEqual([0, 10, 0, 0]);
});

it('has every picture that its replies name', async () => {
  const replies = [
    await finish(1),
    await board(),
    await block(),
    await get('leaderboard/mechanism'),
  ];
  const addresses = JSON.stringify(replies).match(/http:[^"]+\.png/g)!;
  const files = addresses.map((address) =>
    join(__dirname, '../../../course', new URL(address).pathname),
  );
  expect(files.filter((file) => !existsSync(file))).toEqual([]);
});
