/*
 * Puts a record button into a real store and a fake navigation, and gives tests the means to
 * disturb it: a window above it, another screen, or time that passes. `renderWithMic` comes first,
 * because `press` looks for the button on the rendered screen. `press` and `pass` both need Jest's
 * fake timers to be on.
 */
import { NavigationContext } from '@react-navigation/native';
import type { UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ContextType, ReactElement } from 'react';
import { Provider } from 'react-redux';

import { StandsStill } from '#/hooks/timers';
import { onAppNotActive, onUpdateStatusPermissionMic } from '#/media/microphone/actions';
import { micPermissionReducer } from '#/media/microphone/slice';
import type { PermissionStatus } from '#/platform/microphone/mic-permission';
import { flagSlices } from '#/store/flags';
import { startStore, store, type Slices } from '#/store/store';

/** Renders a record button for tests, in the app's store with this microphone permission. */
export function renderWithMic(ui: ReactElement, permissionStatusMic: PermissionStatus | null) {
  const actions: UnknownAction[] = [];
  // Wraps the real reducer, so the state changes as in the app while `actions` collects what was
  // dispatched, in order.
  const micPermission: Slices['micPermission'] = (state, action) => {
    actions.push(action);
    return micPermissionReducer(state, action);
  };
  void startStore([{ slices: { ...flagSlices, micPermission } }]);
  store.dispatch(
    permissionStatusMic
      ? onUpdateStatusPermissionMic({ data: { permissionStatusMic } })
      : onAppNotActive(),
  );

  let isCovered = false;
  const listeners = new Set<() => void>();
  const navigation = {
    isFocused: () => !isCovered,
    // The event's name is ignored, so `cover` calls the listeners of all events. It sets
    // `isCovered` first, so a listener that asks `isFocused` gets false.
    addListener(_: string, listener: () => void) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  } as unknown as ContextType<typeof NavigationContext>;
  // The tree keeps its shape, so `hold` changes the value without remounting the button.
  const draw = (isStill = false) => (
    <NavigationContext.Provider value={navigation}>
      <Provider store={store}>
        <StandsStill value={isStill}>{ui}</StandsStill>
      </Provider>
    </NavigationContext.Provider>
  );
  const { rerender } = render(draw());
  return {
    store,
    actions,
    /** Opens or closes a window above the button. */
    hold: (isStill: boolean) => rerender(draw(isStill)),
    /** Opens another screen above the button's screen. */
    cover() {
      isCovered = true;
      listeners.forEach((listener) => listener());
    },
  };
}

/** Advances the fake clock, in steps, because one timer may start the next. */
export async function pass(ms: number) {
  // `pass(120)` advances by 50, 50 and 20. Zero is included, so `pass(0)` still runs one step,
  // which lets timers that are due and settled promises do their work.
  for (let left = ms; left >= 0; left -= 50) {
    await act(() => jest.advanceTimersByTimeAsync(Math.min(left, 50)));
  }
}

export async function press() {
  fireEvent.press(screen.getByLabelText('mic-test'));
  await pass(0);
}
