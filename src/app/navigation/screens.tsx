import { useEffect, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { ScreenContent } from '#/components/ScreenContent';
import type { RouteName } from '#/constants/route-names';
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

const loadPlaceholder = () => import('./PlaceholderScreen');

/** As a rule a screen's code is here so soon that a spinner would only flicker. */
const PATIENCE_MS = 300;

interface ScreenToComeProps {
  /** The screen beneath stays in sight. */
  isLaidOver: boolean;
  isFailed: boolean;
  onReload: () => void;
}

function ScreenToCome({ isLaidOver, isFailed, onReload }: ScreenToComeProps) {
  const [isSlow, setSlow] = useState(false);
  const tab = useFailedTab(isFailed, onReload);

  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View style={[styles.screen, isLaidOver && !isFailed && styles.clear]}>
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

const screenOf = (load: () => Promise<ScreenModule>, isLaidOver: boolean) =>
  function LoadedScreen() {
    const { Loaded, isFailed, retry } = useLoadedComponent(load);
    return Loaded ? (
      <Loaded />
    ) : (
      <ScreenToCome isLaidOver={isLaidOver} isFailed={isFailed} onReload={retry} />
    );
  };

const components = new Map<RouteName, ComponentType>();

/** The component of a route. Its code loads when the route is first opened. */
export function getScreen(name: RouteName): ComponentType {
  const known = components.get(name);
  if (known) return known;
  const component = screenOf(loaders[name] ?? loadPlaceholder, MODAL_ROUTES.includes(name));
  components.set(name, component);
  return component;
}

/** For a screen that is about to open: its code comes while something else is waited for. */
export const loadScreenAhead = (name: RouteName) => loadAhead(loaders[name] ?? loadPlaceholder);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  clear: { backgroundColor: CommonColors.transparent },
});
