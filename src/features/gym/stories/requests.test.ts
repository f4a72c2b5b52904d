import { study } from '#/features/study/study-lessons/feature';
import { updateLikeStory } from '#/features/study/study-lessons/store/actions';
import { GlobalVariable } from '#/services/global-variable';
import { sent, serve } from '#/services/http/fake-server';
import { beginSession } from '#/services/http/session';
import { transmit } from '#/services/http/transport';
import { ask } from '#/store/ask';
import { startStore, store } from '#/store/store';

import { likeStory, requestGetDetailStory, requestGetListStory } from './requests';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => startStore([study]));
beforeEach(() => {
  jest.mocked(transmit).mockReset();
  GlobalVariable.accessToken = undefined;
});

it('adds each page to the stories in the store, even for a guest', async () => {
  for (const page of [undefined, 1]) {
    serve({ stories: [{ id: (page ?? 0) + 1 }] });
    await ask(requestGetListStory, { page });
  }
  store.dispatch(updateLikeStory({ story_id: 2, data: { current_favorite_point: 8 } }));
  expect(store.getState().gym.story).toEqual([{ id: 1 }, { id: 2, favorite_point: 8 }]);
  expect(sent().map(({ what, query }) => [what, query.previous_story_id])).toEqual([
    ['GET /learnext/api/v1/kivo-open/stories', undefined],
    ['GET /learnext/api/v1/kivo-open/stories', '1'],
  ]);
});

it('escapes or refuses ids that would lead to another path', async () => {
  GlobalVariable.accessToken = 'tok';
  serve();
  await ask(requestGetDetailStory, { id: '../user?x' });
  await expect(ask(requestGetDetailStory, { id: '..' })).rejects.toBeDefined();
  expect(sent().map(({ what }) => what)).toEqual(['GET /learnext/api/v1/story/..%2Fuser%3Fx']);
});

it("sends no like as the next learner, whose own likes don't wait for the earlier ones", async () => {
  let answerFirst = () => {};
  const reply = { status: 200, data: { status: 200 }, headers: {} };
  jest
    .mocked(transmit)
    .mockReturnValueOnce(new Promise((resolve) => (answerFirst = () => resolve(reply))));
  const earlier = [1, 2].map((story_id) => ask(likeStory, { story_id }));
  await new Promise(process.nextTick);

  beginSession();
  serve();
  await ask(likeStory, { story_id: 3 });
  answerFirst();
  for (const like of earlier)
    await expect(like).rejects.toMatchObject({ problem: 'SESSION_ENDED' });
  expect(sent().map(({ body }) => body.story_id)).toEqual([1, 3]);
});
