import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { onArrowKeys } from '#/platform/arrow-keys';
import { CommonColors } from '#/theme/colors';

import { moveItem } from './move-item';

interface Props<Item> {
  data: readonly Item[];
  keyOf: (item: Item) => string;
  /** All rows are of the same height. */
  rowHeight: number;
  /** `drag` is to be called when a finger comes down on the row: then it follows the finger. */
  renderItem: (row: { item: Item; index: number; drag: () => void }) => ReactNode;
  onOrder: (data: Item[]) => void;
}

/** A list that the learner puts in order by dragging its rows. */
export function OrderList<Item>({ data, keyOf, rowHeight, renderItem, onOrder }: Props<Item>) {
  const keys = data.map(keyOf);
  // The order while a row is dragged, which the data takes over when it is let go.
  const order = useSharedValue(keys);
  const dragged = useSharedValue('');

  const written = JSON.stringify(keys);
  useEffect(() => order.set(JSON.parse(written) as string[]), [written, order]);

  const take = (next: readonly string[]) => onOrder(next.map((key) => data[keys.indexOf(key)]!));

  return (
    <View style={{ height: data.length * rowHeight }}>
      {data.map((item, index) => (
        <Row
          key={keys[index]}
          id={keys[index]!}
          index={index}
          rowHeight={rowHeight}
          order={order}
          dragged={dragged}
          onDrop={take}
          onStep={(by) => take(moveItem(keys, index, index + by))}
        >
          {renderItem({ item, index, drag: () => dragged.set(keys[index]!) })}
        </Row>
      ))}
    </View>
  );
}

interface RowProps {
  id: string;
  index: number;
  rowHeight: number;
  order: SharedValue<string[]>;
  /** The row that has asked to be dragged. */
  dragged: SharedValue<string>;
  onDrop: (order: string[]) => void;
  onStep: (by: -1 | 1) => void;
  children: ReactNode;
}

const GLIDE = { duration: 200 };
const LIFTED = 1.04;

function Row({ id, index, rowHeight, order, dragged, onDrop, onStep, children }: RowProps) {
  const top = useSharedValue(index * rowHeight);
  const isHeld = useSharedValue(false);

  useAnimatedReaction(
    () => (isHeld.value ? -1 : order.value.indexOf(id)),
    (place, before) => {
      if (place >= 0 && place !== before) top.set(withTiming(place * rowHeight, GLIDE));
    },
  );

  const pan = Gesture.Pan()
    .onChange(({ changeY }) => {
      if (dragged.get() !== id) return;
      isHeld.set(true);
      top.set(top.get() + changeY);
      const now = order.get();
      const place = now.indexOf(id);
      const next = moveItem(now, place, Math.round(top.get() / rowHeight));
      if (next.indexOf(id) !== place) order.set(next);
    })
    .onFinalize(() => {
      dragged.set('');
      if (!isHeld.get()) return;
      isHeld.set(false);
      scheduleOnRN(onDrop, order.get());
    });

  const moving = useAnimatedStyle(() => ({
    zIndex: isHeld.value ? 1 : 0,
    transform: [
      { translateY: top.value },
      { scale: withTiming(isHeld.value ? LIFTED : 1, { duration: 120 }) },
    ],
  }));

  return (
    <GestureDetector gesture={pan}>
      <Animated.View
        accessible
        accessibilityActions={[
          { name: 'up', label: 'Đưa lên' },
          { name: 'down', label: 'Đưa xuống' },
        ]}
        onAccessibilityAction={({ nativeEvent }) =>
          onStep(nativeEvent.actionName === 'up' ? -1 : 1)
        }
        {...onArrowKeys(onStep)}
        style={[styles.row, moving]}
      >
        {children}
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    // A row that is dimmed by the touch doesn't show the ones below it.
    backgroundColor: CommonColors.white,
  },
});
