import { lazy, Suspense, type ComponentType } from 'react';
import { View } from 'react-native';

import type { RouteName } from '#/constants/route-names';
import type { ScreenModule } from '#/services/feature';

import { features } from '../features';

const loaders: Partial<Record<RouteName, () => Promise<ScreenModule>>> = Object.assign(
  {},
  ...features.map(({ screens }) => screens),
);

const loadPlaceholder = () => import('./PlaceholderScreen');

/** The component of a route. Its code loads when the route is first opened. */
function screenOf(name: RouteName): ComponentType {
  const Screen = lazy(loaders[name] ?? loadPlaceholder);
  return function LazyScreen() {
    return (
      <Suspense fallback={<View style={{ flex: 1 }} />}>
        <Screen />
      </Suspense>
    );
  };
}

const components = new Map<RouteName, ComponentType>();

export function getScreen(name: RouteName): ComponentType {
  const known = components.get(name);
  if (known) return known;
  const component = screenOf(name);
  components.set(name, component);
  return component;
}
