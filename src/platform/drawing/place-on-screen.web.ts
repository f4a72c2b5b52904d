import type { FlatList, View } from 'react-native';

import type { ScreenPlace } from './place-on-screen';

export function measureOnScreen(view: View | null, tell: (place: ScreenPlace) => void) {
  if (!view) return;
  // On a desktop the document is a phone frame in the middle of the browser's window.
  const frame = document.documentElement.getBoundingClientRect();
  const place = (view as unknown as HTMLElement).getBoundingClientRect();
  tell({
    px: place.left - frame.left,
    py: place.top - frame.top,
    width: place.width,
    height: place.height,
  });
}

/** While another screen covers it, a list here moves unheard, or is told to stand at its top. */
export const scrolledBy = (list: FlatList | null, heard: number) =>
  (list?.getNativeScrollRef() as unknown as HTMLElement | null)?.scrollTop ?? heard;
