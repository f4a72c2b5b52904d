import type { ComponentType } from 'react';

import type { RouteName } from '#/constants/route-names';
import type { Slices } from '#/store/store';

import type { RouteParams } from './navigation';

export type ScreenModule = { default: ComponentType };

/** What a feature provides to the app. A new feature is a folder, and a line in `app/features.ts`. */
export interface Feature {
  slices?: Slices;
  /** The feature's screens by route name. The code of a screen loads only when it is needed. */
  screens?: Partial<Record<RouteName, () => Promise<ScreenModule>>>;
  /** Components that are always mounted, whichever screen is open. Their code loads when the app starts. */
  overlays?: readonly ComponentType[];
  /** Renders the popups that other code opens through their handles. They load after the first screen. */
  popups?: () => Promise<ScreenModule>;
  /** Like `popups`, for those that stay open when the learner signs in or out. All others close then. */
  lastingPopups?: () => Promise<ScreenModule>;
  /**
   * Routes that a link from outside may open. Each function checks the link's query and returns the route's
   * parameters, or null if the query is invalid. An invalid link opens the app, but no route.
   * `app.config.ts` lists these routes as well, for Android.
   */
  links?: { [Name in RouteName]?: (query: URLSearchParams) => LinkedParams<Name> | null };
}

type LinkedParams<Name extends RouteName> = Name extends keyof RouteParams
  ? NonNullable<RouteParams[Name]>
  : object;
