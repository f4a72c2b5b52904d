/*
 * Checks that the introduction has no time limit for a slow recording, yet still finishes exactly
 * once when the player reports an error.
 */
import { act } from '@testing-library/react-native';

import { pass } from '#/components/testing/render-in-host';
import { players, renderStep } from '#/features/study/media-steps/render-step';

import { StepOne } from './StepOne';

it('waits for a sentence that loads slowly, but not for one that fails', () => {
  jest.useFakeTimers();
  const onFinish = jest.fn();
  renderStep(<StepOne data={{ sentence_audio: 'slow.mp3' }} onFinish={onFinish} />);
  // No progress is reported in this minute, so a limit on the start would show up here.
  pass(60_000);
  expect(onFinish).not.toHaveBeenCalled();
  act(() => players()[0]?.onError?.({ message: 'The file has stalled.' }));
  pass(0);
  expect(onFinish).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
