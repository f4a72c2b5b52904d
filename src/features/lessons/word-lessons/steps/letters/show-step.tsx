/*
 * Renders a step with a bare store and zero insets, and lets a test act as the learner and read
 * the result. Start with `showStep`, because the other helpers work on the current screen or on
 * the mocked player. Dispatched actions are only recorded, and the state stays the same.
 */
import { configureStore, Tuple, type UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { playSound } from '#/platform/playback/sound';

import { saveResultPracticeWord } from '../../requests';
import { SpeakComponent } from '../speak/SpeakComponent';

// Helpers for the tests of steps in which the learner spells a word. These tests must mock
// `#/platform/playback/sound` and `SpeakComponent`.

const INSETS = { top: 0, right: 0, bottom: 0, left: 0 };
const STATE = { app: { isModalShow: false } };

export function showStep(step: ReactElement) {
  const actions: UnknownAction[] = [];
  const store = configureStore({
    reducer(_: unknown, action: UnknownAction) {
      actions.push(action);
      return STATE;
    },
    // Without middleware, each action goes straight to the recording reducer.
    middleware: () => new Tuple(),
  });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <SafeAreaInsetsContext value={INSETS}>{children}</SafeAreaInsetsContext>
    </Provider>
  );
  const saves = () =>
    actions.filter(saveResultPracticeWord.match).map(({ payload }) => payload.data);
  return { ...render(step, { wrapper }), actions, saves };
}

export function type(text: string) {
  for (const name of text) {
    const key = screen.getByRole('button', { name });
    fireEvent(key, 'touchStart');
    fireEvent(key, 'touchEnd');
  }
}

/**
 * Calls the mocked component's prop directly, so the step must be in its speaking mode.
 */
export const say = (isRight: boolean) =>
  act(() => screen.UNSAFE_getByType(SpeakComponent).props.onSpeakFinish(isRight));

const slots = () => screen.queryAllByTestId('letter-slot');
export const line = () =>
  slots()
    .map(({ props }) => props.children)
    .join('');
/**
 * Equal colours are merged, so a single entry means that the whole line has one colour.
 */
export const lineColors = () => [
  ...new Set(slots().map(({ props }) => StyleSheet.flatten(props.style).color)),
];

export const sounds = () => jest.mocked(playSound).mock.calls.map(([sound]) => sound);
/**
 * Ends only the sound played last, and does nothing if that one has no `onEnd`.
 */
export const endSound = () => act(() => jest.mocked(playSound).mock.lastCall?.[1]?.onEnd?.(false));
