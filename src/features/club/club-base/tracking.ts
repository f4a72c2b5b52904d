import { GESTURE, WIDGET } from '#/constants/tracking';
import { logEvent } from '#/services/analytics';

import type { ClubActivity } from './records';

/** The names of the club's screens in analytics. */
export const CLUB_TRACKING = {
  CLUB_SCREEN: 'tab_club',
  ACTION_SCREEN: 'tab_club/chon_hoat_dong',
  CLUB_GUESS_WORD_WATCH: 'tab_club/doan_tu/xem_truc_tiep',
  CLUB_FREE_TALK_WATCH: 'tab_club/tro_chuyen/xem_truc_tiep',
  TAB_CLUB_GHEP_CAP_DOAN_TU: 'tab_club/ghep_cap/doan_tu',
  TAB_CLUB_GHEP_CAP_TRO_CHUYEN: 'tab_club/ghep_cap/tro_chuyen',
  TAB_CLUB_NHAN_TIN: 'tab_club/nhan_tin',
  TAB_CLUB_NHAN_TIN_TEAM_RUVI: 'tab_club/nhan_tin/team_ruvi',
} as const;

/** Unlike the app's other events, the club's events have no `user_id` field. */
export const trackingScreen = (screen_name: string) => logEvent('screen_view', { screen_name });

export const trackPress = (screen_name: string, widget_name: string) =>
  logEvent('gesture', {
    screen_name,
    gesture: GESTURE.TAP,
    widget_type: WIDGET.BUTTON,
    widget_name,
  });

/** The activities' names in analytics. They are part of the names of buttons, such as "ghep_cap_doan_tu". */
export const ACTIVITY_NAMES: Partial<Record<ClubActivity, string>> = {
  guessing_word: 'doan_tu',
  mini_talk: 'tro_chuyen',
};
