import type { UnknownAction } from '@reduxjs/toolkit';
import { act } from '@testing-library/react-native';

import type { MicProps } from '#/media/record-buttons/MicComponent';
import { checkSpeak } from '#/media/speech/requests';
import type { SpeechCheckFailure, SpeechCheckResult } from '#/media/speech/types';

/** For tests: what the step has dispatched. */
export const dispatch = jest.fn<void, [UnknownAction]>();

let button: MicProps;
/** Stands for the bare record button; all that wraps it is the real thing. */
export function MicComponent(props: MicProps) {
  button = props;
  return null;
}

const lastCheck = () => dispatch.mock.calls.flat().findLast(checkSpeak.match)!.payload;

export const startRecording = () => act(() => button.onStatusRecordingChange?.(true));
export const endRecording = () =>
  act(async () => {
    button.onStatusRecordingChange?.(false);
    button.onRecordingComplete?.('file');
  });
export const giveScore = (result: SpeechCheckResult) => act(() => lastCheck().onSuccess?.(result));
export const failCheck = (failure: SpeechCheckFailure) => act(() => lastCheck().onFail?.(failure));

export async function record() {
  startRecording();
  await endRecording();
}

/** A whole try, scored from 0 to 100. */
export async function say(score: number, more?: SpeechCheckResult) {
  await record();
  giveScore({ total_score: score / 100, ...more });
}
