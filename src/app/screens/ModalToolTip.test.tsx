import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, useImperativeHandle, useState } from 'react';

import { pass } from '#/components/testing/render-in-host';
import { Text } from '#/components/Text';
import { TooltipCustom, type TooltipCustomHandle } from '#/components/tooltip/TooltipCustom';
import { MODAL_NAME, SCREEN_NAME, type RouteName } from '#/constants/route-names';
import type { ScreenPlace } from '#/platform/drawing/place-on-screen';
import { holdStill } from '#/platform/input/system-question';
import { getCurrentRoute, goBack, navigate, navigationRef } from '#/services/navigation';

import ModalToolTip from './ModalToolTip';

jest.mock('#/platform/drawing/place-on-screen', () => ({
  measureOnScreen: (_view: unknown, tell: (place: ScreenPlace) => void) =>
    tell({ px: 300, py: 200, width: 60, height: 40 }),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const Stack = createStackNavigator();
const tooltip = createRef<TooltipCustomHandle>();
const otherTooltip = createRef<TooltipCustomHandle>();
const onClosed = jest.fn();

const Settings = () => null;
const Login = () => null;
const relabel = createRef<(label: string) => void>();
function Lesson() {
  const [label, setLabel] = useState('Dịch');
  useImperativeHandle(relabel, () => setLabel, []);
  return (
    <>
      <TooltipCustom ref={tooltip} onClosed={onClosed}>
        <Text>{label}</Text>
      </TooltipCustom>
      <TooltipCustom ref={otherTooltip}>
        <Text>Gợi ý</Text>
      </TooltipCustom>
    </>
  );
}

const open = (name: RouteName) => act(() => (navigate as (name: RouteName) => void)(name));

/** Opens a lesson above another screen, and lays out the two controls that have tooltips. */
function openLesson() {
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        <Stack.Screen name={SCREEN_NAME.SETTING_SCREEN} component={Settings} />
        <Stack.Screen name={SCREEN_NAME.STUDY_SCREEN} component={Lesson} />
        <Stack.Screen name={SCREEN_NAME.LOGIN_SCREEN} component={Login} />
        <Stack.Screen
          name={MODAL_NAME.MODAL_TOOLTIP}
          component={ModalToolTip}
          options={{ presentation: 'transparentModal' }}
        />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  open(SCREEN_NAME.STUDY_SCREEN);
  for (const control of ['Dịch', 'Gợi ý'])
    fireEvent(screen.getByText(control).parent!, 'layout', { nativeEvent: { layout: {} } });
}

/** Enough milliseconds for a waiting tooltip to open. */
const TURN = 600;

const show = (title = 'Hint') => act(() => tooltip.current?.handleShowTooltip(title));
const hide = () => act(() => tooltip.current?.handleHide());

it('waits until the control that it explains has stopped moving, but opens at once when shown again', () => {
  openLesson();
  show();
  pass(900);
  expect(getCurrentRoute()).toBe(SCREEN_NAME.STUDY_SCREEN);
  pass(100);
  expect(screen.getByText('Hint', { includeHiddenElements: true })).toBeOnTheScreen();

  fireEvent.press(screen.getByRole('button', { name: 'Hint' }));
  expect(getCurrentRoute()).toBe(SCREEN_NAME.STUDY_SCREEN);
  pass(5000);
  expect(getCurrentRoute()).toBe(SCREEN_NAME.STUDY_SCREEN);
  show('Again');
  expect(getCurrentRoute()).toBe(MODAL_NAME.MODAL_TOOLTIP);
});

it.each([500, 1500])(
  'shows a copy of the control with its latest label when called %d ms after the lesson has opened',
  (ms) => {
    openLesson();
    pass(ms);
    act(() => {
      tooltip.current?.handleShowTooltip('Hint');
      relabel.current?.('Thêm');
    });
    pass(1000);
    expect(screen.getAllByText('Thêm', { includeHiddenElements: true })).toHaveLength(2);
  },
);

it.each([
  ['its handle', hide],
  ['the Back button', () => act(goBack)],
  ['a touch', () => fireEvent.press(screen.getByRole('button', { name: 'Hint' }))],
])('reports once that it was closed by %s, and leaves the lesson open', (_, close) => {
  openLesson();
  pass(1000);
  show();
  pass(TURN);
  onClosed.mockClear();
  close();
  hide();
  expect(getCurrentRoute()).toBe(SCREEN_NAME.STUDY_SCREEN);
  expect(onClosed).toHaveBeenCalledTimes(1);
});

it('opens two tooltips one after another if they are due together', () => {
  openLesson();
  act(() => {
    tooltip.current?.handleShowTooltip('One');
    otherTooltip.current?.handleShowTooltip('Two');
  });
  pass(1000);
  for (const title of ['One', 'Two']) {
    fireEvent.press(screen.getByRole('button', { name: title }));
    pass(TURN);
  }
  expect(getCurrentRoute()).toBe(SCREEN_NAME.STUDY_SCREEN);
});

it.each([
  ['if it is hidden while it waits', hide, SCREEN_NAME.STUDY_SCREEN],
  [
    'while another screen covers the lesson',
    () => open(SCREEN_NAME.LOGIN_SCREEN),
    SCREEN_NAME.LOGIN_SCREEN,
  ],
])('does not open %s', (_, leave, route) => {
  openLesson();
  show();
  leave();
  pass(2000);
  expect(getCurrentRoute()).toBe(route);
});

it('waits until a dialog of the phone has closed', () => {
  openLesson();
  show();
  const close = holdStill();
  pass(2000);
  expect(getCurrentRoute()).toBe(SCREEN_NAME.STUDY_SCREEN);
  close();
  pass(TURN);
  expect(getCurrentRoute()).toBe(MODAL_NAME.MODAL_TOOLTIP);
});

it('waits for the learner to come back to its screen', () => {
  openLesson();
  show();
  open(SCREEN_NAME.LOGIN_SCREEN);
  pass(2000);
  act(goBack);
  pass(TURN);
  expect(getCurrentRoute()).toBe(MODAL_NAME.MODAL_TOOLTIP);
});
