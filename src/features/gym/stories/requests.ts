import { put } from 'redux-saga/effects';

import { loadMoreUpdate, updateLikeStory } from '#/features/study/study-lessons/store/actions';
import type { StorySummary } from '#/features/study/study-lessons/store/slice';
import { device, guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { learnPath, under } from '#/services/http/paths';
import { records } from '#/store/reply-shape';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

export interface StoryPage {
  stories?: StorySummary[];
  has_more?: boolean;
}

export interface StoryDetail {
  /** Line breaks part its lines. */
  scripts?: { script_en?: string; script_vi?: string }[];
  recommended_stories?: StorySummary[];
  story_favorite_status?: boolean;
  story_favorite_point?: number;
}

/** `page` is the id of the last story that is shown already. */
export const requestGetListStory = request('GET_LIST_STORY', {
  send: ({ page }: { page?: Id }) =>
    api.getLearn<StoryPage | undefined>(learnPath('stories'), {
      previous_story_id: page === '' ? undefined : page,
      ...guestDevice(),
    }),
  tellsOf: 'likes of stories',
  shape: (v) => v.nullish(v.object({ stories: records(v) })),
  // The store gathers the pages in the order in which they come.
  replaces: 'all',
  *keep(page) {
    yield put(loadMoreUpdate(page ?? {}));
  },
});

export const requestGetDetailStory = request('GET_DETAIL_STORY', {
  send: ({ id }: { id: Id }) =>
    api.getLearn<StoryDetail | undefined>(learnPath(under('story', id)), guestDevice()),
  tellsOf: 'likes of stories',
  shape: (v) => v.nullish(v.object({ scripts: records(v), recommended_stories: records(v) })),
});

interface StoryLikes {
  current_favorite_point?: number;
  current_favorite_status?: boolean;
}

let lastLike: Promise<unknown> = Promise.resolve();

/** One after the other: so the last reply tells how things stand. */
function changeLike(data: { story_id: Id }) {
  const path = learnPath('story/change_favorite_status');
  const reply = lastLike.then(() =>
    api.authPutLearn<StoryLikes | undefined>(path, { ...data, ...device() }),
  );
  lastLike = reply.catch(() => {});
  return reply;
}

/** The server turns the learner's like on, or off again. */
export const likeStory = request('LIKE_STORY', {
  isChange: true,
  changes: 'likes of stories',
  send: changeLike,
  replaces: 'none',
  // Also for the list of a learner who has gone back to it meanwhile.
  *keepAfter(likes, { data }) {
    const { current_favorite_point } = likes ?? {};
    if (!data || current_favorite_point === undefined) return;
    yield put(updateLikeStory({ ...data, data: { current_favorite_point } }));
  },
});
