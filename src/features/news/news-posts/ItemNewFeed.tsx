import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { hitSlop } from '#/theme/sizes';
import { localDay, readTime } from '#/utils/times';

import { Pieces } from './pieces/Pieces';
import type { FeedPost } from './records';
import { changeFavorite } from './requests';
import { MARGIN } from './sizes';

export interface ItemNewFeedProps {
  data: FeedPost;
  /** The post's index in the news. */
  index: number;
  isFavorite: boolean;
  numberLike: number;
  /** Lets only the post with this index play its audio and video. With null, none plays. */
  setCurrentIndex: (index: number | null) => void;
  /** Changes the like on the screen, without waiting for the server. */
  updateFavorite: (index: number) => void;
}

/** The day as "DD/MM/YYYY". A time that can't be parsed is returned unchanged. */
function dayOf(time = '') {
  const date = readTime(time);
  return Number.isNaN(date.getTime()) ? time : localDay(date).replaceAll('-', '/');
}

/** A post of the news: its author, its pieces, and the learner's like. */
export function ItemNewFeed({
  data,
  index,
  isFavorite,
  numberLike,
  setCurrentIndex,
  updateFavorite,
}: ItemNewFeedProps) {
  const dispatch = useDispatch();
  const { post_id, owner_name, owner_avatar, created_at, details } = data;

  function like() {
    updateFavorite(index);
    dispatch(changeFavorite({ data: { post_id } }));
  }

  return (
    <View style={styles.post}>
      <View style={styles.header}>
        <Image source={owner_avatar} contentFit="cover" style={styles.avatar} aria-hidden />
        <View style={styles.owner}>
          <Text size={16} weight="semibold" numberOfLines={1} style={styles.name}>
            {owner_name}
          </Text>
          <Text size={10} style={styles.day}>
            {dayOf(created_at)}
          </Text>
        </View>
        <Pressable
          label={isFavorite ? `Bỏ thích, ${numberLike} lượt` : `Thích, ${numberLike} lượt`}
          hitSlop={hitSlop}
          style={styles.like}
          onPress={like}
        >
          <Text size={12} style={styles.day}>
            {numberLike}
          </Text>
          <Icon
            name="heart"
            filled={isFavorite}
            size={ratioW(24)}
            color={isFavorite ? CommonColors.red : CommonColors.gray4}
          />
        </Pressable>
      </View>
      <Pieces details={details} postId={post_id} index={index} setCurrentIndex={setCurrentIndex} />
    </View>
  );
}

const AVATAR = ratioW(40);

const styles = StyleSheet.create({
  post: { paddingHorizontal: MARGIN },
  header: { flexDirection: 'row', alignItems: 'center', gap: ratioW(12) },
  avatar: {
    width: AVATAR,
    height: AVATAR,
    borderRadius: AVATAR / 2,
    backgroundColor: CommonColors.gray18,
  },
  owner: { flex: 1 },
  name: { color: CommonColors.text2 },
  day: { color: '#757575' },
  like: { flexDirection: 'row', alignItems: 'center', gap: ratioW(6) },
});
