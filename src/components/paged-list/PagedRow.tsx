import { useRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { useDraggedRow } from '#/platform/input/mouse-drag';
import { ratioW } from '#/theme/scale';

import { NextPage } from './NextPage';
import { useNextPage } from './use-next-page';
import type { Pages } from './use-pages';

interface Props {
  pages: Pages<unknown>;
  /** Stands in for a card that is still loading. */
  placeholder: ReactNode;
  /** The cards for the items of `pages`. */
  children: ReactNode;
}

/**
 * A horizontal row of cards that `usePages` fills as the learner scrolls. If there turn out to be no cards,
 * it renders nothing.
 */
export const PagedRow = (props: Props) =>
  props.pages.isLoading || props.pages.items.length ? <Row {...props} /> : null;

function Row({ pages, placeholder, children }: Props) {
  const row = useRef<ScrollView>(null);
  const dragProps = useDraggedRow(row);
  const scrollProps = useNextPage(pages, true);
  const { isLoading, next, retry } = pages;

  return (
    <ScrollView
      ref={row}
      horizontal
      aria-busy={isLoading}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.row}
      {...dragProps}
      {...scrollProps}
    >
      {!isLoading && children}
      {(isLoading || next === 'due' || next === 'waiting') && placeholder}
      {isLoading && placeholder}
      {next === 'failed' && <NextPage isFailed onRetry={retry} />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { gap: ratioW(12), paddingHorizontal: ratioW(16) },
});
