import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View, type AccessibilityActionEvent, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedReaction,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { DRAG_AFTER } from '#/components/drag-after';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { onArrowKeys } from '#/platform/input/arrow-keys';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { moveItem } from './move-item';
import { useEdgeScroll } from './use-edge-scroll';

interface Props<Item> {
  data: readonly Item[];
  keyOf: (item: Item) => string;
  rowHeight: number;
  /** Call `drag` when a finger touches the row. The row then follows the finger. */
  renderItem: (row: { item: Item; index: number; drag: () => void }) => ReactNode;
  onOrder: (data: Item[]) => void;
  /** Whether the order is final. The rows can't be moved then, and dragging scrolls the list. */
  disable?: boolean;
}

/** The row that is being dragged. */
interface Held {
  id: string;
  /** The row's distance from the top of the visible part of the list. */
  top: number;
}

/** Values that all rows share. */
interface Dragging {
  /** The order during a drag. When the row is dropped, `onOrder` gets this order. */
  order: SharedValue<string[]>;
  /** The id of the row whose `drag` has been called. Only this row follows the finger. */
  asked: SharedValue<string>;
  held: SharedValue<Held | null>;
  scrolled: SharedValue<number>;
}

/** A list that the learner puts in order by dragging its rows. It scrolls if it doesn't fit. */
export function OrderList<Item>({
  data,
  keyOf,
  rowHeight,
  renderItem,
  onOrder,
  disable = false,
}: Props<Item>) {
  const keys = data.map(keyOf);
  const height = data.length * rowHeight;
  const order = useSharedValue(keys);
  const asked = useSharedValue('');
  const held = useSharedValue<Held | null>(null);
  const { scrolled, scrollProps, up, down } = useEdgeScroll({
    draggedTop: useDerivedValue(() => held.value?.top ?? null),
    rowHeight,
    listHeight: height,
  });

  const written = JSON.stringify(keys);
  useEffect(() => order.set(JSON.parse(written) as string[]), [written, order]);

  const take = (next: readonly string[]) => onOrder(next.map((key) => data[keys.indexOf(key)]!));

  return (
    <View style={styles.frame}>
      <Animated.ScrollView
        {...scrollProps}
        // Off while rows can be dragged, because the scroll view would take the drags away from them.
        scrollEnabled={disable}
        bounces={false}
        showsVerticalScrollIndicator={false}
        style={styles.list}
      >
        <View style={{ height }}>
          {data.map((item, index) => (
            <Row
              key={keys[index]}
              id={keys[index]!}
              index={index}
              rowHeight={rowHeight}
              dragging={{ order, asked, held, scrolled }}
              disable={disable}
              onDrop={take}
              onStep={(by) => take(moveItem(keys, index, index + by))}
            >
              {renderItem({ item, index, drag: () => asked.set(keys[index]!) })}
            </Row>
          ))}
        </View>
      </Animated.ScrollView>
      {up && <Turn icon="up" label="Xem phần trên" style={styles.up} onPress={up} />}
      {down && <Turn icon="down" label="Xem phần dưới" style={styles.down} onPress={down} />}
    </View>
  );
}

interface TurnProps {
  icon: 'up' | 'down';
  label: string;
  style: ViewStyle;
  onPress: () => void;
}

/**
 * A button that shows that there are more rows, and scrolls to them. Fingers can't scroll the list, because
 * they drag its rows.
 */
const Turn = ({ icon, label, style, onPress }: TurnProps) => (
  <Pressable label={label} hitSlop={ratioW(6)} style={[styles.turn, style]} onPress={onPress}>
    <Icon name={icon} size={ratioW(20)} color={CommonColors.jade_green} />
  </Pressable>
);

interface RowProps {
  id: string;
  index: number;
  rowHeight: number;
  dragging: Dragging;
  disable: boolean;
  onDrop: (order: string[]) => void;
  onStep: (by: -1 | 1) => void;
  children: ReactNode;
}

const GLIDE = { duration: 200 };
const LIFTED = 1.04;

function Row({ id, index, rowHeight, dragging, disable, onDrop, onStep, children }: RowProps) {
  const { order, asked, held, scrolled } = dragging;
  const top = useSharedValue(index * rowHeight);
  /**
   * The finger's position on the screen, minus the row's distance from the top of the visible part of the
   * list. This difference doesn't change during a drag, so the row's new position follows from it.
   */
  const grip = useSharedValue(0);
  const isHeld = useDerivedValue(() => held.value?.id === id);

  /** Moves the row with the finger, and lets the other rows make room. */
  const follow = (seenTop: number) => {
    'worklet';
    const now = order.get();
    const place = now.indexOf(id);
    top.set(Math.min(Math.max(seenTop + scrolled.get(), 0), (now.length - 1) * rowHeight));
    const next = moveItem(now, place, Math.round(top.get() / rowHeight));
    if (next.indexOf(id) !== place) order.set(next);
  };
  useAnimatedReaction(
    () => scrolled.value,
    () => {
      if (held.get()?.id === id) follow(held.get()!.top);
    },
  );
  useAnimatedReaction(
    () => (isHeld.value ? null : order.value.indexOf(id) * rowHeight),
    (place, before) => {
      if (place !== null && place !== before) top.set(withTiming(place, GLIDE));
    },
  );

  const pan = Gesture.Pan()
    .enabled(!disable)
    .minDistance(DRAG_AFTER)
    .onBegin(({ absoluteY }) => grip.set(absoluteY + scrolled.get() - top.get()))
    .onChange(({ absoluteY }) => {
      if ((held.get()?.id ?? asked.get()) !== id) return;
      const seenTop = absoluteY - grip.get();
      held.set({ id, top: seenTop });
      follow(seenTop);
    })
    .onFinalize(() => {
      asked.set('');
      if (held.get()?.id !== id) return;
      held.set(null);
      scheduleOnRN(onDrop, order.get());
    });

  const moving = useAnimatedStyle(() => ({
    zIndex: isHeld.value ? 1 : 0,
    transform: [
      { translateY: top.value },
      { scale: withTiming(isHeld.value ? LIFTED : 1, { duration: 120 }) },
    ],
  }));

  // Learners who can't drag use these actions or the arrow keys to move a row by one place.
  const steps = !disable && {
    accessibilityActions: [
      { name: 'up', label: 'Đưa lên' },
      { name: 'down', label: 'Đưa xuống' },
    ],
    onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
      onStep(nativeEvent.actionName === 'up' ? -1 : 1),
    ...onArrowKeys(onStep),
  };

  return (
    <GestureDetector gesture={pan}>
      <Animated.View accessible {...steps} style={[styles.row, moving]}>
        {children}
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  frame: { flexShrink: 1 },
  list: { flexGrow: 0 },
  turn: {
    position: 'absolute',
    right: ratioW(8),
    width: ratioW(36),
    height: ratioW(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(18),
    backgroundColor: CommonColors.white,
    boxShadow: `0 ${ratioW(2)}px ${ratioW(8)}px ${CommonColors.shadow}`,
  },
  up: { top: ratioW(4) },
  down: { bottom: ratioW(4) },
  row: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    // A touched row is translucent. The background keeps the rows below from showing through.
    backgroundColor: CommonColors.white,
  },
});
