import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** The slider's colours, and its sizes in points. The "held" sizes apply while a finger drags the thumb. */
interface Look {
  thumb: number;
  heldThumb: number;
  line: number;
  heldLine: number;
  thumbColor: string;
  playedColor: string;
  restColor: string;
}

interface Props {
  /** How much has been played, from 0 to 1. */
  share: number;
  /** Whether the slider can be used. */
  isOpen: boolean;
  /** Whether the thumb can be dragged. */
  isDraggable?: boolean;
  /** Whether a tap on the line seeks to that place. */
  canSeek: boolean;
  onGrab?: () => void;
  onDrop: (share: number) => void;
  /** The slider's name for screen readers. */
  label?: string;
  look?: Look;
  /** The style of the area that can be touched. The line is at its lower edge. */
  style?: StyleProp<ViewStyle>;
}

const ON_EDGE: Look = {
  thumb: ratioW(12),
  heldThumb: ratioW(17),
  line: ratioW(6),
  heldLine: ratioW(6),
  thumbColor: CommonColors.theme1,
  playedColor: CommonColors.theme2,
  restColor: CommonColors.white2,
};

/**
 * A slider that shows how much of a video or sound has been played, and lets the learner seek. By default,
 * it is at the lower edge of its parent.
 */
export function TimeSlider({
  share,
  isOpen,
  isDraggable = true,
  canSeek,
  onGrab,
  onDrop,
  label = 'Thời gian của video',
  look = ON_EDGE,
  style,
}: Props) {
  const [width, setWidth] = useState(0);
  const [held, setHeld] = useState<number>();
  const room = width - look.thumb;

  /**
   * The played share, from 0 to 1, that belongs to a finger's position. The thumb stays inside the line at
   * both ends.
   */
  const shareAt = (x: number) => Math.min(Math.max((x - look.thumb / 2) / room, 0), 1);

  const drag = Gesture.Pan()
    .runOnJS(true)
    .enabled(isOpen && isDraggable)
    .activeOffsetX([-1, 1])
    .onStart(({ x }) => {
      setHeld(shareAt(x));
      onGrab?.();
    })
    .onUpdate(({ x }) => setHeld(shareAt(x)))
    .onEnd(({ x }) => onDrop(shareAt(x)))
    // Also called when the system cancels the gesture.
    .onFinalize(() => setHeld(undefined));
  const tap = Gesture.Tap()
    .runOnJS(true)
    .maxDistance(ratioW(10))
    .enabled(isOpen && canSeek)
    .onEnd(({ x }) => {
      onGrab?.();
      onDrop(shareAt(x));
    });

  const middle = look.thumb / 2 + (held ?? share) * room;
  const [thumb, line] =
    held === undefined ? [look.thumb, look.line] : [look.heldThumb, look.heldLine];
  return (
    <GestureDetector gesture={Gesture.Race(drag, tap)}>
      <View
        accessibilityRole="adjustable"
        accessibilityLabel={label}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={Math.round((held ?? share) * 100)}
        style={[styles.area, style]}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      >
        <View style={[styles.line, { height: line, backgroundColor: look.restColor }]}>
          <View style={[styles.played, { width: middle, backgroundColor: look.playedColor }]} />
          <View
            style={{
              position: 'absolute',
              left: middle - thumb / 2,
              width: thumb,
              height: thumb,
              borderRadius: thumb / 2,
              backgroundColor: look.thumbColor,
            }}
          />
        </View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  // Higher than the visible line, and extending a little below the video, so that it is easy to touch.
  area: {
    position: 'absolute',
    bottom: ratioW(-8),
    width: '100%',
    height: ratioW(26),
    paddingBottom: ratioW(8),
    justifyContent: 'flex-end',
  },
  line: { justifyContent: 'center' },
  played: { height: '100%' },
});
