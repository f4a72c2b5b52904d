import type { RefObject } from 'react';
import type { FlatList, View, ViewProps, ViewStyle } from 'react-native';

export type Row = RefObject<Pick<FlatList, 'getScrollableNode'> | null>;

/** Props for a row that scrolls sideways: it tells when the learner takes it along, and lets go. */
export const useDraggedRow = (_row: Row, onDrag = (_isDragged: boolean) => {}) => ({
  onScrollBeginDrag: () => onDrag(true),
  onScrollEndDrag: () => onDrag(false),
});

/** For a view that can be swiped: what is dragged along is not pressed. Fingers know that. */
export const useDraggedView = (_view: RefObject<View | null>) => {};

/** For a list inside such a view: it scrolls up and down, and leaves the way sideways to the view. */
export const listInDraggedView: ViewStyle = {};

/** For what lies around a slider inside such a view, which stays where it is meanwhile. */
export const sliderInDraggedView: ViewProps = {};

/** For the pages of such a view. */
export const pagesInDraggedView: ViewStyle = {};
