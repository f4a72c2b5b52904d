/*
 * Draws a library video as a card that opens its detail screen, and a shimmering placeholder of
 * the same build. Only the id is passed on when the card is pressed, so the detail screen has to
 * load the video itself. The card and its placeholder share the styles of the frame and the
 * picture, so a change to these affects both.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Shimmer } from '#/components/loaders/Shimmer';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { CardPicture } from '#/features/films/videos/CardPicture';
import { navigate } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { convertLevel } from '#/utils/grades';

import type { LibraryVideoEntry } from '../requests';

/** The labels for how far the learner has watched a video, indexed by `view_status`. */
const mapStatus = ['đang xem', 'đã xem'];

interface Props {
  video: LibraryVideoEntry;
  style?: StyleProp<ViewStyle>;
}

export function VideoCard({ video, style }: Props) {
  const { id, name, thumbnail, time, level, view_status, sub_topic_name } = video;
  const grade = convertLevel(level);
  // A missing `view_status` becomes index -1, which gives `undefined`, so that badge isn't drawn.
  // A status of 0 gives the first label, and 1 the second.
  return (
    <Pressable
      activeOpacity={0.7}
      style={[styles.card, style]}
      onPress={() => navigate(SCREEN_NAME.DETAIL_VIDEO_SCREEN, { id })}
    >
      <CardPicture uri={thumbnail} style={styles.picture}>
        <Badge text={mapStatus[view_status ?? -1]} style={[styles.top, styles.left]} />
        <Badge
          text={grade.level}
          style={[styles.bottom, styles.left, { backgroundColor: grade.color }]}
        />
        <Badge text={time} style={[styles.bottom, styles.right]} />
      </CardPicture>
      <Text size={14} weight="semibold" numberOfLines={3} style={styles.name}>
        {name}
      </Text>
      {!!sub_topic_name && (
        <Text size={12} numberOfLines={1} style={styles.topic}>
          {sub_topic_name}
        </Text>
      )}
    </Pressable>
  );
}

/**
 * Returns nothing for a missing or empty text, so callers can pass optional values without a
 * check. The caller's style comes last: it places the badge in a corner, and can replace the dark
 * background, as the grade's colour does.
 */
const Badge = ({ text, style }: { text?: string; style: StyleProp<ViewStyle> }) =>
  text ? (
    <View style={[styles.badge, style]}>
      <Text size={12} weight="medium" style={styles.badgeText}>
        {text}
      </Text>
    </View>
  ) : null;

/**
 * The two bars stand for the name and the topic. They have fixed heights, so a real card can be
 * taller, since its name may run to three lines.
 */
export const CardPlaceholder = ({ style }: Pick<Props, 'style'>) => (
  <View style={[styles.card, style]}>
    <CardPicture style={styles.picture}>
      <Shimmer />
    </CardPicture>
    <Shimmer style={[styles.bar, styles.nameBar]} />
    <Shimmer style={[styles.bar, styles.topicBar]} />
  </View>
);

const EDGE = ratioW(8);

/**
 * The card's gap adds to the picture's bottom margin, so the name begins 4 + 4 = 8 scaled units
 * below the picture. The badges are positioned absolutely, and so take up no room in it.
 */
const styles = StyleSheet.create({
  card: { gap: ratioW(4) },
  picture: {
    aspectRatio: 16 / 9,
    marginBottom: ratioW(4),
    borderRadius: ratioW(12),
  },
  badge: {
    position: 'absolute',
    paddingVertical: ratioW(2),
    paddingHorizontal: ratioW(8),
    borderRadius: ratioW(8),
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  badgeText: { color: CommonColors.white },
  top: { top: EDGE },
  bottom: { bottom: EDGE },
  left: { left: EDGE },
  right: { right: EDGE },
  name: { lineHeight: ratioW(20), color: CommonColors.text1 },
  topic: { color: CommonColors.gray4 },
  bar: { flex: 0, borderRadius: ratioW(4) },
  nameBar: { width: '80%', height: ratioW(16) },
  topicBar: { width: '40%', height: ratioW(12) },
});
