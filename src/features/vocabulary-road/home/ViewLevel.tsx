/*
 * Draws one level as a round button in two layers: a picture or animation that fills it, and an
 * icon or number on top. Lock and selection decide the lower layer and the colour, while
 * certificate and prize decide whether an icon replaces the number.
 */
import { Image } from 'expo-image';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { AnimationRegistry } from '#/assets/animations';
import { Images } from '#/assets/images';
import { Icon } from '#/components/Icon';
import { Text } from '#/components/Text';
import { itemWidth } from '#/features/learn-feed/components/level-sizes';
import type { LevelItem } from '#/features/learn-feed/store/road';
import { AnimationPlayer } from '#/platform/animation-player';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

interface Props {
  level: LevelItem;
  isSelected: boolean;
  /**
   * Runs for a locked level too, as the button isn't disabled.
   */
  onPress: () => void;
}

/** One level of the row: its number, or what awaits the learner there. */
export function ViewLevel({ level, isSelected, onPress }: Props) {
  const { level_order, level_view_id, is_lock, is_prize, level_certification } = level;
  // A locked level can be selected, but it keeps its locked picture instead of the animation.
  const isActive = isSelected && !is_lock;
  // The lock is checked first: locked is gray12 even when selected, open and selected is white,
  // open otherwise jade_green.
  const color = is_lock ? CommonColors.gray12 : CommonColors[isActive ? 'white' : 'jade_green'];

  // Level 7, locked and without a level_view_id, is read out as "LEVEL 7, chưa mở khoá"; once
  // open, the false part is filtered out. A certificate goes before a prize when a level has both.
  return (
    <TouchableOpacity
      accessibilityRole="tab"
      aria-selected={isSelected}
      accessibilityLabel={[level_view_id ?? `LEVEL ${level_order}`, is_lock && 'chưa mở khoá']
        .filter(Boolean)
        .join(', ')}
      activeOpacity={0.7}
      style={styles.bubble}
      onPress={onPress}
    >
      {isActive ? (
        <AnimationPlayer source={AnimationRegistry.level_active} style={styles.base} />
      ) : (
        <Image
          source={is_lock ? Images.img_level_locked : Images.img_level_open}
          style={styles.base}
        />
      )}
      {level_certification || is_prize ? (
        <Icon name={level_certification ? 'medal' : 'gift'} size={ratioW(24)} color={color} />
      ) : (
        <View style={isSelected ? styles.largeBox : styles.box}>
          <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.number, { color }]}>
            {level_order}
          </Text>
        </View>
      )}
    </TouchableOpacity>
  );
}

/**
 * The boxes have fixed sizes so that a long number shrinks to fit on one line. The larger box goes
 * with selection alone, locked or not.
 */
const styles = StyleSheet.create({
  bubble: { width: itemWidth, height: itemWidth, alignItems: 'center', justifyContent: 'center' },
  base: { ...StyleSheet.absoluteFill },
  box: { width: 48, height: 48, justifyContent: 'center' },
  largeBox: { width: 56, height: 62, justifyContent: 'center' },
  number: { ...Fonts.BeVietnamProBold, fontSize: 24, textAlign: 'center' },
});
