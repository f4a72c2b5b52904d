import { loadMoreUpdate, updateLikeStory } from '#/features/study/study-lessons/store/actions';
import type { StorySummary } from '#/features/study/study-lessons/store/slice';
import { device, guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { learnPath, under } from '#/services/http/paths';
import { currentSession, isSessionOver } from '#/services/http/session';
import { SOMEBODY_ELSE } from '#/store/answer';
import { records } from '#/store/reply-shape';
import { request } from '#/store/request';
import { store } from '#/store/store';
import type { Id } from '#/utils/id';

export interface StoryPage {
  stories?: StorySummary[];
  has_more?: boolean;
}

export interface StoryDetail {
  /** The story's passages. Each can have several lines. */
  scripts?: { script_en?: string; script_vi?: string }[];
  recommended_stories?: StorySummary[];
  story_favorite_status?: boolean;
  story_favorite_point?: number;
}

/** Fetches a page of stories. `page` is the id of the last story that is already shown. */
export const requestGetListStory = request('GET_LIST_STORY', {
  send: ({ page }: { page?: Id }) =>
    api.getLearn<StoryPage | undefined>(learnPath('stories'), {
      previous_story_id: page === '' ? undefined : page,
      ...guestDevice(),
    }),
  tellsOf: 'likes of stories',
  shape: (v) => v.optional(v.object({ stories: records(v) })),
  // The store appends each page when it arrives. A new request replaces the one before, so that no page is
  // added twice.
  replaces: 'all',
  keep(page) {
    store.dispatch(loadMoreUpdate(page ?? {}));
  },
});

export const requestGetDetailStory = request('GET_DETAIL_STORY', {
  send: ({ id }: { id: Id }) =>
    api.getLearn<StoryDetail | undefined>(learnPath(under('story', id)), guestDevice()),
  tellsOf: 'likes of stories',
  shape: (v) => v.optional(v.object({ scripts: records(v), recommended_stories: records(v) })),
});

interface StoryLikes {
  current_favorite_point?: number;
  current_favorite_status?: boolean;
}

/** The latest like of each session. */
const lastLikes = new Map<object | null, Promise<unknown>>();

/**
 * Sends a learner's likes one after another, so that the last reply contains the final state. Likes that are
 * still waiting when somebody signs in or out are never sent, because they would count as the next learner's.
 */
function changeLike(data: { story_id: Id }) {
  const session = currentSession();
  const reply = (lastLikes.get(session) ?? Promise.resolve()).then(() => {
    if (isSessionOver(session)) throw SOMEBODY_ELSE;
    const path = learnPath('story/change_favorite_status');
    return api.authPutLearn<StoryLikes | undefined>(path, { ...data, ...device() });
  });
  lastLikes.set(
    session,
    reply.catch(() => {}),
  );
  return reply;
}

/** Likes a story or, if the learner already likes it, takes the like back. */
export const likeStory = request('LIKE_STORY', {
  isChange: true,
  changes: 'likes of stories',
  send: changeLike,
  replaces: 'none',
  // Updates the list too, because the learner may have gone back to it.
  keepAfter(likes, { data }) {
    const { current_favorite_point } = likes ?? {};
    if (!data || current_favorite_point === undefined) return;
    store.dispatch(updateLikeStory({ ...data, data: { current_favorite_point } }));
  },
});
