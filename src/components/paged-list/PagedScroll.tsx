import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

import { NextPage } from './NextPage';
import { useNextPage } from './use-next-page';
import type { Pages } from './use-pages';

interface Props extends Omit<ScrollViewProps, 'onLayout' | 'onScroll' | 'onContentSizeChange'> {
  /**
   * The result of `usePages`. If the request that loads the screen already returns the first page, pass that
   * page to `usePages` as `firstPage`.
   */
  pages: Pages<unknown>;
  ref?: Ref<ScrollView>;
}

/**
 * A scroll view that ends with a paged list. Pass everything in it as `children`, with the items of `pages`
 * last. For a screen that is only a list, use `PagedList`.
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
