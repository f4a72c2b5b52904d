/*
 * Turns a press on the grid into a place in cells and hands it to `onTap`. Presses and pointer
 * moves are both taken in points from the upper left corner and go through `inCells`. The marks
 * stay in points and serve only the animation. Hovering uses the same element lookup as the tap
 * handler in `Npc`, so the cursor shows where a tap would reach an element.
 */
import { useState } from 'react';
import { StyleSheet, View, type GestureResponderEvent, type PointerEvent } from 'react-native';

import { AnimationRegistry } from '#/assets/animations';
import { TapSurface } from '#/components/Pressable';
import { useTimers } from '#/hooks/timers';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import { pressPlace } from '#/platform/input/press-place';
import { ratioW } from '#/theme/scale';

import { useMiniGame } from '../mini-game';
import type { Cell } from '../records';
import { checkClickInElement } from './places';
import { Priority } from './priority';

const MARK_SIZE = ratioW(90);
/** How long the mark of a tap is shown, in milliseconds. */
const MARK_TIME = 500;

interface Mark extends Cell {
  id: number;
}

/** The surface that takes all taps on the grid, and briefly marks them. `onTap` gets the place in cells. */
export function Ground({ onTap }: { onTap: (place: Cell) => void }) {
  const { world, partHeight } = useMiniGame();
  const { grid, margin, elements } = world;
  const [marks, setMarks] = useState<Mark[]>([]);
  const [isOverElement, setOverElement] = useState(false);
  const after = useTimers();

  // Points count down from the top, but rows count up from the bottom. With 5 rows of 20 points, y
  // = 30 becomes 5 - 1.5 = 3.5, which is in row 3.
  const inCells = (x: number, y: number) => ({ x: x / partHeight, y: grid.y - y / partHeight });

  function press(event: GestureResponderEvent) {
    const { x, y } = pressPlace(event);
    // Ids grow along the list and only its first mark is ever removed, so no two marks on screen
    // share a key.
    setMarks((all) => [...all, { x, y, id: (all.at(-1)?.id ?? 0) + 1 }]);
    // All marks last equally long, so the first in the list is the one that is due.
    after(MARK_TIME, () => setMarks(([, ...others]) => others));
    onTap(inCells(x, y));
  }
  const hover = ({ nativeEvent: { offsetX, offsetY } }: PointerEvent) =>
    setOverElement(!!checkClickInElement(inCells(offsetX, offsetY), elements));

  return (
    <View
      style={[
        styles.ground,
        {
          left: margin.left * partHeight,
          bottom: margin.bottom * partHeight,
          width: grid.x * partHeight,
          height: grid.y * partHeight,
        },
      ]}
      onPointerMove={hover}
    >
      <TapSurface
        testID="ground"
        style={[styles.surface, { cursor: isOverElement ? 'pointer' : 'auto' }]}
        onPress={press}
      />
      {marks.map(({ id, x, y }) => (
        <AnimationPlayer
          key={id}
          source={AnimationRegistry.tap}
          style={[styles.mark, { left: x - MARK_SIZE / 2, top: y - MARK_SIZE / 2 }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', zIndex: Priority.ground },
  surface: { flex: 1 },
  mark: { position: 'absolute', width: MARK_SIZE, height: MARK_SIZE },
});
