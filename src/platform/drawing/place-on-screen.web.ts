import type { FlatList, View } from 'react-native';

import type { ScreenPlace } from './place-on-screen';

export function measureOnScreen(view: View | null, tell: (place: ScreenPlace) => void) {
  if (!view) return;
  // On a desktop, the document is a phone frame in the middle of the browser window.
  const frame = document.documentElement.getBoundingClientRect();
  const place = (view as unknown as HTMLElement).getBoundingClientRect();
  tell({
    px: place.left - frame.left,
    py: place.top - frame.top,
    width: place.width,
    height: place.height,
  });
}

/**
 * Reads the scroll offset from the list's element. The last event can't be trusted here: while another
 * screen covers a list, it may move without an event, or report that it is at the top.
 */
export const scrolledBy = (list: FlatList | null, heard: number) =>
  (list?.getNativeScrollRef() as unknown as HTMLElement | null)?.scrollTop ?? heard;
