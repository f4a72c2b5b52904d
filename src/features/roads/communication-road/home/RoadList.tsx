import {
  memo,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  type ReactNode,
  type Ref,
  type RefObject,
} from 'react';
import { View, type ScrollView, type StyleProp, type ViewStyle } from 'react-native';

import { onceDrawn } from '#/platform/drawing/once-drawn';
import { SteadyScroll } from '#/platform/drawing/steady-scroll';

import { rowKey, type HomeRow } from '../rows';
import type { RoadListHandle } from '../topics/RoadmapTopicItem';
import { halfSeen } from './half-seen';

/** How often the scroll offset is checked while the learner scrolls, in milliseconds. */
const LOOK_EVERY = 100;

/**
 * When the road scrolls to a lesson, the lesson's bottom edge may be this many points below the top of the
 * floating buttons. Both have empty space there, so the buttons cover nothing.
 */
const SHARED_ROOM = 16;

type RowViews = RefObject<Map<string, View>>;

export interface RoadListControls extends RoadListHandle {
  scrollToTop: () => void;
  /** Whether the list is displayed. Browsers hide it while another screen is above. */
  isOnPage: () => boolean;
}

/** The height of the part of the list that is above the floating buttons. */
function heightAbove(buttons: View | null, scroller: ScrollView | null) {
  const column = buttons?.getBoundingClientRect();
  const list = scroller?.getNativeScrollRef()?.getBoundingClientRect();
  return column && list ? column.top + SHARED_ROOM - list.top : Infinity;
}

interface Props {
  ref?: Ref<RoadListControls>;
  rows: HomeRow[];
  /** The buttons that float over the lower part of the list. */
  buttons: RefObject<View | null>;
  drawRow: (row: HomeRow) => ReactNode;
  header: ReactNode;
  footer: ReactNode;
  /** May be called many times while the learner is less than a screen away from the start of the list. */
  onNearStart: () => void;
  onNearEnd: () => void;
  /** Called with the rows that are at least half in view, whenever these change. */
  onSeen: (rows: HomeRow[]) => void;
  /** Called when the size of the list has changed, or when the list is displayed again. */
  onLayout: () => void;
  contentStyle?: StyleProp<ViewStyle>;
}

/**
 * A list to which rows can be added at both ends. React Native's own lists lose the learner's place in
 * browsers when rows are added at the start.
 */
export function RoadList({
  ref,
  rows,
  buttons,
  drawRow,
  header,
  footer,
  onNearStart,
  onNearEnd,
  onSeen,
  onLayout,
  contentStyle,
}: Props) {
  const scroller = useRef<ScrollView>(null);
  const views: RowViews = useRef(new Map());
  const seenKeys = useRef('');

  useImperativeHandle(
    ref,
    () => ({
      scrollToItem({ item, animated, viewOffset, foot }) {
        onceDrawn(() => {
          const view = views.current.get(rowKey(item));
          if (!view) return;
          const y = view.offsetTop - viewOffset;
          const covered = view.offsetTop + foot - heightAbove(buttons.current, scroller.current);
          // If the row is near the start, the list scrolls to the very top, where the switch to the other
          // road is.
          scroller.current?.scrollTo({ y: Math.max(y < viewOffset ? 0 : y, covered), animated });
        });
      },
      scrollToTop: () => onceDrawn(() => scroller.current?.scrollTo({ y: 0, animated: false })),
      isOnPage: () => !!scroller.current?.getNativeScrollRef()?.clientHeight,
    }),
    [buttons],
  );

  /** Whether the rows are rendered. React Native may call `look` before they are. */
  const isDrawn = () =>
    [rows[0], rows.at(-1)].every((row) => row && views.current.has(rowKey(row)));

  function look() {
    const window = scroller.current?.getNativeScrollRef();
    if (!window?.clientHeight || !isDrawn()) return;
    const { scrollTop: top, clientHeight: height, scrollHeight } = window;
    if (top < height) onNearStart();
    if (scrollHeight - top < 2 * height) onNearEnd();

    const seen = halfSeen(rows, { top, height }, (row) => views.current.get(rowKey(row)));
    const keys = seen.map(rowKey).join();
    if (keys === seenKeys.current) return;
    seenKeys.current = keys;
    onSeen(seen);
  }

  const lookAgain = useEffectEvent(look);
  useEffect(() => lookAgain(), [rows]);

  return (
    <SteadyScroll
      ref={scroller}
      bounces={false}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={LOOK_EVERY}
      onScroll={look}
      // Phones leave out the last scroll event of a fling.
      onMomentumScrollEnd={look}
      onLayout={() => {
        onLayout();
        look();
      }}
      // When a topic opens or closes, other rows move in or out of view.
      onContentSizeChange={look}
      contentContainerStyle={contentStyle}
    >
      <View>{header}</View>
      {rows.map((row) => (
        <Row key={rowKey(row)} row={row} draw={drawRow} views={views} />
      ))}
      <View>{footer}</View>
    </SteadyScroll>
  );
}

/**
 * A row of the list. It is memoized because there are many, and more are added while the learner scrolls.
 */
const Row = memo(function Row({
  row,
  draw,
  views,
}: {
  row: HomeRow;
  draw: Props['drawRow'];
  views: RowViews;
}) {
  const key = rowKey(row);
  return (
    <View
      ref={(view) => {
        if (view) views.current.set(key, view);
        return () => void views.current.delete(key);
      }}
    >
      {draw(row)}
    </View>
  );
});
