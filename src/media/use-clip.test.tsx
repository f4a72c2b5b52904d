import { act } from '@testing-library/react-native';

import { renderInHost } from '#/components/testing/render-in-host';
import { playSound } from '#/platform/playback/sound';
import { updateStatusModalShow } from '#/store/flags';

import { useClip } from './use-clip';

const mockStop = jest.fn();
jest.mock('#/platform/playback/sound', () => ({ playSound: jest.fn(() => ({ stop: mockStop })) }));

function Widget({ onDraw }: { onDraw: (play: () => void) => void }) {
  onDraw(useClip('https://media.test/tea.mp3'));
  return null;
}

it('ends under a blocking window, and starts only when that has gone', () => {
  const onDraw = jest.fn();
  const { store } = renderInHost(<Widget onDraw={onDraw} />);
  const [play] = onDraw.mock.calls[0];
  const block = (isModalShow: boolean) =>
    act(() => void store.dispatch(updateStatusModalShow({ data: { isModalShow } })));

  play();
  block(true);
  expect(mockStop).toHaveBeenCalledTimes(1);
  play();
  expect(playSound).toHaveBeenCalledTimes(1);
  block(false);
  play();
  expect(playSound).toHaveBeenCalledTimes(2);
});
