/*
 * Runs two steps, the film and the piece-by-piece explanation, with fake timers and players whose
 * events the tests fire by hand. The helpers read the current players and buttons anew at each
 * call, because a render may replace them. What counts is what the learner can see and press,
 * which sound plays, and how often the step ends or is tracked.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { pass } from '#/components/testing/render-in-host';
import { press } from '#/features/lessons/lesson-base/render-lesson';
import { players, renderStep } from '#/features/study/media-steps/render-step';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { trackingData } from '#/services/tracking';

import type { ExplanationData, WatchVideoData } from '../content';
import { InstructionFinishV2 } from './InstructionFinishV2';
import { VideoOnBoardingScreen } from './VideoOnBoardingScreen';

// Replaces tracking with mocks, so that the calls can be read back.
jest.mock('#/services/tracking');

/**
 * Opens a step with only its data and a mocked `onNext`, which it returns. The cast is needed
 * because the other props are left out.
 */
function open<Data>(Step: (props: StudyStepProps<Data>) => React.ReactNode, data: Data) {
  const onNext = jest.fn();
  renderStep(<Step {...({ data: { data }, onNext } as unknown as StudyStepProps<Data>)} />);
  return onNext;
}
const isOffered = (name: string) => screen.queryByRole('button', { name }) !== null;

// The recorded tracking calls must be cleared each time, or one test would count those of another.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

describe('the film', () => {
  const film = () => players()[0];
  const moveTo = (currentTime: number) => act(() => film()?.onProgress?.({ currentTime }));
  const told = () =>
    jest.mocked(trackingData).mock.calls.map(([{ widget_name }]) => widget_name as string);

  it('counts as watched only once, when 90% has been reached, and ends the step only once', () => {
    const onNext = open<WatchVideoData>(VideoOnBoardingScreen, { link: 'film.mp4' });
    // The duration isn't known before `onLoad`, so even second 95 must not count yet.
    moveTo(95);
    expect(told()).toEqual([]);
    act(() => film()?.onLoad?.({ duration: 100 }));
    // Second 90 reaches the limit. Jumping back to 10 and on to 95 must not report the film again.
    [89, 90, 10, 95].forEach(moveTo);
    expect(told()).toEqual(['xem_het_video']);
    expect(isOffered('Bỏ qua')).toBe(false);
    act(() => film()?.onEnd?.());
    // The second end event stands for a player that reports the end twice.
    act(() => film()?.onEnd?.());
    pass(0);
    expect(onNext).toHaveBeenCalledTimes(1);
  });

  // Each row is one reason for the skip button to appear: paused, over after an error, stuck, or
  // over from the start because there is no link.
  it.each<[string, WatchVideoData, () => void]>([
    ['is paused', { link: 'film.mp4' }, () => press('Dừng video')],
    ['fails', { link: 'film.mp4' }, () => act(() => film()?.onError?.({ message: '404' }))],
    ['shows no picture for ten seconds', { link: 'film.mp4' }, () => pass(10_000)],
    ['is missing', {}, () => {}],
  ])('can be skipped when it %s', (_, data, happen) => {
    const onNext = open(VideoOnBoardingScreen, data);
    happen();
    press('Bỏ qua');
    pass(0);
    expect(onNext).toHaveBeenCalledTimes(1);
  });
});

describe('the explanation', () => {
  const playing = () => players().find(({ paused }) => !paused);
  const settle = async () => {
    await act(() => jest.advanceTimersByTimeAsync(1000));
  };

  // The hint stays mounted when it fades out and is only marked as hidden, so hidden elements must
  // be left out of the search.
  const isTapAsked = () =>
    screen.queryByText(/^Chạm vào/, { includeHiddenElements: false }) !== null;

  it('continues when a sound ends, and asks for a tap if there is no sound', async () => {
    const onNext = open<ExplanationData>(InstructionFinishV2, {
      is_show_instruction: true,
      text_1: 'Dùng cụm:',
      audio_text_1: 'one.mp3',
      question_highlight_en: 'to go',
      text_5: 'Học tiếp nhé!',
    });
    // The first stage has only the hint. The first piece, with its sound, comes after the tap.
    await settle();
    expect(playing()).toBeUndefined();
    expect(isTapAsked()).toBe(true);
    press('Xem tiếp');
    await settle();
    expect(playing()?.source).toEqual({ uri: 'one.mp3' });
    expect(isTapAsked()).toBe(false);
    expect(screen.queryByText('to go')).toBeNull();
    act(() => playing()?.onEnd?.());
    await settle();
    expect(screen.getByText('to go')).toBeTruthy();

    // The piece 'to go' has no sound that could end, so even after 20 seconds the step must still
    // wait for a tap.
    for (let second = 0; second < 20; second++) await settle();
    expect(isOffered('Đã hiểu')).toBe(false);
    expect(isTapAsked()).toBe(true);
    fireEvent.press(screen.getByRole('button', { name: 'Xem tiếp' }));
    // An invisible cover still catches fast taps until the button "Đã hiểu" below it is visible.
    expect(isOffered('Xem tiếp')).toBe(true);
    await settle();
    expect(isOffered('Xem tiếp')).toBe(false);
    expect(isTapAsked()).toBe(false);
    press('Đã hiểu');
    expect(onNext).toHaveBeenCalledTimes(1);
  });

  it('asks for a tap if a sound fails while its piece is still moving', async () => {
    open<ExplanationData>(InstructionFinishV2, {
      text_1: 'Dùng cụm:',
      text_2: 'Như trong câu:',
      audio_text_2: 'gone.mp3',
      text_5: 'Học tiếp nhé!',
    });
    // Goes from the first piece, which has no sound, to the second of three. After 100 ms that
    // piece is still moving.
    fireEvent.press(screen.getByRole('button', { name: 'Xem tiếp' }));
    await act(() => jest.advanceTimersByTimeAsync(100));
    expect(isTapAsked()).toBe(false);
    // The failure must not bring the last piece by itself. The step stays at the second piece and
    // asks for a tap.
    act(() => playing()?.onError?.({ message: '404' }));
    await settle();
    expect(isTapAsked()).toBe(true);
    expect(isOffered('Đã hiểu')).toBe(false);
  });

  // The hint alone doesn't count as content: with no pieces, the step shows only the way to the
  // next question.
  it('offers the next question if there is no content', () => {
    open(InstructionFinishV2, { is_show_instruction: true });
    expect(isOffered('Câu tiếp theo')).toBe(true);
  });
});
