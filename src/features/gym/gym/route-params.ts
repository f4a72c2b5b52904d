import type { SCREEN_NAME } from '#/constants/route-names';
import type { Profile } from '#/features/account/accounts/store/actions';

/** With what the speaking club opens: who is learning, and in which app. */
export interface ClubLaunchParams {
  appFrom: 'KIVO';
  /** Each is absent for a guest. */
  userInfoFromApp: Pick<Profile, 'id' | 'email' | 'avatar' | 'phone'> & { name?: string };
  /** The app's version. */
  app_v: string;
  env: string;
}

declare module '#/services/navigation' {
  interface RouteParams {
    /** A campaign can open it without any. */
    [SCREEN_NAME.LEARN_CLUB_SCREEN]: ClubLaunchParams | undefined;
  }
}
