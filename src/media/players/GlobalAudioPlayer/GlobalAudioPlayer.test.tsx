import { useIsFocused } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Activity, type ComponentProps } from 'react';

import { pass, renderInHost } from '#/components/testing/render-in-host';
import { showError } from '#/components/toasts/toast-facade';
import { MediaPlayer } from '#/platform/playback/media-player';
import { updateStatusModalShow } from '#/store/flags';

import { GlobalAudioPlayer } from './GlobalAudioPlayer';
import { dragKnob, knobAt, KNOB, LINE } from './seek-line';
import { lineAt } from './subtitles';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: jest.fn(),
}));
jest.mock('#/components/toasts/toast-facade');

const subs = [
  { start_time: 0, end_time: 2000, script_en: 'Hello.' },
  { start_time: 2000, end_time: 4000, script_en: 'How are you?' },
];

const player = () => screen.UNSAFE_getByType(MediaPlayer).props;
const isPlaying = () => !player().paused;
const tell = (event: () => void) => act(event);
const end = () => tell(() => player().onEnd?.());

const draw = (props: Partial<ComponentProps<typeof GlobalAudioPlayer>> = {}) => (
  <GlobalAudioPlayer uri="a.mp3" subs={subs} {...props} />
);

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(useIsFocused).mockReturnValue(true);
});
afterEach(() => jest.useRealTimers());

describe('the audio panel', () => {
  it('plays by itself after a moment', () => {
    renderInHost(draw());
    expect(screen.getAllByText('--:--')).toHaveLength(2);
    tell(() => player().onLoad?.({ duration: 75.4 }));
    screen.getByText('00:00');
    screen.getByText('01:15');
    pass(1400);
    expect(isPlaying()).toBe(false);
    pass(100);
    expect(isPlaying()).toBe(true);
  });

  it.each([
    [
      'the learner has left the screen',
      ({ rerender }: ReturnType<typeof renderInHost>) => {
        jest.mocked(useIsFocused).mockReturnValue(false);
        rerender(draw());
        jest.mocked(useIsFocused).mockReturnValue(true);
        rerender(draw());
      },
    ],
    [
      'a window is open',
      ({ store }: ReturnType<typeof renderInHost>) =>
        act(() => void store.dispatch(updateStatusModalShow({ data: { isModalShow: true } }))),
    ],
    [
      'the learner has played and paused it',
      () => {
        fireEvent.press(screen.getByLabelText('Phát'));
        fireEvent.press(screen.getByLabelText('Dừng'));
      },
    ],
  ])('does not start by itself if %s', (_, interrupt) => {
    const drawn = renderInHost(draw());
    pass(1000);
    interrupt(drawn);
    pass(5000);
    expect(isPlaying()).toBe(false);
  });

  it('plays by itself even if it was rendered ahead of time, under a window', () => {
    // Always the same element, so that React doesn't render it again when it becomes visible.
    const panel = draw();
    const ahead = (mode: 'hidden' | 'visible') => <Activity mode={mode}>{panel}</Activity>;
    const { rerender, store } = renderInHost(<></>);
    const cover = (isModalShow: boolean) =>
      act(() => void store.dispatch(updateStatusModalShow({ data: { isModalShow } })));
    cover(true);
    rerender(ahead('hidden'));
    cover(false);
    rerender(ahead('visible'));
    pass(1500);
    expect(isPlaying()).toBe(true);
  });

  it('tries again after a failure, and shows an error only if the learner has started the audio by a press', () => {
    renderInHost(draw());
    const fail = () => tell(() => player().onError?.({ message: 'no connection' }));
    fail();
    pass(1500);
    expect(isPlaying()).toBe(true);
    fail();
    expect(showError).not.toHaveBeenCalled();
    fireEvent.press(screen.getByLabelText('Phát'));
    expect(isPlaying()).toBe(true);
    fail();
    expect(showError).toHaveBeenCalledTimes(1);
  });

  it.each([
    ['missing', undefined],
    ['broken', 'a.mp3'],
  ])('reports that its audio is %s, but not that the browser refuses to play', (_, uri) => {
    const onError = jest.fn();
    renderInHost(draw({ uri, onError }));
    if (uri) {
      tell(() => player().onPlaybackRefused?.());
      expect(onError).not.toHaveBeenCalled();
      tell(() => player().onError?.({ message: 'no such file' }));
    }
    expect(onError).toHaveBeenCalledTimes(1);
  });

  it('pauses when `isHeld` turns true', () => {
    const { rerender } = renderInHost(draw());
    pass(1500);
    rerender(draw({ isHeld: true }));
    expect(isPlaying()).toBe(false);
  });

  it('opens the seek line and the subtitles half a second after the first end', () => {
    const onPressWhenNotActive = jest.fn();
    renderInHost(draw({ onPressWhenNotActive }));
    fireEvent.press(screen.getByLabelText('Tua'));
    expect(onPressWhenNotActive).toHaveBeenCalledTimes(1);
    end();
    expect(isPlaying()).toBe(false);
    pass(499);
    expect(screen.queryByLabelText('Phụ đề')).toBeNull();
    pass(1);
    screen.getByLabelText('Phụ đề');
    screen.getByText('Hello.');
    expect(screen.queryByLabelText('Tua')).toBeNull();
    tell(() => player().onProgress?.({ currentTime: 1.8 }));
    screen.getByText('How are you?');
  });

  it('keeps the seek line closed while `isTurnOffTouch` is set, and afterwards until the audio ends again', () => {
    const onPressWhenNotActive = jest.fn();
    const { rerender } = renderInHost(draw({ isTurnOffTouch: true, onPressWhenNotActive }));
    end();
    pass(500);
    screen.getByLabelText('Tua');
    rerender(draw({ onPressWhenNotActive }));
    screen.getByLabelText('Tua');
    end();
    pass(500);
    expect(screen.queryByLabelText('Tua')).toBeNull();
  });

  it('reports every press of the play button, but none while the button is disabled', () => {
    const onPressPlay = jest.fn();
    const { rerender } = renderInHost(draw({ onPressPlay }));
    fireEvent.press(screen.getByLabelText('Phát'));
    fireEvent.press(screen.getByLabelText('Dừng'));
    rerender(draw({ onPressPlay, disabledPlay: true }));
    fireEvent.press(screen.getByLabelText('Phát'));
    expect(onPressPlay).toHaveBeenCalledTimes(2);
    expect(isPlaying()).toBe(false);
  });
});

it.each([
  [0, 0],
  [1.7, 0],
  [1.8, 1],
  [3.7, 1],
  [3.8, -1],
])('finds, at second %p, the subtitle with the index %p', (time, line) =>
  expect(lineAt(subs, time)).toBe(line),
);

describe('the knob of the seek line', () => {
  const last = LINE - KNOB / 2;

  it('moves with the audio', () => {
    expect([knobAt(0, 10), knobAt(5, 10), knobAt(10, 10)]).toEqual([0, last / 2, last]);
    expect(knobAt(3, 0)).toBe(0);
  });

  it.each([
    ['far to the left', -500, { place: KNOB / 2, time: 0 }],
    ['a little to the right', 33.5, { place: 133.5, time: 5 }],
    ['far to the right, past the end', 500, { place: last, time: expect.closeTo(10.22, 2) }],
  ])('can be dragged %s', (_, distance, expected) =>
    expect(dragKnob(100, distance, 10)).toEqual(expected),
  );
});
