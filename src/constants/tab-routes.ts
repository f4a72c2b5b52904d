import { SCREEN_NAME, STACK_NAME } from './route-names';

/** The screens inside each tab's own navigator, which starts with the first one. */
export const TAB_SCREENS = {
  [STACK_NAME.HOME_STACK]: [SCREEN_NAME.HOME_SCREEN],
  [STACK_NAME.AI_LUMORA_STACK]: [SCREEN_NAME.HOME_AI_SCREEN, SCREEN_NAME.SITUATION_OUTLINE],
  [STACK_NAME.GYM_STACK]: [
    SCREEN_NAME.GYM_SCREEN,
    SCREEN_NAME.DICTIONARY_SCREEN,
    SCREEN_NAME.DICTIONARY_DETAIL_SCREEN,
  ],
  [STACK_NAME.PROFILE_STACK]: [SCREEN_NAME.PROFILE_SCREEN],
} as const;

export type TabName = keyof typeof TAB_SCREENS;

export const TAB_NAMES = Object.keys(TAB_SCREENS) as TabName[];

export const isTab = (route: string): route is TabName => (TAB_NAMES as string[]).includes(route);

export const tabOfScreen = (screen: string) =>
  TAB_NAMES.find((tab) => (TAB_SCREENS[tab] as readonly string[]).includes(screen));
