import { useIsFocused } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { cloneElement, createRef, type ReactElement } from 'react';
import { AppState, type AppStateStatus } from 'react-native';

import { Shimmer } from '#/components/loaders/Shimmer';
import { toastRef } from '#/components/overlay-refs';
import { renderInHost } from '#/components/testing/render-in-host';
import { holdStill } from '#/platform/input/system-question';
import { MediaPlayer } from '#/platform/playback/media-player';
import { updateStatusModalShow } from '#/store/flags';

import { AutoPlayVideoView } from './AutoPlayVideoView';
import { LessonVideoView, type VideoViewHandle } from './LessonVideoView';
import { VideoLoading } from './VideoLoading';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: jest.fn(),
}));
jest.mock('#/platform/device', () => ({ osName: 'ios' }));

const { seek } = jest.requireMock<typeof import('#/platform/playback/__mocks__/media-player')>(
  '#/platform/playback/media-player',
);
const ref = createRef<VideoViewHandle>();
const source = { uri: 'a.mp4' };
const player = () => screen.UNSAFE_getByType(MediaPlayer).props;
const isPlaying = () => !player().paused;
const play = () => act(() => ref.current?.handleChangePause(false));

let changeAppState: (state: AppStateStatus) => void;
beforeEach(() => {
  const listeners: ((state: AppStateStatus) => void)[] = [];
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    listeners.push(listener);
    return { remove: () => {} };
  });
  changeAppState = (state) => act(() => listeners.forEach((listen) => listen(state)));
  jest.mocked(useIsFocused).mockReturnValue(true);
  seek.mockClear();
});

function draw(view: ReactElement) {
  const { store, rerender } = renderInHost(view);
  return {
    rerender,
    block: (isModalShow: boolean) =>
      act(() => void store.dispatch(updateStatusModalShow({ data: { isModalShow } }))),
    focus(isFocused: boolean) {
      jest.mocked(useIsFocused).mockReturnValue(isFocused);
      // A copy, because React wouldn't render the same element again.
      rerender(cloneElement(view));
    },
  };
}

describe('LessonVideoView', () => {
  it('plays from the beginning at a tap, and stops at the next', () => {
    const onChangePause = jest.fn();
    draw(<LessonVideoView source={source} onChangePause={onChangePause} />);
    fireEvent.press(screen.getByLabelText('Phát video'));
    expect(isPlaying()).toBe(true);
    fireEvent.press(screen.getByLabelText('Dừng video'));
    expect(isPlaying()).toBe(false);
    expect(onChangePause.mock.calls).toEqual([[false], [true]]);
    expect(seek.mock.calls).toEqual([[0], [0]]);
  });

  it('ignores taps when they are turned off, but can still be played by its screen', () => {
    draw(<LessonVideoView ref={ref} source={source} isDisablePlay />);
    fireEvent.press(screen.getByLabelText('Phát video'));
    expect(isPlaying()).toBe(false);
    play();
    expect(isPlaying()).toBe(true);
  });

  it.each<[string, (drawn: ReturnType<typeof draw>) => void]>([
    ['its end', () => act(() => player().onEnd?.())],
    ["the browser's refusal to play it", () => act(() => player().onPlaybackRefused?.())],
    ['a window', ({ block }) => [true, false].forEach(block)],
    [
      'a visit to another screen',
      ({ focus }) => [false, true].forEach((isFocused) => focus(isFocused)),
    ],
    ['a call', () => (['inactive', 'active'] as const).forEach(changeAppState)],
  ])('stays paused after %s', (_, interrupt) => {
    const drawn = draw(<LessonVideoView source={source} autoPlay />);
    expect(isPlaying()).toBe(true);
    interrupt(drawn);
    expect(isPlaying()).toBe(false);
    screen.getByLabelText('Phát video');
  });

  it('resumes after a dialog of the phone, but not if a window has opened during the dialog', () => {
    const { block } = draw(<LessonVideoView source={source} autoPlay />);
    let answer = () => {};
    const ask = () =>
      act(() => {
        answer = holdStill();
      });
    ask();
    changeAppState('inactive');
    act(answer);
    changeAppState('active');
    expect(isPlaying()).toBe(true);

    ask();
    block(true);
    act(answer);
    block(false);
    expect(isPlaying()).toBe(false);
  });
});

it.each(['onReadyForDisplay', 'onError'] as const)(
  'shows that the clip is loading until %s',
  (event) => {
    draw(<LessonVideoView source={source} autoPlay />);
    screen.UNSAFE_getByType(Shimmer);
    act(() => player()[event]?.({ message: 'gone' }));
    expect(screen.UNSAFE_queryByType(Shimmer)).toBeNull();
  },
);

describe('a LessonVideoView that fails', () => {
  const onShow = jest.fn();
  const fail = () => act(() => player().onError?.({ message: 'gone' }));

  it('tries again at a tap, and shows an error only if that fails, too', () => {
    const detach = toastRef({ onShow });
    draw(<LessonVideoView source={source} autoPlay />);
    fail();
    expect(isPlaying()).toBe(false);
    expect(onShow).not.toHaveBeenCalled();
    fireEvent.press(screen.getByLabelText('Phát video'));
    expect(isPlaying()).toBe(true);
    fail();
    expect(isPlaying()).toBe(false);
    expect(onShow).toHaveBeenCalledTimes(1);
    detach();
  });
});

describe('AutoPlayVideoView', () => {
  const view = <AutoPlayVideoView ref={ref} source={source} />;
  const mutedView = <AutoPlayVideoView ref={ref} source={source} isMute />;

  it('is paused at first, and plays when the learner comes back to the screen', () => {
    const { focus } = draw(view);
    expect(isPlaying()).toBe(false);
    focus(false);
    focus(true);
    expect(isPlaying()).toBe(true);
  });

  it('stays paused while it is muted, and plays once it is no longer muted', () => {
    const { focus, rerender } = draw(mutedView);
    play();
    focus(false);
    focus(true);
    expect(isPlaying()).toBe(false);
    rerender(view);
    expect(isPlaying()).toBe(true);
  });

  it('continues after a call, but not after a visit to another app', () => {
    draw(view);
    play();
    changeAppState('inactive');
    changeAppState('active');
    expect(isPlaying()).toBe(true);
    changeAppState('inactive');
    changeAppState('background');
    changeAppState('active');
    expect(isPlaying()).toBe(false);
  });
});

test('a clip that does not appear in time is given up, not counting the time under a window', () => {
  jest.useFakeTimers();
  const onError = jest.fn();
  const { block } = draw(<VideoLoading source={source} onError={onError} />);
  const pass = (ms: number) => act(() => void jest.advanceTimersByTime(ms));
  pass(3000);
  block(true);
  pass(60_000);
  block(false);
  pass(900);
  expect(onError).not.toHaveBeenCalled();
  pass(200);
  expect(onError).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
