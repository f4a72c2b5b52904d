/** @jest-environment node */
import { existsSync } from 'node:fs';
import { join } from 'node:path';

import type { LearnResult } from '../../../../src/features/league/league/records';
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

async function finish(turn: number, activity = 'HOC_TU') {
  const query = `activity=${activity}&activity_turn_play=${turn}`;
  const { body } = await ask(learners, `GET /kivo/api/v1/leaderboard/learn_result?${query}`, 'lan');
  return body.data as LearnResult;
}

function rowsOf({ leaderboard }: LearnResult) {
  const { up_rank_users, remain_rank_users, down_rank_users } = leaderboard!;
  return [up_rank_users, remain_rank_users, down_rank_users].flatMap((rows) => rows ?? []);
}

it.each(['2026-03-02', '2026-03-08'])('on %s lessons lift the learner, each once', async (day) => {
  jest.useFakeTimers({ now: new Date(`${day}T12:00`) });
  const first = await finish(1);
  expect(await finish(1)).toEqual(first);
  expect(first.leaderboard!.current_position).toBeLessThan(first.leaderboard!.previous_position!);

  const second = await finish(2);
  expect(second.leaderboard!.previous_position).toBe(first.leaderboard!.current_position);
  expect(rowsOf(second).find(({ user_id }) => user_id === learner.id)).toMatchObject({
    user_score: 40,
    user_position: second.leaderboard!.current_position,
  });
});

it.each([
  [{ turn: 4, longestRun: 2, isRelearn: false }, 'HOC_TU', [20, 0]],
  [{ turn: 4, longestRun: 3, isRelearn: false }, 'HOC_TU', [20, 5]],
  [{ turn: 4, longestRun: 8, isRelearn: true }, 'HOC_TU', [10, 10]],
  [{ turn: 3, longestRun: 8, isRelearn: false }, 'ON_TU', [10, 0]],
])('after the run %j, turn 4 of %s earns %j', async (lastRun, activity, points) => {
  learner.lastRun = lastRun;
  const { activity_score, bonus_score } = await finish(4, activity);
  expect([activity_score, bonus_score]).toEqual(points);
});

it('has every picture that its league shows', async () => {
  const result = await finish(1);
  const addresses = [result.leaderboard!.rank_badge, ...rowsOf(result).map(({ avatar }) => avatar)];
  const files = addresses.map((address) =>
    join(__dirname, '../../../course', new URL(address!).pathname),
  );
  expect(files.filter((file) => !existsSync(file))).toEqual([]);
});
