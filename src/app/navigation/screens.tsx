import { useEffect, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { ScreenContent } from '#/components/ScreenContent';
import type { RouteName } from '#/constants/route-names';
import type { ScreenModule } from '#/services/feature';
import { CommonColors } from '#/theme/colors';

import { features } from '../features';
import { useLoadedComponent } from '../loaded-component';

const loaders: Partial<Record<RouteName, () => Promise<ScreenModule>>> = Object.assign(
  {},
  ...features.map(({ screens }) => screens),
);

const loadPlaceholder = () => import('./PlaceholderScreen');

/** As a rule a screen's code is here so soon that a spinner would only flicker. */
const PATIENCE_MS = 300;

function ScreenToCome({ isFailed, onReload }: { isFailed: boolean; onReload: () => void }) {
  const [isSlow, setSlow] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View style={styles.screen}>
      {(isSlow || isFailed) && (
        <ScreenContent isLoading={!isFailed} isFailed={isFailed} onReload={onReload} />
      )}
    </View>
  );
}

const screenOf = (load: () => Promise<ScreenModule>) =>
  function LoadedScreen() {
    const { Loaded, isFailed, retry } = useLoadedComponent(load);
    return Loaded ? <Loaded /> : <ScreenToCome isFailed={isFailed} onReload={retry} />;
  };

const components = new Map<RouteName, ComponentType>();

/** The component of a route. Its code loads when the route is first opened. */
export function getScreen(name: RouteName): ComponentType {
  const known = components.get(name);
  if (known) return known;
  const component = screenOf(loaders[name] ?? loadPlaceholder);
  components.set(name, component);
  return component;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
});
