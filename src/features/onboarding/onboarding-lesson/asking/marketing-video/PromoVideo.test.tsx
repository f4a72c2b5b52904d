import { useIsFocused } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';

import { pass, renderInHost } from '#/components/testing/render-in-host';
import { MediaPlayer } from '#/platform/playback/media-player';

import { PromoVideo } from './PromoVideo';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: jest.fn(),
}));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

const player = () => screen.UNSAFE_getByType(MediaPlayer).props;
const moveTo = (currentTime: number) => act(() => player().onProgress?.({ currentTime }));
const share = () => screen.getByLabelText('Thời gian của video').props['aria-valuenow'];
const canClose = () => screen.queryByRole('button', { name: 'Đóng video' }) !== null;
const question = () => screen.queryByText(/Bạn có thích app/);

function open(props = {}) {
  renderInHost(<PromoVideo video_url="promo.mp4" onClose={jest.fn()} {...props} />);
}
function start(props = {}) {
  open(props);
  act(() => player().onLoad?.({ duration: 120 }));
  act(() => player().onReadyForDisplay?.());
}
function answer(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  pass(1000);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(useIsFocused).mockReturnValue(true);
});
afterEach(() => jest.useRealTimers());

it.each([
  ['Thích', true],
  ['Học thêm', false],
])('asks for a rating only once, and the answer "%s" leaves `paused` %p', (name, isPaused) => {
  start({ popup_timestamp: 30_000 });
  moveTo(29.9);
  expect(question()).toBeNull();
  moveTo(30);
  expect(player().paused).toBe(true);
  pass(1000);
  answer(name);
  expect(player().paused).toBe(isPaused);

  moveTo(10);
  moveTo(31);
  expect(question()).toBeNull();
});

it('shows how much of the video has played, which is 0 until the length is known', () => {
  open();
  moveTo(0);
  expect(share()).toBe(0);
  act(() => player().onLoad?.({ duration: 120 }));
  moveTo(60);
  expect(share()).toBe(50);
});

describe('the close button', () => {
  it('appears at the end of the video, which then stays paused', () => {
    start();
    pass(60_000);
    expect(canClose()).toBe(false);
    act(() => player().onEnd?.());
    expect(canClose()).toBe(true);
    expect(player().paused).toBe(true);
  });

  it('appears at once if the video is missing or fails', () => {
    open({ video_url: undefined });
    expect(canClose()).toBe(true);
    screen.unmount();
    open();
    act(() => player().onError?.({ message: 'no file' }));
    expect(canClose()).toBe(true);
    expect(screen.getByText(/Video chưa mở được/)).toBeVisible();
  });

  it("appears if the video hasn't started after ten seconds, or has been buffering for that long", () => {
    open();
    pass(10_000);
    expect(canClose()).toBe(true);
    screen.unmount();
    start();
    moveTo(5);
    act(() => player().onBuffer?.({ isBuffering: true }));
    pass(9000);
    expect(canClose()).toBe(false);
    pass(1000);
    expect(canClose()).toBe(true);
  });
});
