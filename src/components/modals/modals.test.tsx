import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import { goBack } from '#/services/navigation';

import { modalAppRef } from '../overlay-refs';
import { pass, renderInHost } from '../testing/render-in-host';
import { Text } from '../Text';
import { AlertModal, type AlertModalHandle } from './AlertModal';
import { ModalApp } from './ModalApp';
import { ModalClose, type ModalCloseHandle } from './ModalClose';
import { PopupExit, type PopupExitHandle } from './PopupExit';

jest.mock('#/services/navigation', () => ({ goBack: jest.fn() }));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0 }) }));

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(goBack).mockClear();
});
afterEach(() => jest.useRealTimers());

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

describe('ModalClose', () => {
  const sheet = createRef<ModalCloseHandle>();
  const open = (handleStop = () => {}) => {
    const drawn = renderInHost(<ModalClose ref={sheet} handleStop={handleStop} />);
    act(() => sheet.current?.onShow());
    pass(1000);
    const isPaused = () => drawn.store.getState().app.isModalShow;
    expect(isPaused()).toBe(true);
    return { ...drawn, isPaused };
  };

  it('calls `handleStop` once, after the sheet has closed and players are no longer paused', () => {
    const ran: boolean[] = [];
    const { isPaused } = open(() => ran.push(isPaused()));
    const stop = screen.getByRole('button', { name: 'Tạm dừng' });
    act(() => {
      fireEvent.press(stop);
      fireEvent.press(stop);
    });
    pass(400);
    expect(ran).toEqual([]);
    pass(1000);
    expect(ran).toEqual([false]);
  });

  it.each(['Học tiếp', 'Đóng'])('continues the lesson after a press on "%s"', (way) => {
    const handleStop = jest.fn();
    const { isPaused } = open(handleStop);
    press(way);
    expect(isPaused()).toBe(false);
    pass(1000);
    expect(handleStop).not.toHaveBeenCalled();
  });

  it('lets players continue when its lesson closes', () => {
    const { rerender, isPaused } = open();
    rerender(<Text>Home</Text>);
    expect(isPaused()).toBe(false);
  });
});

describe('PopupExit', () => {
  const sheet = createRef<PopupExitHandle>();
  const onHide = jest.fn();
  const afterExit = jest.fn();
  beforeEach(() => {
    jest.clearAllMocks();
    renderInHost(<PopupExit ref={sheet} data={{ onHide }} />);
    act(() => sheet.current?.onShow(afterExit));
    pass(1000);
  });

  it('goes back after a press on the button for leaving, once the sheet has closed', () => {
    press('Tạm dừng');
    pass(400);
    expect(goBack).not.toHaveBeenCalled();
    pass(1000);
    expect(goBack).toHaveBeenCalledTimes(1);
    expect(afterExit).toHaveBeenCalledTimes(1);
    expect(onHide).not.toHaveBeenCalled();
  });

  it('stays on the screen after a press outside the sheet', () => {
    press('Đóng');
    pass(1000);
    expect(onHide).toHaveBeenCalledTimes(1);
    expect(goBack).not.toHaveBeenCalled();
  });

  it('can get new data and be shown right after that', () => {
    const onShow = jest.fn();
    act(() => {
      sheet.current?.setData({ title: 'Dừng xem?', onShow });
      sheet.current?.onShow();
    });
    expect(onShow).toHaveBeenCalledTimes(1);
    expect(screen.getByText('Dừng xem?')).toBeOnTheScreen();
  });
});

describe('AlertModal', () => {
  it("replaces its text while it is up, but doesn't stay longer for the new one", () => {
    const banner = createRef<AlertModalHandle>();
    renderInHost(<AlertModal ref={banner} />);
    act(() => banner.current?.onShow('No connection'));
    pass(800);
    act(() => banner.current?.onShow('Saved', false));
    expect(screen.queryByText('No connection')).toBeNull();
    pass(3450);
    expect(screen.getByText('Saved')).toBeTruthy();
    pass(150);
    expect(screen.queryByText('Saved')).toBeNull();

    act(() => banner.current?.onShow('Again'));
    pass(4200);
    expect(screen.getByText('Again')).toBeTruthy();
  });
});

describe('ModalApp', () => {
  it("is replaced by a screen's own copy until that screen has closed", () => {
    const host = <ModalApp ref={modalAppRef} titleModal="Host" />;
    const { rerender } = renderInHost(
      <>
        {host}
        <ModalApp ref={modalAppRef} titleModal="Gym" />
      </>,
    );
    act(() => modalAppRef.current?.onShow({ cModal: 'Locked' }));
    expect(screen.getByText('Gym')).toBeTruthy();
    expect(screen.getByText('Text Submit')).toBeTruthy();
    pass(500);
    press('Text Cancel');
    pass(1000);
    expect(screen.queryByText('Gym')).toBeNull();

    rerender(<>{host}</>);
    act(() => modalAppRef.current?.onShow());
    expect(screen.getByText('Host')).toBeTruthy();
  });

  it('calls the `onSubmit` that came with a question, or its own if there was none', () => {
    const [usual, own] = [jest.fn(), jest.fn()];
    renderInHost(<ModalApp ref={modalAppRef} onSubmit={usual} />);
    act(() => modalAppRef.current?.onShow({ onSubmit: own }));
    pass(500);
    press('Text Submit');
    act(() => modalAppRef.current?.onShow());
    press('Text Submit');
    expect([own, usual].map((submit) => submit.mock.calls.length)).toEqual([1, 1]);
  });
});
