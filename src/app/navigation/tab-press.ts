import type { UnknownAction } from '@reduxjs/toolkit';

import { SCREEN_NAME } from '#/constants/route-names';
import type { TabName } from '#/constants/tab-routes';
import {
  onUpdateLoadingGym,
  onUpdateLoadingHome,
  onUpdateLoadingProfile,
  onUpdateLoadingQuiboGPT,
} from '#/store/flags';

export type TabPress =
  | { do: 'register' }
  | { do: 'switch' }
  | { do: 'popToTop' }
  /** Asks the tab's first screen to load its data again, after returning to it where named. */
  | { do: 'reload'; action: UnknownAction; screen?: typeof SCREEN_NAME.GYM_SCREEN };

const RELOADS: Record<TabName, () => UnknownAction> = {
  HOME_STACK: () => onUpdateLoadingHome({ data: { isLoadingHome: true } }),
  AI_LUMORA_STACK: () => onUpdateLoadingQuiboGPT({ data: { isLoadingQuiboGPT: true } }),
  GYM_STACK: () => onUpdateLoadingGym({ data: { isLoadingGym: true } }),
  PROFILE_STACK: () => onUpdateLoadingProfile({ data: { isLoadingProfile: true } }),
};

/** What a press on a tab does. */
export function pressTab(
  tab: TabName,
  { isFocused, isDeep, isGuest }: { isFocused: boolean; isDeep: boolean; isGuest: boolean },
): TabPress {
  if (!isFocused) return { do: tab === 'PROFILE_STACK' && isGuest ? 'register' : 'switch' };
  if (tab === 'GYM_STACK') {
    return { do: 'reload', action: RELOADS[tab](), screen: SCREEN_NAME.GYM_SCREEN };
  }
  return isDeep ? { do: 'popToTop' } : { do: 'reload', action: RELOADS[tab]() };
}
