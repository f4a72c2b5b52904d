import type { RefObject } from 'react';
import type { FlatList } from 'react-native';

type Row = RefObject<Pick<FlatList, 'getScrollableNode'> | null>;

/** Props for a row that scrolls sideways: it tells when the learner takes it along, and lets go. */
export const useDraggedRow = (_row: Row, onDrag: (isDragged: boolean) => void) => ({
  onScrollBeginDrag: () => onDrag(true),
  onScrollEndDrag: () => onDrag(false),
});
