import { act, screen } from '@testing-library/react-native';

import { renderInHost } from '#/components/testing/render-in-host';
import { MediaPlayer } from '#/platform/playback/media-player';
import { oneVoice } from '#/platform/playback/one-voice';
import type { RequestPayload } from '#/store/answer';

import { useSpokenText } from './use-spoken-text';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

let reply: (uri: string) => void;
const VOICE = {
  request({ onSuccess }: RequestPayload<string, string>) {
    reply = (uri) => act(() => onSuccess?.(uri));
    return { type: 'ASK' };
  },
  dataOf: (text: string) => text,
  addressOf: (uri: string) => uri,
};

it('silences other voices even before its own has loaded', () => {
  let say: (text: string) => void = () => {};
  function Widget() {
    const voice = useSpokenText(VOICE);
    say = (text) => act(() => voice.say(text));
    return voice.player;
  }
  renderInHost(<Widget />);
  const isPlaying = () => !screen.UNSAFE_getByType(MediaPlayer).props.paused;
  const film = { cutOff: jest.fn(), onQuiet: jest.fn() };
  const playFilm = () => act(() => void oneVoice.begin(film));

  playFilm();
  say('tea');
  expect(film.cutOff).toHaveBeenCalledTimes(1);
  playFilm();
  reply('tea.mp3');
  expect(isPlaying()).toBe(false);

  say('milk');
  expect(film.cutOff).toHaveBeenCalledTimes(2);
  reply('milk.mp3');
  expect(isPlaying()).toBe(true);
  expect(film.cutOff).toHaveBeenCalledTimes(2);
});
