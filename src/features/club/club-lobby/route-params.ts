import type { SCREEN_NAME } from '#/constants/route-names';

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.GUIDE_VIDEO_SCREEN]: { url: string };
  }
}
