import { useRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { useDraggedRow } from '#/platform/input/mouse-drag';
import { ratioW } from '#/theme/scale';

import { NextPage } from './NextPage';
import { useNextPage } from './use-next-page';
import type { Pages } from './use-pages';

interface Props {
  pages: Pages<unknown>;
  /** A card in the place of one that is still to come. */
  placeholder: ReactNode;
  /** The cards of the items of `pages`. */
  children: ReactNode;
}

/** Cards beside each other that `usePages` fills as the learner scrolls. It is gone while it has none. */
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
