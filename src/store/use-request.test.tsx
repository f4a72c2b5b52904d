import { configureStore, createAction, Tuple, type UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Button } from 'react-native';
import { Provider } from 'react-redux';

import { ScreenThere } from '#/hooks/screen-there';

import type { RequestPayload } from './answer';
import { useRequest } from './use-request';

const load = createAction<RequestPayload<number, string>>('LOAD');

function Screen({ onLoaded }: { onLoaded: (result: string) => void }) {
  const [send, isBusy] = useRequest(load);
  return (
    <Button
      title={isBusy ? 'Đang tải' : 'Tải'}
      onPress={() => send({ data: 1, onSuccess: onLoaded })}
    />
  );
}

function open(isScreenThere = () => true) {
  const asked: RequestPayload<number, string>[] = [];
  const store = configureStore({
    reducer: (state: null = null, action: UnknownAction) => {
      if (load.match(action)) asked.push(action.payload);
      return state;
    },
    middleware: () => new Tuple(),
  });
  const onLoaded = jest.fn();
  render(
    <Provider store={store}>
      <ScreenThere value={isScreenThere}>
        <Screen onLoaded={onLoaded} />
      </ScreenThere>
    </Provider>,
  );
  return { asked, onLoaded };
}

it('is busy until the request succeeds, fails or is replaced', () => {
  const { asked, onLoaded } = open();
  fireEvent.press(screen.getByText('Tải'));
  screen.getByText('Đang tải');
  act(() => asked[0]!.onSuccess!('xong'));
  screen.getByText('Tải');
  expect(onLoaded).toHaveBeenCalledWith('xong');

  fireEvent.press(screen.getByText('Tải'));
  act(() => asked[1]!.onFail!({}));
  fireEvent.press(screen.getByText('Tải'));
  fireEvent.press(screen.getByText('Đang tải'));
  act(() => asked[2]!.onReplaced!());
  screen.getByText('Đang tải');
  act(() => asked[3]!.onReplaced!());
  screen.getByText('Tải');
});

it('is busy with the next request even if a callback of the last one has thrown an error', () => {
  const { asked, onLoaded } = open();
  onLoaded.mockImplementationOnce(() => {
    throw new Error('broken');
  });
  fireEvent.press(screen.getByText('Tải'));
  expect(() => act(() => asked[0]!.onSuccess!('xong'))).toThrow('broken');
  act(() => asked[0]!.onFail!({}));
  fireEvent.press(screen.getByText('Tải'));
  screen.getByText('Đang tải');
});

it('runs no callback after its component has unmounted', () => {
  const { asked, onLoaded } = open();
  fireEvent.press(screen.getByText('Tải'));
  screen.unmount();
  asked[0]!.onSuccess!('xong');
  expect(onLoaded).not.toHaveBeenCalled();
});

it('runs no callback while the screen closes', () => {
  let isThere = true;
  const { asked, onLoaded } = open(() => isThere);
  fireEvent.press(screen.getByText('Tải'));
  isThere = false;
  asked[0]!.onSuccess!('xong');
  expect(onLoaded).not.toHaveBeenCalled();
});
