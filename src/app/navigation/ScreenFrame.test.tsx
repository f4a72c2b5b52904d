import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen } from '@testing-library/react-native';

import { pass, renderInHost } from '#/components/testing/render-in-host';
import { Text } from '#/components/Text';
import { getCurrentRoute, navigationRef } from '#/services/navigation';
import { reportProblem } from '#/services/problems';
import { onUpdateLoadingGym } from '#/store/flags';

import { ScreenFrame } from './ScreenFrame';

jest.mock('#/services/problems');

const Stack = createStackNavigator();
const fault = new Error('Cannot read');
let isBroken: boolean;

const Nothing = () => null;

function Screen() {
  if (isBroken) throw fault;
  return <Text>Nội dung</Text>;
}

/** Opens these routes, one above the other. The last one is in front, and fails to render. */
function open(...names: string[]) {
  isBroken = true;
  const { store } = renderInHost(
    <NavigationContainer
      ref={navigationRef}
      initialState={{ routes: names.map((name) => ({ name })) }}
    >
      <Stack.Navigator
        screenLayout={({ children }) => <ScreenFrame>{children}</ScreenFrame>}
        screenOptions={{ headerShown: false, animation: 'none' }}
      >
        {names.map((name) => (
          <Stack.Screen
            key={name}
            name={name}
            component={name === names.at(-1) ? Screen : Nothing}
          />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  pass(1000);
  isBroken = false;
  return store;
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => jest.useRealTimers());

it('reports a screen that has failed to render, and lets the learner reload it', () => {
  open('BOTTOM_TAB', 'RESULT');
  expect(reportProblem).toHaveBeenCalledWith('drawing', fault);
  press('Thử lại');
  screen.getByText('Nội dung');
});

it('leads from a broken screen straight to the tabs, and not back into a lesson that is over', () => {
  open('BOTTOM_TAB', 'LESSON', 'RESULT');
  press('Quay lại');
  expect(getCurrentRoute()).toBe('BOTTOM_TAB');
});

it("reloads a tab's broken first screen when the tab is pressed", () => {
  const store = open('GYM_SCREEN');
  expect(screen.queryByText('Quay lại')).toBeNull();
  act(() => void store.dispatch(onUpdateLoadingGym({ data: { isLoadingGym: true } })));
  screen.getByText('Nội dung');
  expect(store.getState().loading?.isLoadingGym).toBe(false);
});
