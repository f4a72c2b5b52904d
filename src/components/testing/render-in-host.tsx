import { configureStore, type ReducersMapObject } from '@reduxjs/toolkit';
import { act, render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';

import { flagSlices } from '#/store/flags';

import { WindowHost } from '../windows/WindowHost';

/** Renders a widget for a test as in the app: with a store, and with `WindowHost` for its windows. */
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

/** Lets time pass in a test with fake timers, including animations. */
export const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
