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

/** Milliseconds between two looks at how far the learner has scrolled. */
const LOOK_EVERY = 100;

/** The empty room below a lesson and that above the topmost button may overlap by so much. */
const SHARED_ROOM = 16;

type RowViews = RefObject<Map<string, View>>;

export interface RoadListControls extends RoadListHandle {
  scrollToTop: () => void;
  /** Behind another screen, a browser takes the list off the page. */
  isOnPage: () => boolean;
}

/** So much of the list is free for a lesson. */
function heightAbove(buttons: View | null, scroller: ScrollView | null) {
  const column = buttons?.getBoundingClientRect();
  const list = scroller?.getNativeScrollRef()?.getBoundingClientRect();
  return column && list ? column.top + SHARED_ROOM - list.top : Infinity;
}

interface Props {
  ref?: Ref<RoadListControls>;
  rows: HomeRow[];
  /** They float over the list's lower part. */
  buttons: RefObject<View | null>;
  drawRow: (row: HomeRow) => ReactNode;
  header: ReactNode;
  footer: ReactNode;
  /** The learner is less than a screen away from this end; told at every look. */
  onNearStart: () => void;
  onNearEnd: () => void;
  /** Other rows than before have at least half of them in view. */
  onSeen: (rows: HomeRow[]) => void;
  /** The list has another size, or is back on the page. */
  onLayout: () => void;
  contentStyle?: StyleProp<ViewStyle>;
}

/**
 * A list whose rows may join at either end. In a browser the toolkit's own lists would lose the
 * learner's place when rows join in front.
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
          // Where little lies above, all of it shows: there is the way to the other road.
          scroller.current?.scrollTo({ y: Math.max(y < viewOffset ? 0 : y, covered), animated });
        });
      },
      scrollToTop: () => onceDrawn(() => scroller.current?.scrollTo({ y: 0, animated: false })),
      isOnPage: () => !!scroller.current?.getNativeScrollRef()?.clientHeight,
    }),
    [buttons],
  );

  /** The toolkit may call this while the rows that it is to look at are still being drawn. */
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
      onLayout={() => {
        onLayout();
        look();
      }}
      // A row that opens or closes moves the others in or out of sight.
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

/** Drawn anew only for another row: there are many, and more join while the learner scrolls. */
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
