/** @jest-environment node */
import type { Campaign } from '../../../../src/features/account/campaigns/requests';
import { ask } from '../../../core/ask';
import { openLearners } from '../../../core/learners';
import { thuHa } from '../../../demo/thu-ha';

it('offers the placement test at each start, ahead of the listening course', async () => {
  const learners = openLearners(undefined, { demos: [thuHa] });
  learners.all[0]!.token = 'ha';
  const start = async () =>
    (await ask(learners, 'GET /usersv/api/v1/campaign/1', 'ha')).body.data as Campaign;
  const campaign = await start();
  expect(campaign).toMatchObject({ is_open: true, router_button_tab: 'REVIEW_APP' });
  await ask(learners, `PUT /usersv/api/v1/noti-campaign/${campaign.id}`, 'ha');
  expect(await start()).toEqual(campaign);
});
