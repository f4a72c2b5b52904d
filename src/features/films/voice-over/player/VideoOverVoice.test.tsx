import { useIsFocused } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import { pass, renderInHost } from '#/components/testing/render-in-host';
import { showError } from '#/components/toasts/toast-facade';
import { MediaPlayer } from '#/platform/playback/media-player';

import { VideoOverVoice, type VideoOverVoiceHandle } from './VideoOverVoice';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: jest.fn(),
}));

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ bottom: 0 }) }));
jest.mock('#/components/toasts/toast-facade');

const scripts = [
  { start_time: '1000', end_time: '3000', script_en: 'How are you?', script_vi: 'Bạn khoẻ không?' },
  { start_time: 3500, end_time: 4000, script_en: 'Great', script_vi: 'Tuyệt' },
  { start_time: 4000, end_time: 5000, script_en: 'Really' },
];

const ref = createRef<VideoOverVoiceHandle>();
const player = () => screen.UNSAFE_getByType(MediaPlayer).props;
const moveTo = (currentTime: number) => act(() => player().onProgress?.({ currentTime }));
const press = (label: string) => fireEvent.press(screen.getAllByLabelText(label)[0]!);
const areControlsShown = () => screen.queryByLabelText('Báo lỗi') !== null;
/** Taps the film once, and waits until the tap can't become a double tap any more. */
const tap = () => {
  press(areControlsShown() ? 'Ẩn điều khiển' : 'Hiện điều khiển');
  pass(300);
};

function start(props?: Partial<Parameters<typeof VideoOverVoice>[0]>) {
  const drawn = renderInHost(<VideoOverVoice ref={ref} uri="a.mp4" scripts={scripts} {...props} />);
  act(() => player().onLoad?.({ duration: 20 }));
  act(() => player().onReadyForDisplay?.());
  return drawn;
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(useIsFocused).mockReturnValue(true);
});
afterEach(() => jest.useRealTimers());

it('shows a line from its start until the next one begins', () => {
  start();
  expect(screen.queryByText('How are you?')).toBeNull();
  for (const [time, english] of [
    [1, 'How are you?'],
    [3.4, 'How are you?'],
    [3.5, 'Great'],
    [4, 'Really'],
    [9, 'Really'],
  ] as const) {
    moveTo(time);
    screen.getByText(english);
  }
});

it('offers its subtitle modes in a sheet, and starts with the first one', () => {
  start({ CC: ['VIE', 'OFF'] });
  moveTo(1);
  screen.getByText('Bạn khoẻ không?');
  expect(screen.queryByText('How are you?')).toBeNull();

  tap();
  fireEvent.press(screen.getByText('TIẾNG VIỆT'));
  expect(screen.queryByText('Tất Cả')).toBeNull();
  screen.getByText('Tiếng Việt');
  fireEvent.press(screen.getByText('TẮT'));
  pass(500);
  expect(screen.queryByText('Bạn khoẻ không?')).toBeNull();
});

it('hides its controls after they have been visible for the given time in total', () => {
  start({ timeHideControlPlay: 1000 });
  tap();
  pass(500);
  tap();
  expect(areControlsShown()).toBe(false);
  tap();
  pass(499);
  expect(areControlsShown()).toBe(true);
  pass(1);
  expect(areControlsShown()).toBe(false);
});

it('reports when the learner pauses or plays the film, but not when the screen does it through the ref', () => {
  const told = jest.fn();
  start({
    onCustomPlay: () => told('play'),
    onChangePause: (isPaused) => told(isPaused),
  });
  act(() => {
    ref.current?.handleChangeMuted(true);
    ref.current?.handleOnlyChangePause(true);
  });
  expect(player()).toMatchObject({ paused: true, muted: true });
  expect(told).not.toHaveBeenCalled();

  press('Phát');
  expect(player()).toMatchObject({ paused: false, muted: true });
  press('Dừng');
  expect(told.mock.calls.flat()).toEqual(['play', false, true]);
});

it('has a back arrow while it loads, and can retry a film that has failed', () => {
  const handleBack = jest.fn();
  const { rerender } = renderInHost(<VideoOverVoice handleBack={handleBack} />);
  press('Quay lại');
  rerender(<VideoOverVoice uri="a.mp4" handleBack={handleBack} />);
  screen.getByLabelText('Đang tải');
  press('Quay lại');
  expect(handleBack).toHaveBeenCalledTimes(2);

  act(() => player().onError?.({ message: 'no file' }));
  expect(showError).toHaveBeenCalledTimes(1);
  expect(screen.queryByLabelText('Đang tải')).toBeNull();
  press('Phát');
  screen.getByLabelText('Đang tải');
  expect(player().paused).toBe(false);
});
