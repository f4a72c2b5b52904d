/*
 * Tests the dialogue steps from the outside: each test renders a step through the `steps` map,
 * presses what a learner would press and moves a fake clock. No sound is played, so the tests call
 * the media player's callbacks themselves to report progress, the end of a voice or an error. The
 * shared `onNext` mock shows when and how often a step ends.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { pass, renderInHost } from '#/components/testing/render-in-host';
import { showError } from '#/components/toasts/toast-facade';
import { showWindow } from '#/components/windows/window-stack';
import { recorder } from '#/media/microphone/recorder';
import { MediaPlayer } from '#/platform/playback/media-player';

import steps from './steps';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // Reports the screen as focused at all times, while the rest of the module stays real.
  useIsFocused: () => true,
}));
jest.mock('#/components/toasts/toast-facade', () => ({ showError: jest.fn() }));
// Time stands still until a test moves it, so pauses can be checked to the millisecond.
jest.useFakeTimers();

const onNext = jest.fn();
// All tests share this mock. Without the reset, calls from one test would count in the next one's
// checks.
beforeEach(() => onNext.mockClear());

const INSETS = { top: 0, right: 0, bottom: 0, left: 0 };

/**
 * Renders the component registered for `type` as the first step of a lesson. The cast gives up the
 * type of the data, so that tests can pass incomplete data.
 */
function show(type: keyof typeof steps, data: object) {
  const Player = steps[type] as ComponentType<object>;
  renderInHost(
    <SafeAreaInsetsContext value={INSETS}>
      <Player {...{ data: { type, data }, onNext, isFirst: true }} />
    </SafeAreaInsetsContext>,
    { user: () => ({}) },
  );
}

/**
 * Returns null if there is no such button, which lets a test check its absence. `tap` throws in
 * that case.
 */
const button = (name: string) => screen.queryByRole('button', { name });
const tap = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

/**
 * Expects silence until 1 ms before the given time: `endsAfter(1500)` checks at 1499 ms. The
 * further 10 seconds would reveal a second call, and `[[]]` stands for exactly one call without
 * arguments.
 */
function endsAfter(ms: number) {
  pass(ms - 1);
  expect(onNext).not.toHaveBeenCalled();
  pass(10_000);
  expect(onNext.mock.calls).toEqual([[]]);
}

// None of the choice steps here has an answer marked with `is_checked`, so no pick could be right.
test.each<[keyof typeof steps, object]>([
  ['CHOOSE_PICTURE', {}],
  ['CHOOSE_PICTURE', { answer: [{ answer_image: 'tea.png' }] }],
  ['WARM_UP', { answer: [{ answer: 'trà' }] }],
  ['CONVERSATION_COMPLETED', {}],
])("%s with %j can't be answered, and offers the next question", (type, data) => {
  show(type, data);
  tap('Câu tiếp theo');
  expect(onNext).toHaveBeenCalledTimes(1);
});

describe('a dialogue', () => {
  // Reads the props anew at each call, because a render can replace them. It also fails unless
  // exactly one player is on the screen.
  const player = () => screen.UNSAFE_getByType(MediaPlayer).props;
  const endVoice = () => act(() => player().onEnd?.());
  const conversations = [
    { character_1: 'Tea?', audio: 'tea.mp3' },
    { character_2: 'Yes, please.', audio: 'yes.mp3' },
    { character_1: 'Here you are.' },
  ];

  it('plays each voice to its end, even if the learner presses a speaker button, and then offers the way on', () => {
    show('OPEN_DIALOGUE', { conversations });
    tap('Bắt đầu nghe');
    act(() => player().onProgress?.({ currentTime: 1 }));
    // The voice has made progress but not ended, so even a minute doesn't bring the next line.
    pass(60_000);
    expect(screen.queryByText('Yes, please.')).toBeNull();
    endVoice();
    pass(1);
    expect(screen.getByText('Yes, please.')).toBeOnTheScreen();
    // The first speaker button belongs to the first line. The second line is being spoken, so the
    // press must not change the source.
    fireEvent.press(screen.getAllByRole('button', { name: 'Nghe lại' })[0]!);
    expect(player().source).toEqual({ uri: 'yes.mp3' });

    endVoice();
    pass(1);
    // The last line is silent, so its pause of 2000 ms and the final 1000 ms add up to 3000 ms.
    // The button is still missing at 2999 ms.
    pass(2999);
    expect(button('Tiếp tục')).toBeNull();
    pass(1);
    tap('Tiếp tục');
    expect(onNext.mock.calls).toEqual([[]]);
  });

  it('replays a line at a press, except during a recording, and shows an error if the audio fails', () => {
    show('OPEN_DIALOGUE', { conversations: conversations.slice(0, 1) });
    tap('Bắt đầu nghe');
    endVoice();
    const isRecording = jest.spyOn(recorder, 'isBusy').mockReturnValue(true);
    tap('Nghe lại');
    expect(player().paused).toBe(true);
    isRecording.mockRestore();
    tap('Nghe lại');
    expect(player().paused).toBe(false);
    act(() => player().onError?.({ message: '' }));
    pass(500);
    expect(showError).toHaveBeenCalledTimes(1);
  });

  it('pauses under a window', () => {
    const ask = (isVisible: boolean) =>
      act(() => showWindow('question', { isVisible, children: null }));
    // In reverse order the silent line comes first, so the window interrupts a pause instead of a
    // voice. `toReversed` returns a copy and leaves the shared list as it is.
    show('OPEN_DIALOGUE', { conversations: conversations.toReversed() });
    tap('Bắt đầu nghe');
    ask(true);
    // Far longer than the 2000 ms pause, which would have brought the next line if the window
    // didn't hold it.
    pass(10_000);
    expect(screen.queryByText('Yes, please.')).toBeNull();
    ask(false);
    pass(500);
    pass(2000);
    expect(screen.getByText('Yes, please.')).toBeOnTheScreen();
  });
});

test('after a second wrong pick, both pictures are judged and the step ends', () => {
  // Puts the wrong picture first.
  jest.spyOn(Math, 'random').mockReturnValue(0);
  // The right picture is first in the data but second on the screen, so "Tranh 1" is wrong in both
  // picks below.
  show('CHOOSE_PICTURE', { answer: [{ is_checked: true }, {}] });
  tap('Tranh 1');
  expect(button('Tranh 2')).toBeDisabled();
  pass(1000);
  tap('Tranh 1');
  expect(button('Tranh 1: sai')).toBeOnTheScreen();
  expect(button('Tranh 2: đúng')).toBeOnTheScreen();
  expect(screen.getByText('Học lại sau bạn nhé!')).toBeOnTheScreen();
  endsAfter(1500);
});

test('a warm-up explains each answer until the learner has found the right one', () => {
  show('WARM_UP', {
    answer: [
      { answer: 'trà', is_checked: true, title_explain: 'Chuẩn!' },
      { answer: 'cơm', title_explain: 'Chưa đúng' },
    ],
  });
  tap('cơm');
  expect(button('trà')).toBeDisabled();
  pass(999);
  expect(button('Thử lại')).toBeNull();
  // Makes 1299 ms since the press: 1000 ms for the verdict, and the rest for the sheet to appear.
  pass(300);
  expect(screen.getByText('Chưa đúng')).toBeOnTheScreen();
  tap('Thử lại');
  pass(300);
  tap('trà');
  pass(1300);
  expect(screen.getByText('Chuẩn!')).toBeOnTheScreen();
  tap('Tiếp tục');
  expect(onNext.mock.calls).toEqual([[]]);
});
