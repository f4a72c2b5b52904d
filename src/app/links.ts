import * as Linking from 'expo-linking';

import { whenUncovered } from '#/components/windows/window-stack';
import type { RouteName } from '#/constants/route-names';
import { settings } from '#/constants/settings';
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
 * An address of the server, or of the page, names a route by its path. It opens only what a feature
 * has marked for links.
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
    // Anybody can write a link: a broken one opens nothing.
    reportProblem('link', error);
  }
}

/** A link is for whoever learns when it comes: once they have been signed out, it opens nothing. */
function linkTo(address: string) {
  const session = currentSession();
  return () => {
    if (!isSessionOver(session)) open(address);
  };
}

/** Links wait until the start-up has filled what every screen relies on. */
export async function listenToLinks() {
  Linking.addEventListener('url', ({ url, nativeEvent }) => {
    // In browsers each message of a frame, as of a video, tells of the page's own address again.
    if (nativeEvent) return;
    if (isStarted) whenUncovered(linkTo(url));
    else waiting = linkTo(url);
  });
  const first = await Linking.getInitialURL();
  if (first) waiting ??= linkTo(first);
  if (isStarted) openWaitingLink();
}

/** Called when the first screen shows. */
export function openWaitingLink() {
  isStarted = true;
  waiting?.();
  waiting = undefined;
}
