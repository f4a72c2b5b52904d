import { useEffect, useEffectEvent, useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View, type LayoutRectangle } from 'react-native';
import Animated, {
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { Text } from '#/components/Text';
import type { LevelMission } from '#/features/account/way-in/levels';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { absoluteStyle } from '#/theme/sizes';

import { MissionProgress } from './MissionProgress';

/**
 * How long the highlighted mission glides to its place on the road, and how long it then stays there, in
 * milliseconds.
 */
const GLIDE = 500;
const REST = 1300;

/** The space between the card's edge and its content, in points. */
const PADDING = 10;

interface Place {
  fx: number;
  fy: number;
}

export interface HighLightHandle {
  /** Shows the mission in the middle of the screen, then moves it to its own place at `position`. */
  handleUpdateItem: (mission: LevelMission, position: Place) => void;
}

interface Props {
  ref?: Ref<HighLightHandle>;
  /** Called when the mission has reached its place and the overlay has closed. */
  onHidden?: () => void;
}

/** An overlay that highlights one mission of a level. */
export function ModalHighLight({ ref, onHidden }: Props) {
  const [shown, setShown] = useState<{ mission: LevelMission; target: Place }>();

  useImperativeHandle(
    ref,
    () => ({
      // If a card is already shown, only its mission is updated. It keeps its target.
      handleUpdateItem: (mission, position) =>
        setShown((before) => ({ mission, target: before?.target ?? position })),
    }),
    [],
  );

  const hide = () => {
    setShown(undefined);
    onHidden?.();
  };

  return shown && <Card {...shown} onEnd={hide} />;
}

function Card({
  mission,
  target,
  onEnd,
}: {
  mission: LevelMission;
  target: Place;
  onEnd: () => void;
}) {
  const [start, setStart] = useState<LayoutRectangle>();
  const move = useSharedValue(0);
  const end = useEffectEvent(onEnd);
  const isLaidOut = start !== undefined;

  useEffect(() => {
    if (!isLaidOut) return;
    const easing = Easing.inOut(Easing.ease);
    move.set(withTiming(1, { duration: GLIDE, easing, reduceMotion: ReduceMotion.Never }));
    const timer = setTimeout(() => end(), GLIDE + REST);
    return () => clearTimeout(timer);
  }, [isLaidOut, move]);

  // The card's content, not its edge, lands on the target.
  const x = start ? target.fx - start.x - PADDING : 0;
  const y = start ? target.fy - start.y - PADDING : 0;
  const moving = useAnimatedStyle(() => ({
    transform: [{ translateX: move.value * x }, { translateY: move.value * y }],
  }));

  return (
    <View style={styles.layer}>
      <Animated.View
        style={[styles.card, moving]}
        onLayout={({ nativeEvent }) => setStart((before) => before ?? nativeEvent.layout)}
      >
        <Text size={16} weight="semibold" style={styles.name}>
          {mission.type_learn}
        </Text>
        <MissionProgress mission={mission} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    ...absoluteStyle,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.peri10,
  },
  card: { padding: PADDING, borderRadius: 15, backgroundColor: CommonColors.white },
  name: { lineHeight: ratioW(20), color: CommonColors.gray1 },
});
