import { configureStore, type ReducersMapObject } from '@reduxjs/toolkit';
import { act, render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';

import { flagSlices } from '#/store/flags';

import { WindowHost } from '../windows/WindowHost';

/** For tests: draws a widget as the app does, with the store and the windows above it. */
export function renderInHost(ui: ReactElement, slices: ReducersMapObject = {}) {
  const store = configureStore({ reducer: { ...flagSlices, ...slices } });
  const inHost = (children: ReactElement) => (
    <Provider store={store}>
      <WindowHost>{children}</WindowHost>
    </Provider>
  );
  const { rerender, ...screen } = render(inHost(ui));
  return { ...screen, store, rerender: (next: ReactElement) => rerender(inHost(next)) };
}

/** Moves the clock on, animations included. */
export const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
