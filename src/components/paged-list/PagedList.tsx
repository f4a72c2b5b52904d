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

/** The next page is asked for this far before the end, in heights of the list. */
const SCREENS_AHEAD = 0.5;
/** So many lines are drawn at once; the others follow bit by bit. */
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
  /** From `usePages`, or a screen's own where the pages lie in the store. */
  pages: ListedPages;
  /** The items of `pages`, or rows that are made of them. */
  data: readonly Row[];
  keyOf: (row: Row) => string | number;
  canPull?: boolean;
  emptyText?: string;
  /** These stand below the header, in place of the views of `ScreenContent`. */
  placeholder?: ReactNode;
  emptyView?: ReactNode;
  failedView?: ReactNode;
}

/**
 * A list that `usePages` fills as the learner scrolls. The way out is its screen's to give.
 *
 * Rows are not recycled: a browser's Tab key and screen readers would meet them out of order.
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

  // The list tells of its end once for each height. That word is kept while the height lasts: it
  // may come during a reload, and a page may bring no new line.
  const lines = Math.ceil(rows.length / (listProps.numColumns ?? 1));
  const [linesAtEnd, setLinesAtEnd] = useState<number>();
  const isNearEnd = linesAtEnd === lines;
  if (linesAtEnd !== undefined && !isNearEnd) setLinesAtEnd(undefined);

  // Of lines that it draws at once, it tells only at the next scroll, which a short list never has. In
  // a longer one the footer would seem to load until then.
  const height = useRef(0);
  function noteContent(_: number, contentHeight: number) {
    const isEndNear = contentHeight <= height.current * (1 + SCREENS_AHEAD);
    if (lines <= FIRST_LINES && isEndNear) setLinesAtEnd(lines);
  }

  const loadNext = useEffectEvent(pages.loadNext);
  useEffect(() => {
    if (isNearEnd && next === 'due') loadNext();
  }, [isNearEnd, next]);

  // The rows of another search begin at the top. A header alone stays where the learner has it.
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
      onLayout={({ nativeEvent }) => {
        height.current = nativeEvent.layout.height;
      }}
      onContentSizeChange={noteContent}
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
  // Never around rows: short pages would all have the same height.
  filling: { flexGrow: 1 },
  place: { flexGrow: 1, alignSelf: 'stretch' },
});
