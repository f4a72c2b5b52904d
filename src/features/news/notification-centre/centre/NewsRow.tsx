import { useState } from 'react';

import { ItemNewFeed } from '#/features/news/news-posts/ItemNewFeed';
import type { FeedPost } from '#/features/news/news-posts/records';
import type { Id } from '#/utils/id';

interface Props {
  post: FeedPost;
  index: number;
  /**
   * The ids of the posts whose like has changed since they were loaded. Each row keeps its own state, so
   * that a like renders no other row. But the list unmounts rows that are scrolled far away, and this set
   * restores their state when they are mounted again.
   */
  changedLikes: Set<Id>;
  setCurrentIndex: (index: number | null) => void;
}

export function NewsRow({ post, index, changedLikes, setCurrentIndex }: Props) {
  const { post_id, is_favorite: wasLiked = false, favorite_counts: likes = 0 } = post;
  const [hasChanged, setChanged] = useState(() => changedLikes.has(post_id));

  function changeLike() {
    if (!changedLikes.delete(post_id)) changedLikes.add(post_id);
    setChanged(changedLikes.has(post_id));
  }

  return (
    <ItemNewFeed
      data={post}
      index={index}
      isFavorite={wasLiked !== hasChanged}
      numberLike={hasChanged ? likes + (wasLiked ? -1 : 1) : likes}
      setCurrentIndex={setCurrentIndex}
      updateFavorite={changeLike}
    />
  );
}
