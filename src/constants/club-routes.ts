import { SCREEN_NAME, type RouteName } from './route-names';

/** The screens of the speaking club's own navigator, which starts with the first one. */
export const CLUB_SCREENS = [
  SCREEN_NAME.LIST_ROOM_CLUB_SCREEN,
  SCREEN_NAME.CHOOSE_ACTION_SCREEN,
  SCREEN_NAME.ROOM_GAME_SCREEN,
  SCREEN_NAME.GUIDE_VIDEO_SCREEN,
  SCREEN_NAME.FIND_FRIEND_SCREEN,
  SCREEN_NAME.LIST_CONVERSATION_SCREEN,
  SCREEN_NAME.CHAT_SCREEN,
] as const;

export const isInClub = (route?: RouteName) => (CLUB_SCREENS as readonly string[]).includes(route!);
