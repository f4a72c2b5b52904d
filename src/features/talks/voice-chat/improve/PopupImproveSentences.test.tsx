import { configureStore, Tuple, type UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Provider } from 'react-redux';

import { ggTranslate, type Translation } from '#/components/markup/requests';
import { pass } from '#/components/testing/render-in-host';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { WindowHost } from '#/components/windows/WindowHost';
import { playSound } from '#/platform/playback/sound';
import type { RequestPayload } from '#/store/answer';

import { PopupImproveSentences, type PopupImproveSentencesHandle } from './PopupImproveSentences';

jest.mock('#/platform/playback/sound');
jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, bottom: 0, left: 0, right: 0 }),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('shows each sentence with its own translation, and is silent once it closes', () => {
  const asked: RequestPayload<{ word: string }, Translation>[] = [];
  const store = configureStore({
    reducer: (state = { app: {} }, action: UnknownAction) => {
      if (ggTranslate.match(action)) asked.push(action.payload);
      return state;
    },
    middleware: () => new Tuple(),
  });
  const sheet = createRef<PopupImproveSentencesHandle>();
  const screens = (isReporting: boolean) => (
    <Provider store={store}>
      <WindowHost>
        <PopupImproveSentences ref={sheet} isShowHeader={false} />
        <ModalWindow isVisible={isReporting}>{null}</ModalWindow>
      </WindowHost>
    </Provider>
  );
  const { rerender } = render(screens(false));
  const show = (fixed_sentence: string) => {
    const grammar = { fixed_sentence, fixed_sentence_audio: `/${fixed_sentence}.mp3` };
    act(() => sheet.current?.handleShow({ text_user: 'I like', grammar }));
    pass(1000);
  };
  const translate = (request: number, trans: string) =>
    act(() => asked[request]?.onSuccess?.({ sentences: [{ trans }] }));

  const stop = jest.fn();
  jest.mocked(playSound).mockReturnValue({ stop } as never);
  show('Tea');
  expect(screen.queryByRole('button', { name: 'Báo lỗi' })).toBeNull();
  // There is no recording of the learner, so their sentence has no button to hear it.
  expect(screen.queryByRole('button', { name: 'Nghe: I like' })).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Nghe: Tea' }));
  expect(jest.mocked(playSound).mock.lastCall?.[0]).toEqual({ uri: '/Tea.mp3' });

  fireEvent.press(screen.getAllByRole('button', { name: 'Đóng' }).at(-1)!);
  expect(stop).toHaveBeenCalled();
  pass(1000);

  show('Milk');
  translate(0, 'Trà');
  expect(screen.queryByText('Trà')).toBeNull();
  translate(1, '<b>Sữa</b>');
  expect(screen.getByText('Sữa')).toBeOnTheScreen();

  // A window above this one interrupts the voice, which plays again when that window has closed.
  fireEvent.press(screen.getByRole('button', { name: 'Nghe: Milk' }));
  stop.mockClear();
  jest.mocked(playSound).mockClear();
  rerender(screens(true));
  expect(stop).toHaveBeenCalled();
  rerender(screens(false));
  pass(1000);
  expect(playSound).toHaveBeenCalledTimes(1);
});
