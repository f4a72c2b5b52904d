import type { TabName } from '#/constants/tab-routes';

/** `reload` asks the tab's first screen to load again; `returnAndReload` shows that screen first. */
export type TabPress = 'register' | 'switch' | 'popToTop' | 'reload' | 'returnAndReload';

/** What a press on a tab does. */
export function pressTab(
  tab: TabName,
  { isFocused, isDeep, isGuest }: { isFocused: boolean; isDeep: boolean; isGuest: boolean },
): TabPress {
  if (!isFocused) return tab === 'PROFILE_STACK' && isGuest ? 'register' : 'switch';
  if (tab === 'GYM_STACK') return 'returnAndReload';
  return isDeep ? 'popToTop' : 'reload';
}
