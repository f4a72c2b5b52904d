import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { AnimationRegistry } from '#/assets/animations';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import type { LevelItem } from '#/features/account/way-in/levels';
import { itemWidth } from '#/features/course/learn-feed/components/level-sizes';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import { Image } from '#/platform/drawing/image';
import { takeFocusFromTabs } from '#/platform/input/window-focus';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';

interface Props {
  level: LevelItem;
  isSelected: boolean;
  onPress: () => void;
}

/** A level in the row: its number, or an icon if a prize or a certificate awaits the learner there. */
export function ViewLevel({ level, isSelected, onPress }: Props) {
  const { level_order, level_view_id, is_lock, is_prize, level_certification } = level;
  const isActive = isSelected && !is_lock;
  const color = is_lock ? CommonColors.gray12 : CommonColors[isActive ? 'white' : 'jade_green'];

  const bubble = useRef<View>(null);
  useEffect(() => {
    if (isSelected) takeFocusFromTabs(bubble.current);
  }, [isSelected]);

  return (
    <Pressable
      ref={bubble}
      role="tab"
      selected={isSelected}
      label={[level_view_id ?? `LEVEL ${level_order ?? ''}`, is_lock && 'chưa mở khoá']
        .filter(Boolean)
        .join(', ')}
      activeOpacity={0.7}
      style={styles.bubble}
      onPress={onPress}
    >
      {isActive ? (
        <>
          <View style={styles.disc} />
          <AnimationPlayer source={AnimationRegistry.level_active} style={styles.base} />
        </>
      ) : (
        <Image
          source={is_lock ? Pictures.img_level_locked : Pictures.img_level_open}
          style={styles.base}
        />
      )}
      <View style={isSelected ? styles.largeBox : styles.box}>
        {level_certification || is_prize ? (
          <Icon name={level_certification ? 'medal' : 'gift'} size={ratioW(24)} color={color} />
        ) : (
          <Text
            numberOfLines={1}
            adjustsFontSizeToFit
            weight="bold"
            style={[styles.number, { color }]}
          >
            {level_order}
          </Text>
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bubble: {
    width: itemWidth,
    height: itemWidth,
    borderRadius: itemWidth / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  base: { ...StyleSheet.absoluteFill },
  // Shown until the animation has loaded.
  disc: {
    position: 'absolute',
    width: ratioW(46),
    height: ratioW(46),
    borderRadius: ratioW(23),
    backgroundColor: CommonColors.jade_green,
  },
  box: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  largeBox: { width: 56, height: 62, alignItems: 'center', justifyContent: 'center' },
  number: { fontSize: 24, textAlign: 'center' },
});
