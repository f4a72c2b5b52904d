import { act, fireEvent, screen } from '@testing-library/react-native';
import { useReducer, type ActionDispatch } from 'react';

import { pass, renderInHost } from '#/components/testing/render-in-host';
import { micPermissionReducer } from '#/media/microphone/slice';
import { MediaPlayer } from '#/platform/playback/media-player';

import { DubbedFilm } from './DubbedFilm';
import { dubbing, startDub, type DubEvent } from './logic/dub';
import { useDub } from './use-dub';

jest.mock('#/platform/device', () => ({ osName: 'android', osVersion: '34' }));
jest.mock('#/media/players/GlobalVideoComponent/seeking', () => ({ canSeek: true }));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ bottom: 0 }) }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
jest.mock('#/platform/microphone/mic-permission', () => ({
  micPermission: { read: async () => 'granted' },
}));

const scripts = [{ id: 1, start_time: 1000, end_time: 3000, script_en: 'Hello.' }];
let send: ActionDispatch<[DubEvent]>;
jest.mock('./use-dub', () => ({ useDub: jest.fn() }));
/** `useDub` without its recorder. The tests send the recorder's events themselves. */
jest.mocked(useDub).mockImplementation(function useFakeDub() {
  const [dub, sendEvent] = useReducer(dubbing, scripts, startDub);
  send = sendEvent;
  return { dub, send };
});

const { seek } = jest.requireMock<typeof import('#/platform/playback/__mocks__/media-player')>(
  '#/platform/playback/media-player',
);
const players = () => screen.UNSAFE_getAllByType(MediaPlayer).map(({ props }) => props);
const film = () => players()[0]!;

const setCanSeek = (canSeek: boolean) =>
  Object.assign(jest.requireMock('#/media/players/GlobalVideoComponent/seeking'), { canSeek });

/** Renders the film, lets it load, and starts its first line. */
function open() {
  renderInHost(
    <DubbedFilm
      videoData={{ video: { id: 1, link: 'film.mp4', scripts } }}
      uri="film.mp4"
      backgroundUri="background.mp4"
      setRecorded={() => {}}
      hasTip={false}
    />,
    { micPermission: micPermissionReducer },
  );
  act(() => film().onLoad?.({ duration: 20 }));
  pass(100);
}

beforeEach(() => {
  jest.useFakeTimers();
  seek.mockClear();
  setCanSeek(true);
});
afterEach(() => jest.useRealTimers());

it.each([
  ['ios', [true, false]],
  ['android', [false, true]],
])(
  'pauses the film on iOS, and only mutes it on Android, while the learner speaks: %s',
  async (osName, expected) => {
    Object.assign(jest.requireMock('#/platform/device'), { osName });
    open();
    expect([film().paused, film().muted]).toEqual([false, false]);
    fireEvent.press(screen.getByLabelText('Ghi âm'));
    await act(async () => {});
    expect(film().paused).toBe(true);
    act(() => send({ type: 'open' }));
    expect([film().paused, film().muted]).toEqual(expected);
    // `drop` is sent when a window opens during a take.
    act(() => send({ type: 'drop' }));
    expect([film().paused, film().muted]).toEqual([true, false]);
  },
);

it('keeps a take in time with the film, even if it was recorded at a slower speed', () => {
  open();
  const reply = { total_score: 0.9, audio_url: 'take.wav', result: [] };
  const events: DubEvent[] = [
    { type: 'changeRate' },
    { type: 'record' },
    { type: 'open' },
    { type: 'score', reply },
  ];
  events.forEach((event) => act(() => send(event)));
  fireEvent.press(screen.getByLabelText('Nghe giọng của bạn'));
  pass(100);
  const heard = () => players().map(({ rate, paused, muted = false }) => [rate, paused, muted]);
  expect(heard()).toEqual([
    [0.75, false, true],
    [0.75, false, false],
    [1, false, false],
  ]);
  // At a speed of 0.75, the line lasts 2667 ms. Its background sounds stop shortly before that.
  pass(2600);
  expect(players()[1]!.paused).toBe(false);
  pass(50);
  expect(players()[1]!.paused).toBe(true);

  act(() => send({ type: 'changeRate' }));
  expect(players()[2]!.rate).toBeCloseTo(4 / 3);
});

it('stops the film shortly before the end of the line, and rewinds it', () => {
  open();
  act(() => film().onProgress?.({ currentTime: 2.45 }));
  expect(film().paused).toBe(false);
  seek.mockClear();
  act(() => film().onProgress?.({ currentTime: 2.5 }));
  expect(film().paused).toBe(true);
  expect(seek.mock.calls).toEqual([[1]]);
});

it('never rewinds the film on a phone that cannot seek', async () => {
  setCanSeek(false);
  open();
  expect(screen.queryByLabelText('Nghe lại câu')).toBeNull();
  expect(screen.queryByLabelText('Tốc độ 1')).toBeNull();
  // The microphone is disabled while the line plays. A recording would cut the line off, and this phone
  // couldn't play it again.
  expect(screen.getByLabelText('Ghi âm')).toBeDisabled();
  act(() => film().onProgress?.({ currentTime: 2.5 }));
  expect(film().paused).toBe(true);

  fireEvent.press(screen.getByLabelText('Ghi âm'));
  await act(async () => {});
  act(() => send({ type: 'open' }));
  expect(film().paused).toBe(true);
  const reply = { total_score: 0.9, audio_url: 'take.wav', result: [] };
  act(() => send({ type: 'score', reply }));

  fireEvent.press(screen.getByLabelText('Nghe giọng của bạn'));
  pass(100);
  expect(players().map(({ paused }) => paused)).toEqual([true, false, false]);
  expect(seek.mock.calls.filter(([seconds]) => seconds !== 0)).toEqual([]);
});
