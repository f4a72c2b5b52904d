import {
  CommonActions,
  createNavigationContainerRef,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';

import { SCREEN_NAME, STACK_NAME, type RouteName } from '#/constants/route-names';
import { isTab, tabOfScreen, type TabName } from '#/constants/tab-routes';

/** Parameters of the tab navigator and of each tab: the screen to show inside it. */
type Inside = { screen?: RouteName; params?: object } | undefined;

/** Each route's parameters, by route name. A feature adds those of its own routes by declaration merging. */
export interface RouteParams extends Record<typeof STACK_NAME.BOTTOM_TAB | TabName, Inside> {}

export type ParamsOf<Name extends RouteName> = Name extends keyof RouteParams
  ? RouteParams[Name]
  : undefined;

type ParamsArgument<Name extends RouteName> =
  undefined extends ParamsOf<Name> ? [params?: ParamsOf<Name>] : [params: ParamsOf<Name>];

/**
 * The handle of the app's only navigation container. Until that is mounted, only `setRoot` has an effect.
 */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

/**
 * Translates a route into one that can be opened from anywhere: tabs, and the screens inside them, are
 * reached through the tab navigator.
 */
function target(name: string, params?: object): { name: string; params?: object } {
  const inside = params as Inside;
  if ((name === STACK_NAME.BOTTOM_TAB || isTab(name)) && inside?.screen) {
    return target(inside.screen, inside.params);
  }
  if (isTab(name)) return { name: STACK_NAME.BOTTOM_TAB, params: { screen: name } };
  const tab = tabOfScreen(name);
  if (!tab) return { name, params };
  // The tab's first screen is put below this one, even if the tab has never been shown.
  const inTab = { screen: name, params, initial: false, pop: true };
  return { name: STACK_NAME.BOTTOM_TAB, params: { screen: tab, params: inTab } };
}

type Root = { name: string; params?: object };

let lastRoot: Root | undefined;

/**
 * The route that has last replaced all others. The navigation container begins with it when it is mounted.
 * That may happen again, because Android removes the app's window when memory is short.
 */
export const getLastRoot = () => lastRoot;

function leaveOnly(root: Root) {
  lastRoot = root;
  navigationRef.reset({ index: 0, routes: [root] });
}

const hasTabs = () =>
  !!navigationRef.getRootState()?.routes.some(({ name }) => name === STACK_NAME.BOTTOM_TAB);

/**
 * Opens a route. If it is already open further down, returns to it and closes everything above it. If the
 * tabs have to be opened first, they replace all other screens, so that the learner can't go back to what
 * the app started with, such as the onboarding.
 */
export function navigate<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) {
  if (!navigationRef.isReady()) return;
  const to = target(name, params);
  if (to.name === STACK_NAME.BOTTOM_TAB && !hasTabs()) leaveOnly(to);
  else navigationRef.dispatch(CommonActions.navigate(to.name, to.params, { pop: true }));
}

/** Opens a route above the current one, even if it is already open further down. */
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

/**
 * Closes the current screen and returns to the given route. If the route isn't open further down, it opens
 * in place of the current screen.
 */
export function popTo<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) {
  if (!navigationRef.isReady()) return;
  const to = target(name, params);
  navigationRef.dispatch(StackActions.popTo(to.name, to.params));
}

let firstRoot: Root | undefined;
const watchers = new Set<() => void>();

/**
 * The first route that the app shows. Until it is known, there is no navigation container, and the splash is
 * visible.
 */
export const getFirstRoot = () => firstRoot;
export function subscribeToFirstRoot(watcher: () => void) {
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
}

/**
 * Replaces all open screens with one route. Before the navigation container is mounted, sets the app's first
 * route.
 */
export function setRoot<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) {
  const root = target(name, params);
  if (navigationRef.isReady()) {
    leaveOnly(root);
  } else {
    firstRoot = root;
    lastRoot = root;
    watchers.forEach((tell) => tell());
  }
}

/** Opens the Learn tab, with nothing below it. */
export const openLearnHome = () =>
  setRoot(STACK_NAME.BOTTOM_TAB, { screen: SCREEN_NAME.HOME_SCREEN });

/**
 * Goes home, to the tabs as the learner has left them. If the app has started with another screen, the tabs
 * aren't open yet, and the Learn tab opens.
 */
export function closeAboveTabs() {
  if (hasTabs()) popTo(STACK_NAME.BOTTOM_TAB);
  else openLearnHome();
}

/** The name of the visible route, at the deepest level of nesting. */
export const getCurrentRoute = () =>
  navigationRef.isReady() ? (navigationRef.getCurrentRoute()?.name as RouteName) : undefined;

/** The name of the route below the top one of the root navigator. */
export function getPreviousRoute() {
  const routes = navigationRef.isReady() ? (navigationRef.getRootState()?.routes ?? []) : [];
  return (routes.at(-2)?.name as RouteName | undefined) ?? null;
}
