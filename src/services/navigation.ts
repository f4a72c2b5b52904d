import {
  CommonActions,
  createNavigationContainerRef,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';

import { SCREEN_NAME, STACK_NAME, type RouteName } from '#/constants/route-names';
import { isTab, tabOfScreen, type TabName } from '#/constants/tab-routes';

/** The tab screen, and each tab, can be given a screen inside them to show. */
type Inside = { screen?: RouteName; params?: object } | undefined;

/** Parameters by route name. Each feature adds those of its own routes by declaration merging. */
export interface RouteParams extends Record<typeof STACK_NAME.BOTTOM_TAB | TabName, Inside> {}

export type ParamsOf<Name extends RouteName> = Name extends keyof RouteParams
  ? RouteParams[Name]
  : undefined;

type ParamsArgument<Name extends RouteName> =
  undefined extends ParamsOf<Name> ? [params?: ParamsOf<Name>] : [params: ParamsOf<Name>];

/**
 * The one handle of the root container. While no container is attached, every operation is void, but
 * for `setRoot`.
 */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

/** Tabs and their screens are reached through the tab screen, from wherever the learner is. */
function target(name: string, params?: object): { name: string; params?: object } {
  const inside = params as Inside;
  if ((name === STACK_NAME.BOTTOM_TAB || isTab(name)) && inside?.screen) {
    return target(inside.screen, inside.params);
  }
  if (isTab(name)) return { name: STACK_NAME.BOTTOM_TAB, params: { screen: name } };
  const tab = tabOfScreen(name);
  if (!tab) return { name, params };
  // The tab's first screen lies beneath, also when the tab has never been shown.
  const inTab = { screen: name, params, initial: false, pop: true };
  return { name: STACK_NAME.BOTTOM_TAB, params: { screen: tab, params: inTab } };
}

type Root = { name: string; params?: object };

const leaveOnly = (root: Root) => navigationRef.reset({ index: 0, routes: [root] });

const hasTabs = () =>
  !!navigationRef.getRootState()?.routes.some(({ name }) => name === STACK_NAME.BOTTOM_TAB);

/**
 * Opens a route, or returns to it where it lies beneath already, closing what lies above. The tabs take the place
 * of all: what the app may have begun with, such as a high five, is over then.
 */
export function navigate<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) {
  if (!navigationRef.isReady()) return;
  const to = target(name, params);
  if (to.name === STACK_NAME.BOTTOM_TAB && !hasTabs()) leaveOnly(to);
  else navigationRef.dispatch(CommonActions.navigate(to.name, to.params, { pop: true }));
}

/** Opens a route anew above the one in front, even where it lies beneath already. */
export function push<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.push(name, params));
}

export function goBack() {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}

export function pop(count = 1) {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.pop(count));
}

export function popToTop() {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.popToTop());
}

export function replace<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) {
  if (!navigationRef.isReady()) return;
  const to = target(name, params);
  navigationRef.dispatch(StackActions.replace(to.name, to.params));
}

/** Leaves the screen in front for good: back to the route where it lies beneath, else in its place. */
export function popTo<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) {
  if (!navigationRef.isReady()) return;
  const to = target(name, params);
  navigationRef.dispatch(StackActions.popTo(to.name, to.params));
}

let firstRoot: Root | undefined;
const watchers = new Set<() => void>();

/** The route to begin with, once it is known: the splash shows until then, and no container. */
export const getFirstRoot = () => firstRoot;
export function subscribeToFirstRoot(watcher: () => void) {
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
}

/** Leaves exactly one route, with nothing beneath it. */
export function setRoot<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) {
  const root = target(name, params);
  if (navigationRef.isReady()) {
    leaveOnly(root);
  } else {
    firstRoot = root;
    watchers.forEach((tell) => tell());
  }
}

/** To the Learn tab, with nothing beneath it. */
export const openLearnHome = () =>
  setRoot(STACK_NAME.BOTTOM_TAB, { screen: SCREEN_NAME.HOME_SCREEN });

/**
 * Home, to the tabs as the learner has left them. Where the app has begun with another screen, there are none
 * yet.
 */
export function closeAboveTabs() {
  if (hasTabs()) popTo(STACK_NAME.BOTTOM_TAB);
  else openLearnHome();
}

/** The name of the route that the learner sees, at the deepest level of nesting. */
export const getCurrentRoute = () =>
  navigationRef.isReady() ? (navigationRef.getCurrentRoute()?.name as RouteName) : undefined;

/** The name of the route below the top one of the root navigator. */
export function getPreviousRoute() {
  const routes = navigationRef.isReady() ? (navigationRef.getRootState()?.routes ?? []) : [];
  return (routes.at(-2)?.name as RouteName | undefined) ?? null;
}
