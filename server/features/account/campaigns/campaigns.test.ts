/** @jest-environment node */
import type { Campaign } from '../../../../src/features/account/campaigns/requests';
import type { SituationHomeReply } from '../../../../src/features/roads/communication-road/road';
import { ask } from '../../../core/ask';
import { openLearners } from '../../../core/learners';
import { ducHuy } from '../../../demo/duc-huy';
import { thuHa } from '../../../demo/thu-ha';
import { listeningStages } from '../../listening/listening-lessons/course';

it('offers the placement test at each start, even if a campaign for the listening course is due too', async () => {
  const learners = openLearners(undefined, { demos: [thuHa] });
  learners.all[0]!.token = 'ha';
  const start = async () =>
    (await ask(learners, 'GET /usersv/api/v1/campaign/1', 'ha')).body.data as Campaign;
  const campaign = await start();
  expect(campaign).toMatchObject({ is_open: true, router_button_tab: 'REVIEW_APP' });
  await ask(learners, `PUT /usersv/api/v1/noti-campaign/${campaign.id}`, 'ha');
  expect(await start()).toEqual(campaign);
});

it('offers each new level of the listening course until the learner has opened the offer', async () => {
  const learners = openLearners();
  const learner = learners.add({ token: 'lan', profile: { username: 'Lan' } });
  const start = async () => {
    const { data } = (await ask(learners, 'GET /usersv/api/v1/campaign/1', 'lan')).body;
    const { id, router_button_tab, content } = data as Campaign;
    return {
      id,
      level: router_button_tab === 'LIST_LEVEL_SCREEN' && content?.match(/"(.*)"/)?.[1],
    };
  };
  const offers = [];
  for (const { lessons } of [{ lessons: [] }, ...listeningStages]) {
    (learner.listening ??= { done: [], scores: {} }).done.push(...lessons.map(({ id }) => id));
    const { id, level } = await start();
    offers.push(level);
    expect((await start()).level).toBe(level);
    await ask(learners, `PUT /usersv/api/v1/noti-campaign/${id}`, 'lan');
    expect((await start()).level).toBe(false);
  }
  expect(offers).toEqual([false, ...listeningStages.slice(1).map(({ name }) => name), false]);
});

it('shows learners with plans two campaigns alternately, once a popup has told them about the plans', async () => {
  const learners = openLearners(undefined, { demos: [ducHuy] });
  learners.all[0]!.token = 'huy';
  const start = async () => {
    const { data } = (await ask(learners, 'GET /usersv/api/v1/campaign/1', 'huy')).body;
    const road = 'GET /kivo/api/v1/communicate/topics?is_open_app=true';
    const { popups, is_show_learning_by_choice_entry } = (await ask(learners, road, 'huy')).body
      .data as SituationHomeReply;
    const { router_button_tab } = data as Campaign;
    return [router_button_tab, popups?.[0]?.type, is_show_learning_by_choice_entry];
  };
  expect([await start(), await start(), await start(), await start()]).toEqual([
    [undefined, 'LEARNING_BY_CHOICE', true],
    ['STUDY_PLAN_SCREEN', 'COMMUNICATE_SUGGEST_LESSON', true],
    ['NOTIFICATION_FROM_KIVO_PRO_SCREEN', 'COMMUNICATE_SUGGEST_LESSON', true],
    ['STUDY_PLAN_SCREEN', 'COMMUNICATE_SUGGEST_LESSON', true],
  ]);
});
