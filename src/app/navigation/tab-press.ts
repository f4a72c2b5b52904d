import type { TabName } from '#/constants/tab-routes';

/**
 * What a press on a tab can do. `reload` reloads the tab's first screen, and `returnAndReload` goes back to
 * that screen first.
 */
export type TabPress = 'register' | 'switch' | 'popToTop' | 'reload' | 'returnAndReload';

/** Decides what a press on a tab does. `isDeep` is true if the tab shows a later screen than its first. */
export function pressTab(
  tab: TabName,
  { isFocused, isDeep, isGuest }: { isFocused: boolean; isDeep: boolean; isGuest: boolean },
): TabPress {
  if (!isFocused) return tab === 'PROFILE_STACK' && isGuest ? 'register' : 'switch';
  if (tab === 'GYM_STACK') return 'returnAndReload';
  return isDeep ? 'popToTop' : 'reload';
}
