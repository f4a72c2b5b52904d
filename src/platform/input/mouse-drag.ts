import type { RefObject } from 'react';
import type { FlatList, View, ViewProps, ViewStyle } from 'react-native';

export type Row = RefObject<Pick<FlatList, 'getScrollableNode'> | null>;

/**
 * Props for a row that scrolls sideways. They call `onDrag` with true when the learner starts to drag the
 * row, and with false when they let go.
 */
export const useDraggedRow = (_row: Row, onDrag = (_isDragged: boolean) => {}) => ({
  onScrollBeginDrag: () => onDrag(true),
  onScrollEndDrag: () => onDrag(false),
});

/** Keeps a swipe of the view from also pressing something in it. Phones do this on their own. */
export const useDraggedView = (_view: RefObject<View | null>) => {};

/**
 * The style for a list inside a view that can be swiped. It leaves sideways swipes to the view. Only
 * browsers need it.
 */
export const listInDraggedView: ViewStyle = {};

/**
 * Props for a view around a slider. They keep the slider from also swiping the pages that contain it. Only
 * browsers need them.
 */
export const sliderInDraggedView: ViewProps = {};

/** The style for pages that can be swiped. Only browsers need it. */
export const pagesInDraggedView: ViewStyle = {};
