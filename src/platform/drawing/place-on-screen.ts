import type { FlatList, View } from 'react-native';

/** A view's position and size on the screen. On a desktop, the screen is the phone frame. */
export interface ScreenPlace {
  px: number;
  py: number;
  width: number;
  height: number;
}

/** Measures where a view is on the screen. Doesn't call `tell` if the view has gone. */
export function measureOnScreen(view: View | null, tell: (place: ScreenPlace) => void) {
  view?.measure((_x, _y, width, height, px, py) => tell({ px, py, width, height }));
}

/** Returns a list's scroll offset. `heard` is the offset from its last scroll event. */
export const scrolledBy = (_list: FlatList | null, heard: number) => heard;
