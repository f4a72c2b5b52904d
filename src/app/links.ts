import { whenUncovered } from '#/components/windows/window-stack';
import type { RouteName } from '#/constants/route-names';
import { settings } from '#/constants/settings';
import { onOutsideLink } from '#/platform/start-up/outside-links';
import { pageOrigin } from '#/platform/start-up/page-origin';
import { currentSession, isSessionOver } from '#/services/http/session';
import { navigate } from '#/services/navigation';
import { reportProblem } from '#/services/problems';

import { features } from './mounted';

type Check = (query: URLSearchParams) => object | null;

const linkable = new Map(
  features.flatMap(({ links = {} }) => Object.entries(links) as [RouteName, Check][]),
);

let isStarted = false;
let waiting: (() => void) | undefined;

/**
 * Opens the route that is named by the path of a link. The link must lead to our server, or to the page that
 * the app runs on. A feature must also have allowed links to that route.
 */
function open(address: string) {
  try {
    const { origin, pathname, searchParams } = new URL(address);
    const isOurs = [settings.API_URL, pageOrigin()].some(
      (base) => base && new URL(base).origin === origin,
    );
    const name = pathname.replace(/^\/+|\/+$/g, '') as RouteName;
    const params = isOurs && linkable.get(name)?.(searchParams);
    if (params) (navigate as (name: RouteName, params: object) => void)(name, params);
  } catch (error) {
    // Anybody can write a link, so a broken one is reported and opens nothing.
    reportProblem('link', error);
  }
}

/**
 * Returns a function that opens the link. It does nothing if somebody has signed in or out since the link
 * came.
 */
function linkTo(address: string) {
  const session = currentSession();
  return () => {
    if (!isSessionOver(session)) open(address);
  };
}

/**
 * Starts listening for links. A link that comes before the first screen is shown has to wait. Returns a
 * function that stops this.
 */
export function listenToLinks() {
  // Android may remove the app's window and mount the app again. Until the screens are back, links wait.
  isStarted = false;
  return onOutsideLink((address) => {
    if (isStarted) whenUncovered(linkTo(address));
    else waiting = linkTo(address);
  });
}

/** Opens the link that has been waiting, if any. Called when the first screen is shown. */
export function openWaitingLink() {
  isStarted = true;
  waiting?.();
  waiting = undefined;
}
