import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
  type ReactNode,
  type Ref,
} from 'react';
import { FlatList, StyleSheet, View, type FlatListProps } from 'react-native';

import { PullToReload } from '#/platform/input/pull-to-reload';
import { CommonColors } from '#/theme/colors';

import { ScreenContent } from '../ScreenContent';
import { NextPage } from './NextPage';
import type { PagingStatus } from './paging';
import type { Pages } from './use-pages';

/** The next page is requested this far before the end, as a share of the list's visible height. */
const SCREENS_AHEAD = 0.5;
/** How many lines are rendered first. The others follow in batches. */
const FIRST_LINES = 10;

export interface PagedListHandle {
  scrollToTop: () => void;
}

type ListProps<Row> = Pick<
  FlatListProps<Row>,
  | 'renderItem'
  | 'ListHeaderComponent'
  | 'numColumns'
  | 'columnWrapperStyle'
  | 'contentContainerStyle'
  | 'style'
  | 'showsVerticalScrollIndicator'
  | 'onScroll'
  | 'bounces'
  | 'maintainVisibleContentPosition'
>;

export type ListedPages = PagingStatus &
  Pick<Pages<unknown>, 'loadNext' | 'retry'> &
  Partial<Pick<Pages<unknown>, 'pull'>>;

interface Props<Row> extends ListProps<Row> {
  ref?: Ref<PagedListHandle>;
  /** The result of `usePages`, or an object like it for pages that are in the store. */
  pages: ListedPages;
  /** The items of `pages`, or rows made from them. */
  data: readonly Row[];
  keyOf: (row: Row) => string | number;
  canPull?: boolean;
  emptyText?: string;
  /**
   * The next three views replace what `ScreenContent` would show below the header: while the list loads,
   * when it is empty, and after a failure.
   */
  placeholder?: ReactNode;
  emptyView?: ReactNode;
  failedView?: ReactNode;
}

/**
 * A list that `usePages` fills as the learner scrolls. It never shows a back button, so its screen must have
 * one.
 *
 * Rows are not recycled, because the Tab key and screen readers would then reach them out of order.
 */
export function PagedList<Row>({
  ref,
  pages,
  data,
  keyOf,
  canPull = false,
  emptyText,
  placeholder,
  emptyView,
  failedView,
  contentContainerStyle,
  ...listProps
}: Props<Row>) {
  const { isLoading, isFailed, isPulled, next } = pages;
  const list = useRef<FlatList<Row>>(null);
  const rows = isLoading ? [] : data;

  // `FlatList` calls `onEndReached` only once for each content height. The call may come during a reload, or
  // the next page may add no lines. So the call is remembered until the number of lines changes.
  const lines = Math.ceil(rows.length / (listProps.numColumns ?? 1));
  const [linesAtEnd, setLinesAtEnd] = useState<number>();
  const isNearEnd = linesAtEnd === lines;
  if (linesAtEnd !== undefined && !isNearEnd) setLinesAtEnd(undefined);

  // If `FlatList` renders all lines at once, it doesn't call `onEndReached` before the next scroll. A list
  // shorter than the screen never scrolls, and a longer one would show its spinner without loading anything.
  // So we also check here whether the end is near. Either height may be measured first.
  const heights = useRef({ list: 0, content: 0 });
  function note(change: Partial<(typeof heights)['current']>) {
    const { list: visible, content } = Object.assign(heights.current, change);
    const isEndNear = content > 0 && content <= visible * (1 + SCREENS_AHEAD);
    if (lines <= FIRST_LINES && isEndNear) setLinesAtEnd(lines);
  }

  const loadNext = useEffectEvent(pages.loadNext);
  useEffect(() => {
    if (isNearEnd && next === 'due') loadNext();
  }, [isNearEnd, next]);

  // When a new search replaces the rows, the list starts again from the top.
  const leaveRows = useEffectEvent(() => {
    if (data.length) list.current?.scrollToOffset({ offset: 0, animated: false });
  });
  useEffect(() => {
    if (isLoading) leaveRows();
  }, [isLoading]);
  useImperativeHandle(ref, () => ({
    scrollToTop: () => list.current?.scrollToOffset({ offset: 0 }),
  }));

  const ownView = isLoading ? placeholder : isFailed ? failedView : emptyView;
  return (
    <FlatList
      {...listProps}
      ref={list}
      data={rows}
      keyExtractor={(row) => String(keyOf(row))}
      initialNumToRender={FIRST_LINES}
      onLayout={({ nativeEvent }) => note({ list: nativeEvent.layout.height })}
      onContentSizeChange={(_, content) => note({ content })}
      onEndReached={() => setLinesAtEnd(lines)}
      onEndReachedThreshold={SCREENS_AHEAD}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[!lines && styles.filling, contentContainerStyle]}
      refreshControl={
        canPull && pages.pull ? (
          <PullToReload
            isReloading={isPulled}
            color={CommonColors.jade_green}
            onPull={pages.pull}
          />
        ) : undefined
      }
      ListEmptyComponent={
        <View aria-busy={isLoading} style={styles.place}>
          {ownView ?? (
            <ScreenContent
              isLoading={isLoading}
              isFailed={isFailed}
              isEmpty
              emptyText={emptyText}
              onReload={isFailed ? pages.retry : undefined}
              hasWayOut={false}
            />
          )}
        </View>
      }
      ListFooterComponent={
        lines && next !== 'none' ? (
          <NextPage isFailed={next === 'failed'} onRetry={pages.retry} />
        ) : null
      }
    />
  );
}

const styles = StyleSheet.create({
  // Only for an empty list. If there are rows, this would give all short lists the same content height, and
  // `onEndReached` is called only once for each height.
  filling: { flexGrow: 1 },
  place: { flexGrow: 1, alignSelf: 'stretch' },
});
