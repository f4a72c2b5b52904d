import { act } from '@testing-library/react-native';

import { toastRef } from '#/components/overlay-refs';
import { renderInHost } from '#/components/testing/render-in-host';
import { playSound } from '#/platform/playback/sound';
import { loadSoundAhead } from '#/platform/playback/sound-ahead';
import { updateStatusModalShow } from '#/store/flags';

import { useClip } from './use-clip';

const mockStop = jest.fn();
jest.mock('#/platform/playback/sound', () => ({ playSound: jest.fn(() => ({ stop: mockStop })) }));
const mockGiveUp = jest.fn();
jest.mock('#/platform/playback/sound-ahead', () => ({ loadSoundAhead: jest.fn(() => mockGiveUp) }));

type Clip = ReturnType<typeof useClip>;

function Widget({ onDraw }: { onDraw: (clip: Clip) => void }) {
  onDraw(useClip('https://media.test/tea.mp3'));
  return null;
}

function open() {
  const onDraw = jest.fn<void, [Clip]>();
  const { store, unmount } = renderInHost(<Widget onDraw={onDraw} />);
  return { store, unmount, clip: onDraw.mock.calls[0]![0] };
}

beforeEach(() => jest.clearAllMocks());

it('begins to load before it is played, and gives that up when it unmounts', () => {
  const { unmount } = open();
  expect(loadSoundAhead).toHaveBeenCalledWith('https://media.test/tea.mp3');
  expect(mockGiveUp).not.toHaveBeenCalled();
  unmount();
  expect(mockGiveUp).toHaveBeenCalledTimes(1);
});

it('stops under a window, and plays again when the window has closed', () => {
  const { store, clip } = open();
  const block = (isModalShow: boolean) =>
    act(() => void store.dispatch(updateStatusModalShow({ data: { isModalShow } })));

  clip.play();
  block(true);
  expect(mockStop).toHaveBeenCalledTimes(1);
  expect(playSound).toHaveBeenCalledTimes(1);
  block(false);
  expect(playSound).toHaveBeenCalledTimes(2);
  act(() => jest.mocked(playSound).mock.lastCall?.[1]?.onEnd?.(false));
  block(true);
  block(false);
  expect(playSound).toHaveBeenCalledTimes(2);
});

it('tells the learner about a failure only if they have pressed to play', () => {
  const onShow = jest.fn();
  const detach = toastRef({ onShow });
  const { clip } = open();
  const end = (hasFailed: boolean) => jest.mocked(playSound).mock.lastCall?.[1]?.onEnd?.(hasFailed);

  clip.playByItself();
  end(true);
  clip.play();
  end(false);
  expect(onShow).not.toHaveBeenCalled();
  clip.play();
  end(true);
  expect(onShow).toHaveBeenCalledTimes(1);
  detach();
});
