import type { UnknownAction } from '@reduxjs/toolkit';

import type { TabName } from '#/constants/tab-routes';
import {
  onUpdateLoadingGym,
  onUpdateLoadingHome,
  onUpdateLoadingProfile,
  onUpdateLoadingQuiboGPT,
} from '#/store/flags';
import type { RootState } from '#/store/state';

interface TabReload {
  /**
   * The flag in the store that asks the tab's first screen to reload. A press on the tab sets it, and the
   * screen clears it.
   */
  flag: keyof RootState['loading'];
  update: (isLoading: boolean) => UnknownAction;
}

export const TAB_RELOADS: Record<TabName, TabReload> = {
  HOME_STACK: {
    flag: 'isLoadingHome',
    update: (isLoadingHome) => onUpdateLoadingHome({ data: { isLoadingHome } }),
  },
  AI_LUMORA_STACK: {
    flag: 'isLoadingQuiboGPT',
    update: (isLoadingQuiboGPT) => onUpdateLoadingQuiboGPT({ data: { isLoadingQuiboGPT } }),
  },
  GYM_STACK: {
    flag: 'isLoadingGym',
    update: (isLoadingGym) => onUpdateLoadingGym({ data: { isLoadingGym } }),
  },
  PROFILE_STACK: {
    flag: 'isLoadingProfile',
    update: (isLoadingProfile) => onUpdateLoadingProfile({ data: { isLoadingProfile } }),
  },
};
