import type { FeedPost } from '../../../../src/features/news/news-posts/records';
import type { Call } from '../../../core/call';
import { daysAgo } from '../../../core/days';
import type { Learner } from '../../../core/learner';
import { pictureOf } from '../../../core/media';
import { Refusal } from '../../../core/refusal';
import { posts, type Post } from './posts';

declare module '../../../core/learner' {
  interface Learner {
    /** The ids of the posts that the learner likes. */
    likedPosts?: number[];
    /** The index of the learner's answer to each quiz, by the id of its post. */
    quizAnswers?: Record<number, number>;
    /** The id of the newest post when the learner last read the news. */
    lastReadPost?: number;
  }
}

const newest = posts[0]!.id;

export const hasUnreadPost = ({ lastReadPost }: Learner) => lastReadPost !== newest;

export function noteNewsRead(learner: Learner) {
  learner.lastReadPost = newest;
}

export function findPost(id: unknown) {
  const post = posts.find((each) => each.id === Number(id));
  if (!post) throw new Refusal(404, 'Không tìm thấy bài viết này.');
  return post;
}

export function postFor(call: Call, { id, daysOld, likes, details }: Post): FeedPost {
  const { likedPosts = [], quizAnswers = {} } = call.learner;
  const is_favorite = likedPosts.includes(id);
  return {
    post_id: id,
    owner_name: 'The Lumora',
    owner_avatar: pictureOf(call, 'quibo-waving'),
    created_at: `${daysAgo(daysOld)} 09:00:00`,
    is_favorite,
    favorite_counts: likes + (is_favorite ? 1 : 0),
    details: details(call).map((piece) => {
      if (piece.type !== 'SELECT_QUESTION') return piece;
      const answers = piece.data?.answers?.map((answer, index) =>
        index === quizAnswers[id] ? { ...answer, status: 'CHOOSEN' } : answer,
      );
      return { ...piece, data: { ...piece.data, answers } };
    }),
  };
}
