/*
 * Checks that popups which open without a press take turns: one at a time, only while nothing else
 * is open or about to open, and only if they still apply. The tests render navigators beside
 * `Windows`, queue popups through `takeTurn`, `takeTurnAnywhere` or `useTurn`, and read from the
 * drawn text which one has opened. The queue and the list of windows are module state that
 * outlasts a single test, so a test should leave no turn waiting.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, screen } from '@testing-library/react-native';
import { createRef, useImperativeHandle, useState } from 'react';

import { MODAL_NAME, SCREEN_NAME, STACK_NAME } from '#/constants/route-names';
import { holdStill } from '#/platform/input/system-question';
import { beginSession } from '#/services/http/session';
import { markFront } from '#/services/in-front';
import { goBack, navigationRef, openLearnHome, setRoot } from '#/services/navigation';

import { holdTouches } from '../loaders/hold';
import { popupLookRef } from '../overlay-refs';
import { pass, renderInHost } from '../testing/render-in-host';
import { Text } from '../Text';
import { ModalWindow } from './ModalWindow';
import { takeTurn, takeTurnAnywhere, useTurn } from './turns';

const Stack = createStackNavigator();
/**
 * The screens can stay empty, because the queue asks for route names and not for content.
 */
const Nothing = () => null;

/** A tab with two screens. */
const Tab = () => (
  <Stack.Navigator>
    {[SCREEN_NAME.HOME_SCREEN, SCREEN_NAME.DICTIONARY_SCREEN].map((name) => (
      <Stack.Screen key={name} name={name} component={Nothing} />
    ))}
  </Stack.Navigator>
);

const windows = createRef<{
  setOpen: (name?: string) => void;
  setDue: (isDue: boolean) => void;
}>();
const setOpen = (name?: string) => windows.current!.setOpen(name);

/**
 * The first window opens when a test or a turn sets `name`, the second through `useTurn`. The
 * component stands outside the navigator, so `useTurn` finds no navigation object and counts its
 * screen as focused.
 */
function Windows() {
  const [name, setName] = useState<string>();
  const [isDue, setDue] = useState(false);
  useImperativeHandle(windows, () => ({ setOpen: setName, setDue }));
  const isVisible = useTurn(isDue);
  return (
    <>
      <ModalWindow isVisible={!!name}>
        <Text>{name}</Text>
      </ModalWindow>
      <ModalWindow isVisible={isVisible}>
        <Text>own</Text>
      </ModalWindow>
    </>
  );
}

/** Lets time pass in small steps, because windows that have opened are only rendered in between. */
function wait() {
  // This makes 3000 ms, ten times the 300 ms after which the queue looks again.
  for (let step = 0; step < 30; step++) pass(100);
}

const open = (name?: string) => act(() => setOpen(name));
const go = (name: string) => act(() => navigationRef.navigate(name as never));
/**
 * The names come in this fixed order, so the result tells which windows are drawn, not which one
 * opened first.
 */
const shown = () =>
  ['own', 'called', 'first', 'second'].filter((name) => screen.queryByText(name) !== null);
/**
 * The default `markFront()` is evaluated during this call, which ties the popup to the screen in
 * front at that moment.
 */
const greet = (name: string) => act(() => void takeTurn(() => setOpen(name)));

beforeEach(() => {
  jest.useFakeTimers();
  renderInHost(
    <>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator>
          <Stack.Screen name={STACK_NAME.BOTTOM_TAB} component={Tab} />
          {[
            'Lesson',
            'Result',
            SCREEN_NAME.CREATE_OWN_LESSON_SCREEN,
            MODAL_NAME.MODAL_REMINDER,
          ].map((name) => (
            <Stack.Screen key={name} name={name} component={Nothing} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
      <Windows />
    </>,
  );
  // A turn opens at once only if no window has closed within the last 300 ms, so the tests start
  // after a quiet spell.
  wait();
});
afterEach(() => jest.useRealTimers());

it('opens the first popup at once, and each later one when the popup before it has closed', () => {
  greet('first');
  greet('second');
  expect(shown()).toEqual(['first']);
  // This turn joins the queue behind "second". Turns are taken in the order in which they were
  // added, so "own" comes last.
  act(() => windows.current!.setDue(true));
  wait();
  expect(shown()).toEqual(['first']);
  open();
  wait();
  expect(shown()).toEqual(['second']);
  open();
  wait();
  expect(shown()).toEqual(['own']);
  act(() => windows.current!.setDue(false));
  wait();
  expect(shown()).toEqual([]);
});

it.each([
  ['drops a popup when the learner has gone to another screen', () => go('Lesson'), []],
  ['keeps a popup waiting while a reminder is open', openReminder, ['first']],
  ['drops a popup when another learner has signed in', beginSession, []],
  ['opens a popup once the window before it has closed', () => {}, ['first']],
])('%s', (_, happen, seen) => {
  // An open window keeps "first" in the queue, so that `happen` can change the situation before
  // its turn comes.
  open('called');
  greet('first');
  happen();
  open();
  wait();
  expect(shown()).toEqual(seen);
});

/**
 * The reminder's route makes the queue busy, and a busy queue doesn't ask whether its turns still
 * apply. "first" therefore survives until the learner is back on the old screen.
 */
function openReminder() {
  go(MODAL_NAME.MODAL_REMINDER);
  open();
  wait();
  expect(shown()).toEqual([]);
  act(goBack);
}

it.each([
  ['opens an app-wide popup only on the tabs, not during a lesson', () => undefined, []],
  ['also opens an app-wide popup on the screen that asked for it', markFront, ['first']],
])('%s', (_, mark, seen) => {
  go('Result');
  // `mark()` runs while "Result" is in front. When it returns undefined, the default `isStillHere`
  // applies, and only the tabs' first screens are left.
  act(() => void takeTurnAnywhere(() => setOpen('first'), mark()));
  wait();
  expect(shown()).toEqual(seen);
  open();
  go('Lesson');
  wait();
  expect(shown()).toEqual([]);
  go(STACK_NAME.BOTTOM_TAB);
  wait();
  // A turn is used up once it has opened. The popup seen on "Result" doesn't come back, while the
  // one that had to wait opens here.
  expect(shown()).toEqual(seen.length ? [] : ['first']);
});

it.each([
  ['a search within a tab', () => go(SCREEN_NAME.DICTIONARY_SCREEN)],
  [
    'a screen that has replaced the tabs',
    () => act(() => setRoot(SCREEN_NAME.CREATE_OWN_LESSON_SCREEN)),
  ],
])("doesn't open an app-wide popup over %s", (_, leave) => {
  // Leaving doesn't drop this turn, because it depends on the learner and not on the screen. It
  // waits until `openLearnHome` below.
  leave();
  act(() => void takeTurnAnywhere(() => setOpen('first')));
  wait();
  expect(shown()).toEqual([]);
  act(openLearnHome);
  wait();
  expect(shown()).toEqual(['first']);
});

it.each([
  ['something that the learner has pressed for is about to open', holdTouches],
  ['the phone asks a question', holdStill],
])('waits while %s', (_, hold) => {
  let release = () => {};
  act(() => void (release = hold()));
  greet('first');
  wait();
  expect(shown()).toEqual([]);
  // Nothing tells the queue about the release. It finds out when its timer looks again.
  act(release);
  wait();
  expect(shown()).toEqual(['first']);
});

it('lets a popup go first if it was called before its code had loaded', () => {
  const onShow = jest.fn(() => setOpen('called'));
  // No popup is mounted yet, so the call is kept, and the queue stays busy until a handle arrives.
  popupLookRef.current?.onShow({ lesson_id: 1 } as never);
  greet('first');
  wait();
  expect(shown()).toEqual([]);
  let unmount = () => {};
  // Attaching the handle, as React does with a ref callback, delivers the kept call. The returned
  // cleanup runs at the end, so that the handle doesn't stay for later tests.
  act(() => void (unmount = popupLookRef({ onShow } as never)));
  wait();
  expect(shown()).toEqual(['called']);
  open();
  wait();
  expect(shown()).toEqual(['first']);
  unmount();
});
