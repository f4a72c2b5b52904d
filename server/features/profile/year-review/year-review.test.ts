/** @jest-environment node */
import type { ProfileStatistic } from '../../../../src/features/account/accounts/store/statistic';
import type { Campaign } from '../../../../src/features/account/campaigns/requests';
import type { YearEndReview } from '../../../../src/features/profile/year-review/records';
import type { SituationHomeReply } from '../../../../src/features/roads/communication-road/road';
import { ask } from '../../../core/ask';
import { openLearners, type Learners } from '../../../core/learners';
import { giaBao } from '../../../demo/gia-bao';

let learners: Learners;
beforeEach(() => {
  learners = openLearners(undefined, { demos: [giaBao] });
  Object.assign(learners.all[0]!, { token: 'bao', road: 'GIAO_TIEP' });
});

const send = async <Data>(route: string, body = {}, token = 'bao') =>
  (await ask(learners, route, token, body)).body.data as Data;

const openRoad = (isStart: boolean) =>
  send<SituationHomeReply>(`GET /kivo/api/v1/communicate/topics?is_open_app=${isStart}`);

it('greets the learner once with each popup of the season, and holds back campaigns until all of them have been shown', async () => {
  const start = async () => {
    const { is_open } = await send<Campaign>('GET /usersv/api/v1/campaign/1');
    const [popup] = (await openRoad(true)).popups ?? [];
    expect((await openRoad(false)).popups).toEqual([]);
    return [is_open, popup?.type];
  };
  expect(await start()).toEqual([false, 'YEAR_END_REVIEW']);
  expect(await start()).toEqual([false, 'SUGGEST_DISCOVERY_MISSION']);
  expect(await start()).toEqual([false, 'COMMUNICATE_NEW_TET_TOPIC']);
  expect(await start()).toEqual([true, 'COMMUNICATE_SUGGEST_LESSON']);
});

it('sends the same facts about the review to the road and to the profile', async () => {
  const signals = async () => {
    const { year_end_review_block: block } = await send<ProfileStatistic>(
      'GET /kivo/api/v1/personal/statistic',
    );
    const { is_show_year_end_review_signal } = await openRoad(false);
    expect(block?.is_show_year_end_review_signal).toBe(is_show_year_end_review_signal);
    return [is_show_year_end_review_signal, block?.is_show_popup];
  };
  const act = (user_action: string) =>
    send('POST /kivo/api/v1/communicate/review_action', { user_action });
  expect(await signals()).toEqual([true, true]);
  await act('OPEN_REVIEW');
  expect(await signals()).toEqual([true, false]);
  await act('FINISHED_REVIEW');
  expect(await signals()).toEqual([false, false]);
});

it('sums up what a learner has really done, even if that is nothing', async () => {
  learners.add({ token: 'lan', profile: { username: 'Lan' } });
  const figures = async (token: string) => {
    const path = 'GET /kivo/api/v1/personal/year_end_review';
    const { review_elements = [] } = await send<YearEndReview>(path, {}, token);
    return review_elements.map(({ quantity }) => quantity);
  };
  expect(await figures('lan')).toEqual([0, 0, 0, 0]);
  const [day] = Object.keys(learners.all[0]!.spokenDays!);
  const before = await figures('bao');
  learners.all[0]!.spokenDays![day!]!.presses += 5;
  learners.all[0]!.secondsByDay![day!]! += 60;
  expect(await figures('bao')).toEqual([before[0]! + 5, before[1], before[2], before[3]! + 1]);
});
