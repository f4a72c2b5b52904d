import type { UnknownAction } from '@reduxjs/toolkit';
import { act } from '@testing-library/react-native';

import type { MicProps } from '#/media/record-buttons/MicComponent';
import { checkSpeak } from '#/media/speech/requests';
import type { SpeechCheckFailure, SpeechCheckResult } from '#/media/speech/types';

/** A mock of the store's `dispatch`, which records the actions of the step. */
export const dispatch = jest.fn<void, [UnknownAction]>();

let button: MicProps;
/** Replaces the innermost record button in tests. The components around it are the real ones. */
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

/** Records and scores a whole try. The score is from 0 to 100. */
export async function say(score: number, more?: SpeechCheckResult) {
  await record();
  giveScore({ total_score: score / 100, ...more });
}
