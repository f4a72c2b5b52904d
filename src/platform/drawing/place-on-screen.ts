import type { FlatList, View } from 'react-native';

/** Where a drawn view stands in the app's window. */
export interface ScreenPlace {
  px: number;
  py: number;
  width: number;
  height: number;
}

/** Tells nothing for a view that has gone. */
export function measureOnScreen(view: View | null, tell: (place: ScreenPlace) => void) {
  // Not `measureInWindow`, which on Android counts from below the status bar.
  view?.measure((_x, _y, width, height, px, py) => tell({ px, py, width, height }));
}

/** How far a list is scrolled; `heard` is what its last event has told. */
export const scrolledBy = (_list: FlatList | null, heard: number) => heard;
