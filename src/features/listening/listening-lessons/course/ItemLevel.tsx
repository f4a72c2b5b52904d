/*
 * Draws a stage of the course as a row: an icon with a line down to the next stage, and the texts
 * beside it. Whether the stage is locked decides the icon, the colours and whether it can be
 * pressed, and whether it is done colours the line. A stage that has just been unlocked also gets
 * an animated style, which swings the icon and then enlarges it. The placeholder reuses the same
 * layout styles, so the loading rows take the same room as the real ones.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { Icon } from '#/components/graphics/Icon';
import { Shimmer } from '#/components/loaders/Shimmer';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { ListeningStage } from '../records';

interface Props {
  data: ListeningStage;
  isLast: boolean;
  /** Whether the stage has just been unlocked. Its icon then wiggles to greet the learner. */
  isLastDone: boolean;
}

/** One stage of the listening course, with its state on the left and its content on the right. */
export function ItemLevel({ data, isLast, isLastDone }: Props) {
  const { id, name = '', description, total_quantity = 0, is_lock, is_done } = data;
  // The comparison is strict: a stage whose lock state is missing is drawn as open but isn't
  // greeted.
  const greeting = useGreeting(isLastDone && is_lock === false);
  // For an open stage this is false or undefined, which a style list ignores. It has to come last
  // in the lists below, so that its colour replaces the normal one.
  const grey = is_lock && styles.grey;

  return (
    <Pressable
      disabled={is_lock}
      style={styles.item}
      onPress={() => navigate(SCREEN_NAME.LIST_LISTEN_SCREEN, { stageId: id })}
    >
      <View style={styles.side}>
        <Animated.View style={[styles.icon, is_lock ? styles.locked : styles.open, greeting]}>
          {is_lock ? (
            <Icon name="lock" size={ratioW(16)} color={CommonColors.white} />
          ) : (
            <Icon name="headphones" size={ratioW(18)} color={CommonColors.jade_green} />
          )}
        </Animated.View>
        {!isLast && <View style={[styles.connector, is_done && styles.done]} />}
      </View>
      <View style={styles.texts}>
        <Text weight="semibold" size={24} numberOfLines={1} style={[styles.name, grey]}>
          {name}
        </Text>
        <View style={styles.count}>
          <Icon
            name="headphones"
            size={ratioW(16)}
            color={is_lock ? GREY : CommonColors.jade_green}
          />
          <Text size={14} style={grey}>
            {total_quantity} bài nghe
          </Text>
        </View>
        <Text size={16} numberOfLines={2} style={[styles.description, grey]}>
          {description}
        </Text>
      </View>
    </Pressable>
  );
}

/**
 * How the icon swings: how far to each side in degrees, the milliseconds from the middle to a side, and the
 * milliseconds from side to side.
 */
const REACH = 15;
/**
 * The way from the middle to a side is half as far as the way from side to side, so it has its own
 * duration.
 */
const OUTER_MS = 75;
const LEG_MS = 87.5;
/**
 * Has to be even. The legs start at the left side and turn back each time, so after 8 of them the
 * icon is at the left again, where the last move to the middle begins.
 */
const LEGS = 8;
/**
 * The length of the whole swing: 2 * 75 + 8 * 87.5 = 850 ms.
 */
const SWING_MS = 2 * OUTER_MS + LEGS * LEG_MS;
const GROWTH_MS = 500;

/** A style that makes the icon wiggle and then grow for a moment, once `isOn` turns true. */
function useGreeting(isOn: boolean) {
  // The angle 0 and the scale 1 leave the icon as it is, so a stage without a greeting looks
  // unchanged.
  const angle = useSharedValue(0);
  const scale = useSharedValue(1);

  useEffect(() => {
    // Turning isOn off doesn't stop an animation that has begun. It runs to its end, which brings
    // the icon back to its resting state anyway.
    if (!isOn) return;
    // Goes to -15 degrees, then swings to 15 and back in turns, and ends at 0. The true makes
    // every second leg run backwards; without it the icon would jump back to -15 before each leg.
    angle.set(
      withSequence(
        withTiming(-REACH, { duration: OUTER_MS }),
        withRepeat(withTiming(REACH, { duration: LEG_MS }), LEGS, true),
        withTiming(0, { duration: OUTER_MS }),
      ),
    );
    const grow = withSequence(
      withTiming(2, { duration: GROWTH_MS }),
      withTiming(1, { duration: GROWTH_MS }),
    );
    // Both animations start together, so the delay keeps the icon from growing until the swing is
    // over. The greeting takes 850 + 2 * 500 = 1850 ms in all.
    scale.set(withDelay(SWING_MS, grow));
  }, [isOn, angle, scale]);

  return useAnimatedStyle(() => ({
    transform: [{ rotate: `${angle.value}deg` }, { scale: scale.value }],
  }));
}

const SHIMMER_MS = 1000;

/** The placeholder for a stage that is still loading. */
export const LevelPlaceholder = ({ isLast = false }: { isLast?: boolean }) => (
  <View style={styles.item}>
    <View style={styles.side}>
      <Block width={32} height={32} />
      {!isLast && <View style={styles.connector} />}
    </View>
    <View style={styles.texts}>
      <Block width={100} height={30} />
      <Block width={200} height={20} />
      <Block width={300} height={40} />
    </View>
  </View>
);

/**
 * The width is limited to the parent's, so the widest block doesn't stick out on a narrow screen.
 */
const Block = ({ width, height }: { width: number; height: number }) => (
  <View style={{ maxWidth: '100%', width: ratioW(width), height: ratioW(height) }}>
    <Shimmer sweepMs={SHIMMER_MS} />
  </View>
);

/**
 * Has to stay above the styles, which read it as soon as the module loads. The component further
 * up reads it only when it renders.
 */
const GREY = CommonColors.gray17;

/**
 * The left column fills the row exactly: an icon of 32, a gap of 8 and a line of 74 make the
 * height of 114. If one of them changes, the others have to follow, or the line no longer fits
 * between the icons.
 */
const styles = StyleSheet.create({
  item: { flexDirection: 'row', gap: ratioW(16), height: ratioW(114) },
  side: { alignItems: 'center', gap: ratioW(8), width: ratioW(32) },
  icon: {
    width: ratioW(32),
    height: ratioW(32),
    borderRadius: ratioW(16),
    alignItems: 'center',
    justifyContent: 'center',
  },
  open: {
    backgroundColor: CommonColors.white,
    boxShadow: `0 2px 8px ${CommonColors.shadow5}`,
  },
  locked: { backgroundColor: CommonColors.B_W },
  connector: {
    width: ratioW(4),
    height: ratioW(74),
    borderRadius: ratioW(2),
    backgroundColor: CommonColors.gray18,
  },
  done: { backgroundColor: CommonColors.jade_green },
  texts: { flex: 1, gap: ratioW(4) },
  name: { color: CommonColors.text1 },
  count: { flexDirection: 'row', alignItems: 'center', gap: ratioW(6) },
  description: { maxWidth: ratioW(276), color: CommonColors.text2 },
  grey: { color: GREY },
});
