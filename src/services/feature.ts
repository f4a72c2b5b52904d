import type { ComponentType } from 'react';

import type { RouteName } from '#/constants/route-names';
import type { Slices } from '#/store/store';

import type { RouteParams } from './navigation';

export type ScreenModule = { default: ComponentType };

/** What a feature hands to the shell. A new feature is a folder and one line in `app/features.ts`. */
export interface Feature {
  slices?: Slices;
  /** By route name. The code of a screen loads when it is first opened. */
  screens?: Partial<Record<RouteName, () => Promise<ScreenModule>>>;
  /** What is there from the start, whatever screen shows, and loads with it. */
  overlays?: readonly ComponentType[];
  /**
   * Draws the popups that code anywhere opens through their handles. They load after the first
   * screen.
   */
  popups?: () => Promise<ScreenModule>;
  /** The same for those that outlast a change of learner, which closes all others. */
  lastingPopups?: () => Promise<ScreenModule>;
  /**
   * Routes that a link from outside may open. Each checks what the link carries and returns the
   * route's parameters, or nothing where they do not do: the link then leads home.
   * `app.config.ts` names them too, for Android.
   */
  links?: { [Name in RouteName]?: (query: URLSearchParams) => LinkedParams<Name> | null };
}

type LinkedParams<Name extends RouteName> = Name extends keyof RouteParams
  ? NonNullable<RouteParams[Name]>
  : object;
