import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { ActivityLabel } from './ActivityLabel';
import type { ClubActivity, ClubActivityItem } from './records';
import { CLUB_TRACKING, trackPress } from './tracking';

interface Props {
  item: ClubActivityItem;
  handleChoose?: (activity: ClubActivity) => void;
  containerStyle?: StyleProp<ViewStyle>;
  /** Only shows the activity: the card can't be pressed. */
  disable?: boolean;
}

/** The card of an activity that can be played in a room. */
export function ItemChoose({ item, handleChoose, containerStyle, disable = false }: Props) {
  const { activity, thumbnail, title, subtitle } = item;

  function choose() {
    handleChoose?.(activity);
    trackPress(CLUB_TRACKING.ACTION_SCREEN, activity);
  }

  return (
    <Pressable
      label={title ?? ''}
      disabled={disable}
      style={[styles.card, containerStyle]}
      onPress={choose}
    >
      <ActivityLabel thumbnail={thumbnail} title={title} subtitle={subtitle} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    width: CommonSize.srcWidth - ratioW(48),
    height: ratioW(80),
    justifyContent: 'center',
    alignSelf: 'center',
    paddingHorizontal: ratioW(8),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: `0 ${ratioW(4)}px ${ratioW(16)}px ${CommonColors.shadow}`,
  },
});
