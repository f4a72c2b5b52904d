import { Text } from '#/components/Text';

import type { FeedPost } from './records';

export interface ItemNewFeedProps {
  data: FeedPost;
  /** The post's place among the news. */
  index: number;
  isFavorite: boolean;
  numberLike: number;
  /** The post's sounds and films may play now, and no others. */
  setCurrentIndex: (index: number) => void;
  /** Shows the like at once. */
  updateFavorite: (index: number) => void;
}

export const ItemNewFeed = ({ data }: ItemNewFeedProps) => <Text>{data.owner_name}</Text>;
