import { act } from '@testing-library/react-native';

import { renderInHost } from '#/components/testing/render-in-host';
import { oneVoice } from '#/platform/playback/one-voice';
import { updateStatusModalShow } from '#/store/flags';

import { useVoices, type Voices } from './use-voices';

jest.mock('#/platform/playback/sound', () => ({ playSound: () => ({ stop() {} }) }));

it('reports the end of a voice that another one has cut off, but not while a window is open', async () => {
  let voices: Voices | undefined;
  function Widget() {
    voices = useVoices();
    return null;
  }
  const { store } = renderInHost(<Widget />);
  const block = (isModalShow: boolean) =>
    act(async () => void store.dispatch(updateStatusModalShow({ data: { isModalShow } })));

  const onEnd = jest.fn();
  voices?.playByItself('https://media.test/tea.mp3', onEnd);
  const endOther = oneVoice.begin({ cutOff() {}, onQuiet() {} });
  await block(true);
  await act(async () => endOther());
  expect(onEnd).not.toHaveBeenCalled();
  await block(false);
  expect(onEnd).toHaveBeenCalledTimes(1);
});
