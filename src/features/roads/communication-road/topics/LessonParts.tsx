/*
 * Draws the picture, the status icon, the group heading and the separator of a lesson. The parts
 * hold no state and derive what they show from the lesson, and for the status also from whether
 * the learner is a guest. A part with nothing to show returns null, so a caller can place it
 * without checking first.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { STATUS_LEARN } from '#/constants/server-codes';
import { needsAccount } from '#/features/course/learn-feed/access';
import type { TopicLesson } from '#/features/course/learn-feed/topics';
import { Picture } from '#/platform/drawing/picture';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';

// The parts of a lesson that `LessonRow` and `StartLearning` share.

export function LessonPicture({ lesson: { type, thumbnail } }: { lesson: TopicLesson }) {
  // Practice and video lessons have fixed pictures, so their own `thumbnail` is ignored.
  if (type === 'PRACTICE')
    return <Picture source={Pictures.img_lesson_practice} style={styles.circle} />;
  if (type === 'VIDEO') return <Picture source={Pictures.img_lesson_video} style={styles.circle} />;
  // The view around the picture gives the badge something to be positioned against. The badge
  // marks `GPT_PRODUCE` lessons and lies over the lower edge of the thumbnail.
  return (
    <View>
      <Picture source={thumbnail} style={styles.circle} />
      {type === 'GPT_PRODUCE' && (
        <Picture source={Pictures.img_badge_situation} style={styles.badge} contentFit="contain" />
      )}
    </View>
  );
}

/** The icon of a lesson that is locked or done. Other lessons have none. */
export function LessonStatus({ lesson, isGuest }: { lesson: TopicLesson; isGuest: boolean }) {
  // The lock is tested before the done state and wins over it: a guest sees the lock on a finished
  // lesson that needs an account. For a learner with an account, the lesson's own status decides.
  if (lesson.status === STATUS_LEARN.LOCK || (isGuest && needsAccount(lesson))) {
    return (
      <View role="img" aria-label="Chưa mở khoá">
        <Icon name="lock" size={ratioW(14)} color={CommonColors.text8} />
      </View>
    );
  }
  // What is left here is neither locked nor done, or it is done and open to this learner.
  if (lesson.status !== STATUS_LEARN.DONE) return null;
  return (
    <View role="img" aria-label="Đã học xong" style={styles.done}>
      <Icon name="check" size={ratioW(10)} strokeWidth={4} color={CommonColors.white} />
    </View>
  );
}

/** The icon and the title of a group of lessons, shown above its first lesson. */
export function GroupTag({ lesson: { group_icon, group_title } }: { lesson: TopicLesson }) {
  // Both are needed. A group with just an icon or just a title gets no heading, and an empty
  // string counts as missing.
  if (!group_icon || !group_title) return null;
  return (
    <View style={styles.group}>
      <Picture source={group_icon} style={styles.groupIcon} contentFit="contain" />
      <Text numberOfLines={1} size={14} weight="semibold" style={styles.groupTitle}>
        {group_title}
      </Text>
    </View>
  );
}

/** The mark between a lesson's number and its description. */
export const Separator = () => <View style={styles.separator} />;

/**
 * Some offsets belong together. The badge is 16 high before scaling and sits at 9 minus that
 * height, so at a scale of 1 it hangs 7 points below the picture and covers 9 points of it. The
 * group's left margin of -14 and its left padding of 14 cancel out: the coloured strip reaches 14
 * points further left, while its icon stays in line with the row. Change either pair together.
 */
const styles = StyleSheet.create({
  circle: {
    width: ratioW(64),
    height: ratioW(64),
    borderRadius: ratioW(32),
    backgroundColor: CommonColors.bg_tertiary,
  },
  // The top nine points of the badge overlap the picture.
  badge: {
    position: 'absolute',
    bottom: 9 - ratioW(16),
    alignSelf: 'center',
    width: ratioW(28),
    height: ratioW(16),
  },
  done: {
    width: ratioW(14),
    height: ratioW(14),
    borderRadius: ratioW(7),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.jade_green1,
  },
  group: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(8),
    height: ratioW(32),
    marginLeft: -14,
    marginBottom: 8,
    paddingLeft: 14,
    paddingRight: ratioW(12),
    borderTopRightRadius: ratioW(12),
    borderBottomRightRadius: ratioW(12),
    backgroundColor: CommonColors.jade_green3,
  },
  groupIcon: { width: ratioW(24), height: ratioW(24) },
  groupTitle: { flexShrink: 1, color: CommonColors.jade_green5 },
  separator: {
    width: 4,
    height: 4,
    marginHorizontal: 5,
    borderRadius: 2,
    backgroundColor: CommonColors.text12,
  },
});
