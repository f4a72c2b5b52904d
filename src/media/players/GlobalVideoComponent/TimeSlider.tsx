import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  /** The played part of the whole, from 0 to 1. */
  share: number;
  /** It can be moved. */
  isOpen: boolean;
  /** A tap on the line leads there. */
  canSeek: boolean;
  onGrab: () => void;
  onDrop: (share: number) => void;
}

const THUMB = ratioW(12);
const HELD_THUMB = ratioW(17);

/** The part of the whole under a finger; the thumb stays inside the line at both ends. */
const shareAt = (x: number, width: number) =>
  Math.min(Math.max((x - THUMB / 2) / (width - THUMB), 0), 1);

/** The video's time along its lower edge, which a finger can move. */
export function TimeSlider({ share, isOpen, canSeek, onGrab, onDrop }: Props) {
  const [width, setWidth] = useState(0);
  const [held, setHeld] = useState<number>();

  const drag = Gesture.Pan()
    .runOnJS(true)
    .enabled(isOpen)
    .activeOffsetX([-1, 1])
    .onStart(({ x }) => {
      setHeld(shareAt(x, width));
      onGrab();
    })
    .onUpdate(({ x }) => setHeld(shareAt(x, width)))
    .onEnd(({ x }) => {
      setHeld(undefined);
      onDrop(shareAt(x, width));
    });
  const tap = Gesture.Tap()
    .runOnJS(true)
    .enabled(isOpen && canSeek)
    .onEnd(({ x }) => {
      onGrab();
      onDrop(shareAt(x, width));
    });

  const middle = THUMB / 2 + (held ?? share) * (width - THUMB);
  const thumb = held === undefined ? THUMB : HELD_THUMB;
  return (
    <GestureDetector gesture={Gesture.Race(drag, tap)}>
      <View
        accessibilityRole="adjustable"
        accessibilityLabel="Thời gian của video"
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={Math.round((held ?? share) * 100)}
        style={styles.area}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      >
        <View style={styles.line}>
          <View style={[styles.played, { width: middle }]} />
          <View
            style={[
              styles.thumb,
              { left: middle - thumb / 2, width: thumb, height: thumb, borderRadius: thumb / 2 },
            ]}
          />
        </View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  // Higher than what it shows, and a little beyond the video: a finger must find it.
  area: {
    position: 'absolute',
    bottom: ratioW(-8),
    width: '100%',
    height: ratioW(26),
    paddingBottom: ratioW(8),
    justifyContent: 'flex-end',
  },
  line: { height: ratioW(6), justifyContent: 'center', backgroundColor: CommonColors.white2 },
  played: { height: '100%', backgroundColor: CommonColors.theme2 },
  thumb: { position: 'absolute', backgroundColor: CommonColors.theme1 },
});
