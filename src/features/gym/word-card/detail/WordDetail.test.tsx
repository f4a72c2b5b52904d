/*
 * Renders the word screen with a mocked media player and a mocked request, then checks colours,
 * tips and playback. The tests act as the player and the server: they call the onProgress prop of
 * a rendered player, or the callbacks that the screen handed to mockSend, and then read the
 * players' props again.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';

import { renderInHost } from '#/components/testing/render-in-host';
import { MediaPlayer } from '#/platform/playback/media-player';

import type { PractisedWord, SoundTip } from '../records';
import { WordDetail } from './WordDetail';

jest.mock('#/platform/playback/media-player');
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
const { seek } = jest.requireMock('#/platform/playback/media-player');
/**
 * Jest lifts the mock calls above the imports and lets their factories refer to outer variables
 * only if the names begin with "mock".
 */
const mockSend = jest.fn();
jest.mock('#/store/use-request', () => ({ useRequest: () => [mockSend, false] }));

beforeEach(() => jest.clearAllMocks());

const letter = (letter: string, score: number, ...phones: string[]) => ({
  letter,
  score,
  phones: phones.map((phone_ipa) => ({ phone_ipa, score })),
});

/**
 * The scores lie around the limits: 0.746 is below 75 percent but rounds up to it, and 0.49 and
 * 0.5 fall into different bands.
 */
const word = {
  word: 'taxi',
  score: 0.68,
  start_time: 1.2,
  end_time: 1.7,
  letters: [
    letter('t', 0.746, 't'),
    letter('a', 0.49, 'Æ'),
    letter('x', 0.5, 'K', 's'),
    letter('i', 0.9, 'i'),
  ],
};

const tips = ['t', 'æ', 'ks', 'i'].map((ipa) => ({ ipa, guide: `Mẹo cho ${ipa}` }));

const open = (data: PractisedWord['data'] = word, guideIpa?: SoundTip[]) =>
  renderInHost(<WordDetail data={{ data, audio_url: 'take.wav', pronunciations: { guideIpa } }} />);

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
/**
 * Reads the props afresh from the current tree, so it has to be called again after each act. Gives
 * undefined if no player has that source.
 */
const playerOf = (uri: string) =>
  screen
    .UNSAFE_getAllByType(MediaPlayer)
    .map(({ props }) => props)
    .find(({ source }) => source.uri === uri);

// The "t" scores 0.746: the title colours it as middle, while its row says 75% in the good colour
// and shows no tip. "K" and "s" must become "ks" to find their tip.
it('colours the title by the exact scores of its letters, and the rows by the rounded ones', () => {
  open(word, tips);
  const title = within(screen.getByRole('header'));
  expect(title.getByText('t')).toHaveStyle({ color: 'rgb(248,206,101)' });
  expect(screen.getByText('75%')).toHaveStyle({ color: '#2BB857' });
  expect(screen.getByText('49%')).toHaveStyle({ color: '#FF7448' });
  expect(screen.getByText('50%')).toHaveStyle({ color: '#FFCD4E' });
  expect(screen.getByText('/ks/')).toBeOnTheScreen();
  const shown = screen.getAllByText(/^Mẹo cho/).map(({ props }) => props.children);
  expect(shown).toEqual(['Mẹo cho æ', 'Mẹo cho ks']);
});

it('shows no rows for the letters if there are no tips, and no ring if there is no score', () => {
  open({ ...word, score: 0 });
  expect(screen.getByText('Bạn nói')).toBeOnTheScreen();
  expect(screen.queryByText(/%/)).toBeNull();
});

it("plays only the word's part of the take, at every press", () => {
  open();
  for (const _ of [1, 2]) {
    press('Nghe lại giọng của bạn');
    expect(playerOf('take.wav')).toMatchObject({ paused: false });
    act(() => playerOf('take.wav')?.onProgress({ currentTime: 1.69 }));
    expect(playerOf('take.wav')).toMatchObject({ paused: false });
    seek.mockClear();
    act(() => playerOf('take.wav')?.onProgress({ currentTime: 1.7 }));
    expect(playerOf('take.wav')).toMatchObject({ paused: true });
    expect(seek).toHaveBeenCalledWith(1.2);
  }
});

// The failed first request lets the second press send again. After the success the count stays at
// 2, and starting either sound pauses the other.
it('requests the voice at every press until it has loaded, and then never again', () => {
  open();
  press('Nghe mẫu');
  act(() => mockSend.mock.lastCall[0].onFail({}));
  press('Nghe mẫu');
  expect(mockSend).toHaveBeenCalledTimes(2);
  act(() => mockSend.mock.lastCall[0].onSuccess({ data: { audio_url: 'voice.mp3' } }));
  expect(playerOf('voice.mp3')).toMatchObject({ paused: false });

  press('Nghe lại giọng của bạn');
  expect(playerOf('voice.mp3')).toMatchObject({ paused: true });
  press('Nghe mẫu');
  expect(playerOf('take.wav')).toMatchObject({ paused: true });
  expect(mockSend).toHaveBeenCalledTimes(2);
});
