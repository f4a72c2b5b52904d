/*
 * Reports unread news and stores a learner's likes and quiz answers, which `postFor` later merges
 * into the posts.
 */
import { forAnyone, type Routes } from '../../../core/routes';
import { findPost, hasUnreadPost } from './news';

export const newsPosts: Routes = {
  'GET /usersv/api/v1/feed/post_status': forAnyone(({ learner }) => ({
    has_unread_post: hasUnreadPost(learner),
  })),

  // Likes the post, or takes the like back.
  'PUT /usersv/api/v1/feed/favorite_status': ({ learner, body }) => {
    const { id } = findPost(body.post_id);
    const { likedPosts = [] } = learner;
    learner.likedPosts = likedPosts.includes(id)
      ? likedPosts.filter((each) => each !== id)
      : [...likedPosts, id];
    return {};
  },

  'POST /usersv/api/v1/feed/select_question': ({ learner, body }) => {
    const { id } = findPost(body.post_id);
    // The stored answers are spread last, so the first answer stays: with `{ 2: 1 }` stored,
    // sending 0 for post 2 changes nothing.
    learner.quizAnswers = { [id]: Number(body.answer_index), ...learner.quizAnswers };
    return {};
  },
};
