import * as Linking from 'expo-linking';

import type { RouteName } from '#/constants/route-names';
import { settings } from '#/constants/settings';
import { pageOrigin } from '#/platform/page-origin';
import type { Feature } from '#/services/feature';
import { navigate } from '#/services/navigation';

import { features } from './features';

const linkable: NonNullable<Feature['links']> = Object.assign(
  {},
  ...features.map(({ links }) => links),
);

let isStarted = false;
let waiting: string | null = null;

/**
 * An address of the server, or of the page, names a route by its path. It opens only what a feature
 * has marked for links.
 */
function open(address: string) {
  const isOurs = [settings.API_URL, pageOrigin()].some((base) => base && address.startsWith(base));
  if (!isOurs) return;
  const { path, queryParams } = Linking.parse(address);
  const name = (path ?? '').replace(/^\/+|\/+$/g, '') as RouteName;
  const check = linkable[name] as ((query: URLSearchParams) => object | null) | undefined;
  const params = check?.(new URLSearchParams(queryParams as Record<string, string>));
  if (params) (navigate as (name: RouteName, params: object) => void)(name, params);
}

/** Links wait until the start-up has filled what every screen relies on. */
export async function listenToLinks() {
  Linking.addEventListener('url', ({ url }) => {
    if (isStarted) open(url);
    else waiting = url;
  });
  waiting ??= await Linking.getInitialURL();
  if (isStarted) openWaitingLink();
}

/** Called when the splash has shown the first real screen. */
export function openWaitingLink() {
  isStarted = true;
  if (waiting) open(waiting);
  waiting = null;
}
