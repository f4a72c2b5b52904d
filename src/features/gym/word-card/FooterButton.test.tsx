/*
 * Checks which buttons accept presses as a take moves from recording through upload to its score.
 * The microphone is mocked by a component that renders nothing and stores its props, and `record`,
 * `send` and `score` call those props to play each stage by hand. Time is faked, so delays pass
 * only through `pass`.
 */
import { act, screen } from '@testing-library/react-native';

import { pass, renderInHost } from '#/components/testing/render-in-host';
import type { CheckSpeakProps } from '#/media/record-buttons/with-check-speak';

import { FooterButton } from './FooterButton';
import type { DictionaryWord } from './records';

/**
 * Replaced at each render of the mock, so the helpers call the latest callbacks. Jest lets a
 * hoisted mock factory use an outer variable only if its name starts with `mock`.
 */
let mockMic: CheckSpeakProps;
jest.mock('#/media/record-buttons/mic-set', () => ({
  MicSpeakWithStatusToast: (props: CheckSpeakProps) => {
    mockMic = props;
    return null;
  },
}));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
jest.mock('#/media/microphone/check-permission', () => ({
  handleCheckPermission: async () => true,
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function show(data: DictionaryWord = { id: 1, word: 'rain', audio: 'rain.mp3' }) {
  const host = {
    setWords: jest.fn(),
    setShow: jest.fn(),
    setDisableAction: jest.fn(),
  };
  // Takes the id from the word itself, so showing another word also changes the key that resets
  // the footer.
  const footer = (next: DictionaryWord) => <FooterButton {...host} data={next} idWord={next.id} />;
  const { rerender } = renderInHost(footer(data));
  return { ...host, showWord: (next: DictionaryWord) => rerender(footer(next)) };
}

/**
 * A button without a disabled state counts as one that can be pressed.
 */
const canPress = (name: string) =>
  !screen.getByRole('button', { name }).props.accessibilityState?.disabled;
const ready = () => ({ word: canPress('Nghe mẫu'), take: canPress('Nghe lại giọng của bạn') });

const record = (isOn: boolean) => act(() => mockMic.onStatusRecordingChange?.(isOn));
const send = (isOn: boolean) => act(() => mockMic.onChangeLoadingSpeak?.(isOn));
const score = (total_score: number) =>
  act(() => mockMic.onRecordingComplete?.({ total_score, audio_url: 'take.mp3' }));

it('disables the buttons beside the microphone while a take is being scored', () => {
  const { setWords, setDisableAction } = show();
  expect(ready()).toEqual({ word: true, take: false });
  record(true);
  expect(setWords).toHaveBeenLastCalledWith();
  record(false);
  expect(setDisableAction.mock.calls).toEqual([[true], [false]]);
  send(true);
  // Five seconds without the upload ending must not release the buttons; only the score does so
  // here.
  pass(5000);
  expect(ready()).toEqual({ word: false, take: false });
  score(0.5);
  expect(setWords).toHaveBeenLastCalledWith(expect.objectContaining({ total_score: 0.5 }));
  expect(ready()).toEqual({ word: true, take: true });
});

it.each([
  ['could not begin', []],
  ['was too short, or got no score', [true, false]],
])('lets the learner hear the word again after a take that %s', (_, uploads) => {
  show();
  record(true);
  record(false);
  // The first case reports no upload at all, the second one that begins and ends without a score.
  uploads.forEach((isOn) => send(isOn));
  pass(100);
  expect(ready()).toEqual({ word: true, take: false });
});

it('forgets the last take and accepts presses again when the word changes', () => {
  const { showWord, setDisableAction } = show();
  record(true);
  record(false);
  score(0.2);
  expect(screen.getByText('Không sao, thử lại nào')).toBeOnTheScreen();
  // Leaves a second recording open, so the release expected below has to come from the change of
  // word.
  record(true);
  showWord({ id: 2, word: 'sun' });
  expect(setDisableAction).toHaveBeenLastCalledWith(false);
  expect(ready()).toEqual({ word: true, take: false });
});
