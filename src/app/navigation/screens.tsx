import { useEffect, useState, type ComponentType } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { LeadHome } from '#/components/screen';
import { ScreenContent } from '#/components/ScreenContent';
import { SCREEN_NAME, type RouteName } from '#/constants/route-names';
import { loadAhead, useLoadedComponent } from '#/hooks/loaded-component';
import type { ScreenModule } from '#/services/feature';
import { CommonColors } from '#/theme/colors';

import { features } from '../mounted';
import { MODAL_ROUTES } from './routes';
import { useFailedTab } from './use-failed-tab';

const loaders: Partial<Record<RouteName, () => Promise<ScreenModule>>> = Object.assign(
  {},
  ...features.map(({ screens }) => screens),
);

/**
 * How long a screen may load before a spinner appears, in milliseconds. Most screens load faster, so the
 * spinner would only flicker.
 */
const PATIENCE_MS = 300;

interface ScreenToComeProps {
  /** The background while the screen is loading. White by default. */
  ground?: ViewStyle;
  isFailed: boolean;
  onReload: () => void;
}

function ScreenToCome({ ground, isFailed, onReload }: ScreenToComeProps) {
  const [isSlow, setSlow] = useState(false);
  const tab = useFailedTab(isFailed, onReload);

  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View style={[styles.screen, !isFailed && ground]}>
      {(isSlow || isFailed) && (
        <ScreenContent
          isLoading={!isFailed}
          isFailed={isFailed}
          hasWayOut={!tab}
          onReload={onReload}
        />
      )}
    </View>
  );
}

/** Screens that load on a background as dark as the splash, because they can follow it directly. */
const AFTER_LAUNCH: RouteName[] = [SCREEN_NAME.START_SCREEN, SCREEN_NAME.COMEBACK_SCREEN];

function groundOf(name: RouteName) {
  // These screens are transparent, so that the screen beneath stays visible.
  if (MODAL_ROUTES.includes(name)) return styles.clear;
  return AFTER_LAUNCH.includes(name) ? styles.dark : undefined;
}

const screenOf = (load: () => Promise<ScreenModule>, ground?: ViewStyle) =>
  function LoadedScreen() {
    const { Loaded, isFailed, retry } = useLoadedComponent(load);
    return Loaded ? (
      <Loaded />
    ) : (
      <ScreenToCome ground={ground} isFailed={isFailed} onReload={retry} />
    );
  };

const components = new Map<RouteName, ComponentType>();

/**
 * Returns the component of a route. Its code loads when the route is first opened. Routes without a screen
 * lead home. Campaigns may still name such routes.
 */
export function getScreen(name: RouteName): ComponentType {
  const known = components.get(name);
  if (known) return known;
  const load = loaders[name];
  const component = load ? screenOf(load, groundOf(name)) : LeadHome;
  components.set(name, component);
  return component;
}

/** Loads the code of a screen in advance, so that it opens without a wait. */
export function loadScreenAhead(name: RouteName) {
  const load = loaders[name];
  if (load) loadAhead(load);
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  clear: { backgroundColor: CommonColors.transparent },
  dark: { backgroundColor: CommonColors.blue1 },
});
