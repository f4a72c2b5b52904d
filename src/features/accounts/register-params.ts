import { SCREEN_NAME } from '#/constants/route-names';

/** With what an invitation opens the sign-up and the sign-in screen. */
export interface RegisterParams {
  /** "REGISTER", or the name of the screen that the guest came from. */
  type?: string;
  screenName?: string;
  params?: object;
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.REGISTER_SCREEN]: RegisterParams | undefined;
    [SCREEN_NAME.LOGIN_SCREEN]: RegisterParams | undefined;
  }
}
