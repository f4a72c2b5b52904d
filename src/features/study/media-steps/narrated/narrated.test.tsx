/*
 * Plays both narrated steps with fake timers and checks the order of the beats, the ending,
 * failures and pauses. `filled` gives a field's text, narration and video the same name, so
 * `heard` and `isShown` can be compared with one string. `finish` ends what is playing, while
 * `pass` moves the clock.
 */
import { act, screen } from '@testing-library/react-native';

import { pass } from '#/components/testing/render-in-host';
import { press } from '#/features/lessons/lesson-base/render-lesson';

import { players, renderStep } from '../render-step';
import type { Introduction } from './scripts';
import { TabInstructionFinish } from './TabInstructionFinish';
import { TabIntructionIntroduce } from './TabIntructionIntroduce';

/**
 * Written out by hand instead of taken from `INTRODUCTION`, so that a change in the script's order
 * makes the test fail.
 */
const INTRODUCED = `text_1_screen_1 thumbnail_1 question_highlight text_2_screen_1 text_1_screen_2
  thumbnail_2 text_2_screen_2 structure_en_highlight structure_vi_highlight text_3_screen_2
  example_highlight text_4_screen_2`.split(/\s+/);
const RECAPPED = `text_1_screen_1 question_highlight text_1_screen_2 structure_en_highlight
  structure_vi_highlight text_2_screen_2 text_3_screen_2`.split(/\s+/);

const isVideo = (field: string) => field.startsWith('thumbnail');
const textOf = (field: string) => field.replaceAll('_', '-');
/** Data in which each line, narration and video is named after its field. */
const filled = (fields: string[]): Introduction =>
  Object.fromEntries(
    fields.flatMap((field) => [
      [field, textOf(field)],
      [`audio_${field}`, textOf(field)],
    ]),
  );

/**
 * The recap fits this type too, because all fields of its data are optional.
 */
function open(Step: typeof TabIntructionIntroduce, data: Introduction) {
  const onNext = jest.fn();
  return { onNext, ...renderStep(<Step data={{ data }} handleNextIndex={onNext} />) };
}

const playing = () => players().filter(({ paused }) => !paused);
const heard = () => playing().map(({ source }) => (source as { uri: string }).uri);
const isShown = (field: string) => screen.queryByText(textOf(field)) !== null;
const finish = () => act(() => playing()[0]?.onEnd?.());
/**
 * Passes one second at a time, because each line or video sets its timer only when the one before has ended.
 */
const passSeconds = (seconds: number) => Array.from({ length: seconds }, () => pass(1000));

/**
 * At each beat exactly one sound or video plays, and no later field is on screen yet. A video's
 * name must not show as text.
 */
function playThrough(fields: string[]) {
  fields.forEach((field, index) => {
    expect(heard()).toEqual([textOf(field)]);
    expect(isShown(field)).toBe(!isVideo(field));
    expect(fields.slice(index + 1).filter(isShown)).toEqual([]);
    finish();
  });
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

describe('an introduction', () => {
  it('shows each line with its sound, and ends three seconds after the last line appears', () => {
    const { onNext } = open(TabIntructionIntroduce, filled(INTRODUCED));
    playThrough(INTRODUCED);
    // The first page is gone by now. The closing line appeared when the beat before it ended, and
    // no time has passed since, so the full three seconds are still to come: 2999 + 1.
    expect(isShown('text_1_screen_1')).toBe(false);
    pass(2999);
    pass(0);
    expect(onNext).not.toHaveBeenCalled();
    pass(1);
    passSeconds(10);
    // One call with no arguments, even after ten more seconds.
    expect(onNext.mock.calls).toEqual([[]]);
  });

  it('reaches its end without any sound or video', () => {
    const { onNext } = open(TabIntructionIntroduce, { text_1_screen_1: 'Xin chào' });
    // Without the two videos, ten beats remain. Nine of them pass in 2 seconds each before the
    // closing line appears at 18, and 3 more seconds make 21, which lies between the 20 and 22
    // checked here.
    passSeconds(20);
    expect(onNext).not.toHaveBeenCalled();
    passSeconds(2);
    expect(onNext).toHaveBeenCalledTimes(1);
  });

  it('moves on by exactly one line when a sound or a video fails', () => {
    open(TabIntructionIntroduce, filled(INTRODUCED));
    act(() => playing()[0]?.onError?.({ message: '404' }));
    pass(0);
    // Keeps this player, so that its callbacks can be fired later even if it is no longer the one
    // playing.
    const [video] = playing();
    pass(3999);
    expect(heard()).toEqual(['thumbnail-1']);
    pass(1);
    // The same video fails and then ends. If both counted, the step would already be past the
    // question.
    act(() => video?.onError?.({ message: '404' }));
    act(() => video?.onEnd?.());
    expect(heard()).toEqual(['question-highlight']);
  });

  it("pauses while a window covers the lesson, and doesn't replay a video that has ended", () => {
    const { hold } = open(TabIntructionIntroduce, filled(INTRODUCED));
    finish();
    act(() => playing()[0]?.onReadyForDisplay?.());
    // The second round starts after the video has ended. If uncovering the lesson replayed it,
    // `heard` would contain `thumbnail-1` again.
    for (const running of ['thumbnail-1', 'question-highlight']) {
      hold(true);
      passSeconds(10);
      expect(heard()).toEqual([]);
      hold(false);
      expect(heard()).toEqual([running]);
      finish();
    }
  });
});

it('shows the button of a recap after the last narration, and waits for the press', () => {
  const { onNext } = open(TabInstructionFinish, filled(RECAPPED));
  // Leaves the seventh narration playing, so the button must still be missing.
  playThrough(RECAPPED.slice(0, -1));
  expect(isShown('question_highlight')).toBe(false);
  expect(screen.queryByRole('button', { name: 'Đã hiểu' })).toBeNull();
  finish();
  passSeconds(10);
  expect(onNext).not.toHaveBeenCalled();
  press('Đã hiểu');
  // A second press must not skip a step.
  press('Đã hiểu');
  expect(onNext.mock.calls).toEqual([[]]);
});

it.each([TabIntructionIntroduce, TabInstructionFinish])(
  'offers the next question if %p has no lines',
  (Step) => {
    const { onNext } = open(Step, {});
    press('Câu tiếp theo');
    expect(onNext).toHaveBeenCalledTimes(1);
  },
);
