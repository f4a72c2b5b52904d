import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

import { NextPage } from './NextPage';
import { useNextPage } from './use-next-page';
import type { Pages } from './use-pages';

interface Props extends Omit<ScrollViewProps, 'onLayout' | 'onScroll' | 'onContentSizeChange'> {
  /** From `usePages`; with its `firstPage`, where the screen's own reply brings that one. */
  pages: Pages<unknown>;
  ref?: Ref<ScrollView>;
}

/**
 * A scrolling page that ends with a list in pages: `children` are the whole page, the items of `pages`
 * last. Where the list is the whole page, take `PagedList`.
 */
export function PagedScroll({ pages, children, ...props }: Props) {
  const { next, items, retry } = pages;
  return (
    <ScrollView keyboardShouldPersistTaps="handled" {...props} {...useNextPage(pages)}>
      {children}
      {items.length > 0 && next !== 'none' && (
        <NextPage isFailed={next === 'failed'} onRetry={retry} />
      )}
    </ScrollView>
  );
}
