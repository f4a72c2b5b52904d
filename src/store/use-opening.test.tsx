import { configureStore, createAction, Tuple, type UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Button } from 'react-native';
import { Provider } from 'react-redux';

import type { RequestPayload } from './answer';
import { useOpening } from './use-opening';

let mockIsFocused = true;
jest.mock('@react-navigation/native', () => ({
  useIsFocused: () => mockIsFocused,
  useNavigation: () => ({ isFocused: () => mockIsFocused }),
}));

const load = createAction<RequestPayload<void, string>>('LOAD');

function Screen({ open }: { open: (film: string) => void }) {
  const [askForFilm, isOpening] = useOpening(load);
  return (
    <Button title={isOpening ? 'Đang mở' : 'Mở'} onPress={() => askForFilm({ onSuccess: open })} />
  );
}

it('opens nothing for a press that was made before the learner left the screen, even if they are back', () => {
  const asked: RequestPayload<void, string>[] = [];
  const store = configureStore({
    reducer: (state: null = null, action: UnknownAction) => {
      if (load.match(action)) asked.push(action.payload);
      return state;
    },
    middleware: () => new Tuple(),
  });
  const open = jest.fn();
  const app = () => (
    <Provider store={store}>
      <Screen open={open} />
    </Provider>
  );
  render(app());
  const answer = (press: number) => act(() => asked[press]!.onSuccess!(`${press}`));
  const go = (isHere: boolean) => {
    mockIsFocused = isHere;
    screen.rerender(app());
  };

  fireEvent.press(screen.getByText('Mở'));
  screen.getByText('Đang mở');
  go(false);
  go(true);
  fireEvent.press(screen.getByText('Mở'));
  answer(0);
  expect(open).not.toHaveBeenCalled();
  answer(1);
  expect(open.mock.calls).toEqual([['1']]);

  fireEvent.press(screen.getByText('Mở'));
  go(false);
  answer(2);
  expect(open).toHaveBeenCalledTimes(1);
});
