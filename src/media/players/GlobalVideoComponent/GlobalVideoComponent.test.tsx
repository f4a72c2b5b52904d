import { useIsFocused } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import { pass, renderInHost } from '#/components/testing/render-in-host';
import { InFront } from '#/hooks/in-front';
import { MediaPlayer } from '#/platform/playback/media-player';
import { updateStatusModalShow } from '#/store/flags';

import { GlobalVideoComponent } from './GlobalVideoComponent';
import type { GlobalVideoHandle, GlobalVideoProps } from './video-props';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: jest.fn(),
}));
const mockPhone = { canSeek: true };
jest.mock('./seeking', () => ({
  get canSeek() {
    return mockPhone.canSeek;
  },
}));

const { seek } = jest.requireMock<typeof import('#/platform/playback/__mocks__/media-player')>(
  '#/platform/playback/media-player',
);
const ref = createRef<GlobalVideoHandle>();

const view = (props: Partial<GlobalVideoProps> = {}) => (
  <GlobalVideoComponent ref={ref} uri="a.mp4" {...props} />
);
const player = () => screen.UNSAFE_getByType(MediaPlayer).props;
const isPlaying = () => !player().paused;
const load = (duration: number) => act(() => player().onLoad?.({ duration }));
const moveTo = (currentTime: number) => act(() => player().onProgress?.({ currentTime }));
const end = () => act(() => player().onEnd?.());
const fail = (message = 'no file') => act(() => player().onError?.({ message }));

const press = (label: string) => fireEvent.press(screen.getAllByLabelText(label)[0]!);
const isLoading = () => screen.queryByLabelText('Đang tải') !== null;
const areControlsShown = () => screen.queryAllByLabelText('Ẩn điều khiển').length > 0;
/** Taps once, and waits until the tap can no longer become part of a double tap. */
const tap = (label: string) => {
  press(label);
  pass(300);
};

function start(props?: Partial<GlobalVideoProps>) {
  const drawn = renderInHost(view(props));
  load(20);
  act(() => player().onReadyForDisplay?.());
  return drawn;
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(useIsFocused).mockReturnValue(true);
  mockPhone.canSeek = true;
  seek.mockClear();
});
afterEach(() => jest.useRealTimers());

describe('a video with controls', () => {
  it('hides its controls one to two seconds after their last use', () => {
    start();
    // Advances in small steps, because each tick is only scheduled when the last one has been rendered.
    const shownFor = () => {
      let time = 0;
      for (; areControlsShown(); time += 100) pass(100);
      return time;
    };
    tap('Hiện điều khiển');
    expect(shownFor()).toBe(2000);

    tap('Hiện điều khiển');
    pass(1000);
    pass(500);
    press('Tới 5 giây');
    expect(shownFor()).toBe(1500);
  });

  it.each([
    ['hides its controls after a single tap on the picture', [0], { isShown: false, jumps: [] }],
    ['jumps back after a double tap on the left half', [0, 0], { isShown: true, jumps: [5] }],
    ['jumps forward after a double tap on the right half', [1, 1], { isShown: true, jumps: [15] }],
    ['does not treat a tap on each half as a double tap', [0, 1], { isShown: false, jumps: [] }],
  ])('%s', (_, halves, expected) => {
    start();
    moveTo(10);
    tap('Hiện điều khiển');
    halves.forEach((half) => fireEvent.press(screen.getAllByLabelText('Ẩn điều khiển')[half]!));
    pass(300);
    expect(areControlsShown()).toBe(expected.isShown);
    expect(seek.mock.calls.flat()).toEqual(expected.jumps);
  });

  it('never jumps before the start or past the end, even after several jumps while paused', () => {
    const getTimeNow = jest.fn();
    start({ getTimeNow });
    moveTo(9);
    act(() => ref.current?.changePause(true));
    ['Tới 5 giây', 'Tới 5 giây', 'Tới 5 giây'].forEach(press);
    expect(seek.mock.calls.flat()).toEqual([14, 19, 20]);
    expect(getTimeNow).toHaveBeenLastCalledWith(20);
    moveTo(2);
    press('Lùi 5 giây');
    expect(seek).toHaveBeenLastCalledWith(0);
  });

  it('switches through all speeds and subtitle modes, and starts with the first mode of a new list', () => {
    const changeSubTitle = jest.fn();
    const onChangeSpeed = jest.fn();
    const { rerender } = start({ changeSubTitle, onChangeSpeed });
    act(() => ref.current?.changePause());
    for (const mode of ['ALL', 'ENG', 'VIE', 'OFF']) press(`Phụ đề ${mode}`);
    expect(changeSubTitle.mock.calls.flat()).toEqual(['ENG', 'VIE', 'OFF', 'ALL']);
    for (const speed of ['x1.00', 'x1.25', 'x0.75']) fireEvent.press(screen.getByText(speed));
    expect(onChangeSpeed.mock.calls.flat()).toEqual([1.25, 0.75, 1]);
    expect(player().rate).toBe(1);

    press('Phụ đề ALL');
    rerender(view({ CC: ['ALL', 'ENG', 'VIE', 'OFF'] }));
    screen.getByText('ENG');
    rerender(view({ CC: ['OFF', 'ENG'] }));
    screen.getByText('OFF');
  });
});

describe('a playing video', () => {
  it('returns to the start when it ends, and is paused there with its controls visible', () => {
    const onEnded = jest.fn();
    const getPauseState = jest.fn();
    start({ onEnded, getPauseState });
    moveTo(19.9);
    end();
    expect(isPlaying()).toBe(false);
    expect(seek).toHaveBeenLastCalledWith(0);
    expect(areControlsShown()).toBe(true);
    expect(onEnded).toHaveBeenCalledTimes(1);
    expect(getPauseState.mock.calls).toEqual([[false], [true]]);
    press('Phát');
    expect(isPlaying()).toBe(true);
  });

  it.each([
    ['a jump', () => press('Tới 5 giây'), 15],
    ['a call of `playTo`', () => act(() => ref.current?.playTo(4)), 4],
    ['the end', end, 0],
  ])('ignores old positions after %s until the player has reached the new one', (_, move, goal) => {
    const getTimeNow = jest.fn();
    start({ getTimeNow });
    moveTo(10);
    tap('Hiện điều khiển');
    seek.mockReturnValueOnce(true);
    move();
    moveTo(10.2);
    expect(getTimeNow).toHaveBeenLastCalledWith(goal);
    act(() => player().onSeek?.({ currentTime: goal }));
    moveTo(goal + 0.2);
    expect(getTimeNow).toHaveBeenLastCalledWith(goal + 0.2);
  });

  it('pauses when the learner leaves the screen, but not when a window opens', () => {
    const { store, rerender } = start();
    act(() => void store.dispatch(updateStatusModalShow({ data: { isModalShow: true } })));
    expect(isPlaying()).toBe(true);
    jest.mocked(useIsFocused).mockReturnValue(false);
    rerender(view());
    jest.mocked(useIsFocused).mockReturnValue(true);
    rerender(view());
    expect(isPlaying()).toBe(false);
  });

  it('begins after the given time, but not under a window', () => {
    const { store } = start({ startAfter: 2000 });
    const setWindow = (isModalShow: boolean) =>
      act(() => void store.dispatch(updateStatusModalShow({ data: { isModalShow } })));
    pass(1900);
    setWindow(true);
    pass(5000);
    expect(isPlaying()).toBe(false);
    setWindow(false);
    pass(2000);
    expect(isPlaying()).toBe(true);
  });

  it('shows the loading indicator only while it is meant to play', () => {
    const { rerender } = renderInHost(view());
    jest.mocked(useIsFocused).mockReturnValue(false);
    rerender(view());
    expect(isLoading()).toBe(false);
    press('Phát');
    expect(isLoading()).toBe(true);
    act(() => player().onReadyForDisplay?.());
    expect(isLoading()).toBe(false);
  });

  it('shows itself as paused when the browser refuses to begin', () => {
    const onEnded = jest.fn();
    start({ onEnded });
    act(() => player().onPlaybackRefused?.());
    expect(onEnded).not.toHaveBeenCalled();
    press('Phát');
    expect(isPlaying()).toBe(true);
  });

  it('obeys `paused`, but never plays in a tab that is not in front', () => {
    const tab = (isInFront: boolean, paused: boolean) => (
      <InFront value={isInFront}>{view({ paused })}</InFront>
    );
    const { rerender } = renderInHost(tab(true, true));
    act(() => ref.current?.changePause(false));
    expect(isPlaying()).toBe(false);
    rerender(tab(true, false));
    expect(isPlaying()).toBe(true);
    rerender(tab(false, false));
    expect(isPlaying()).toBe(false);
  });

  it('waits for a press, with its play button visible, if `startAfter` is `Infinity`', () => {
    renderInHost(view({ startAfter: Infinity }));
    pass(60_000);
    expect(isPlaying()).toBe(false);
    press('Phát');
    expect(isPlaying()).toBe(true);
  });
});

describe('a video that fails', () => {
  it('shows a play button in place of the first picture, and tries again at each press', () => {
    const onReady = jest.fn();
    renderInHost(view({ onReady }));
    expect(isLoading()).toBe(true);
    fail();
    expect(isLoading()).toBe(false);
    expect(onReady).not.toHaveBeenCalled();
    expect(isPlaying()).toBe(false);

    press('Phát');
    expect(isLoading()).toBe(true);
    expect(isPlaying()).toBe(true);
    fail();
    expect(isLoading()).toBe(false);
  });

  it('reports every failure, even a missing file, but not that the browser refuses to play', () => {
    const onError = jest.fn();
    const { rerender } = renderInHost(view({ uri: undefined, onError }));
    expect(isLoading()).toBe(false);
    press('Phát');
    expect(onError).toHaveBeenCalledTimes(2);
    rerender(view({ onError }));
    expect(isPlaying()).toBe(true);
    act(() => player().onPlaybackRefused?.());
    expect(onError).toHaveBeenCalledTimes(2);
    press('Phát');
    fail();
    expect(onError).toHaveBeenCalledTimes(3);
  });

  it('continues from where it has failed', () => {
    start();
    moveTo(12);
    fail();
    press('Phát');
    load(20);
    expect(seek.mock.calls.flat()).toEqual([12]);
  });
});

it('never jumps on an old phone, and mounts a new player after the video has ended', () => {
  mockPhone.canSeek = false;
  start();
  moveTo(10);
  act(() => ref.current?.playTo(3));
  press('Hiện điều khiển');
  press('Hiện điều khiển');
  expect(seek).not.toHaveBeenCalled();
  tap('Hiện điều khiển');
  expect(screen.queryByLabelText('Tới 5 giây')).toBeNull();
  end();
  expect(screen.UNSAFE_queryByType(MediaPlayer)).toBeNull();
  pass(500);
  expect(isPlaying()).toBe(false);
});
