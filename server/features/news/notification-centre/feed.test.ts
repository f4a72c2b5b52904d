/** @jest-environment node */
import type { FeedResponse } from '../../../../src/features/news/notification-centre/records';
import { ask } from '../../../core/ask';
import { openLearners } from '../../../core/learners';
import { minhAn } from '../../../demo/minh-an';

const FEED = 'GET /usersv/api/v1/feed';

it('remembers what a learner has read, liked and answered', async () => {
  const learners = openLearners(undefined, { demos: [minhAn] });
  const call = async (route: string, body = {}) =>
    (await ask(learners, route, 'demo', body)).body.data;
  const tabs = async (query = '') => ((await call(`${FEED}${query}`)) as FeedResponse).tabs!;
  const status = () => call(`${FEED}/post_status`);

  expect(await status()).toEqual({ has_unread_post: true });
  // Six posts at three a page make two pages. The news still counts as new here, because the flag
  // is read before the same request marks it as read.
  expect(await tabs()).toMatchObject([
    { type: 'NEWSFEED', is_current: true, has_new_post: true, data: { total_page: 2 } },
    { type: 'NOTIFICATION', is_current: false, has_new_post: true },
  ]);
  expect((await tabs())[1]).not.toHaveProperty('data');
  // Fetching the news tab above has cleared the unread state.
  expect(await status()).toEqual({ has_unread_post: false });

  await call('PUT /usersv/api/v1/feed/favorite_status', { post_id: 2 });
  await call('POST /usersv/api/v1/feed/select_question', { post_id: 2, answer_index: 1 });
  await call('PUT /usersv/api/v1/noti-campaign/201');
  // Post 2 has 74 likes of its own, and the learner's like makes 75. Index 1 marks the second
  // answer as chosen.
  expect((await tabs())[0]!.data).toMatchObject({
    posts: [
      { is_favorite: false, favorite_counts: 128 },
      {
        is_favorite: true,
        favorite_counts: 75,
        details: [{}, { data: { answers: [{}, { status: 'CHOOSEN' }, {}] } }],
      },
      {},
    ],
  });
  // Only notice 201 was marked as read, so the second one is still unopened.
  expect((await tabs('?tab_type=NOTIFICATION&page=1'))[1]!.data).toMatchObject({
    'noti-campaigns': [{ is_open: true }, { is_open: false }, {}, {}],
    total_page: 2,
  });
});
