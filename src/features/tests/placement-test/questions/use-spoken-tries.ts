import { useEffect, useEffectEvent, useReducer, useState } from 'react';

import type { FaceName } from '#/components/steps/reactions';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { useDueEvent, type DueEvent } from '#/hooks/due-event';
import { micButton, type MicButton, type MicEvent } from '#/media/record-buttons/mic-button';
import { useRecording } from '#/media/record-buttons/use-recording';
import { useUpload } from '#/media/record-buttons/use-upload';
import { packRecording } from '#/media/speech/recording-form';
import type { SpeechCheckResult } from '#/media/speech/types';
import { trackPress } from '#/services/tracking';
import { useSelector } from '#/store/selectors';
import { ERROR_CODES } from '#/utils/reply';

import { checkSpeechTestLevelAction } from './requests';

const MOST_TRIES = 2;
const IDLE: MicButton = { state: 'idle', startedAt: 0 };
/** Counted from when the microphone is open. */
const LONGEST: DueEvent<MicEvent> = { event: { type: 'stop' }, after: 7000 };

interface Tries {
  /** A failed check costs none. */
  count: number;
  /** The last one's, from 0 to 1. */
  score: number;
}

const isFailed = ({ success, status }: SpeechCheckResult) =>
  success === false || Number(status) === ERROR_CODES.CODE_429;

function pack(uri: string, sentence: string) {
  const form = new FormData();
  // Of each sign only the first one goes: this is how the service knows the sentence.
  form.append('text-refs', sentence.replace('-', ' ').replace('.', ''));
  return packRecording(uri, 'audio-file', 'audio.wav', form);
}

/** The learner says a sentence, twice at most, and is told how that went, but not how well. */
export function useSpokenTries(sentence: string, say: (text: string, face: FaceName) => void) {
  const [tries, setTries] = useState<Tries>();
  const [button, send] = useReducer(micButton, IDLE);
  const { state } = button;
  const isRefused = useSelector(({ micPermission: { permissionStatusMic } }) =>
    ['blocked', 'unavailable'].includes(String(permissionStatusMic)),
  );

  function fail() {
    setTries(tries ?? { count: 0, score: 0 });
    say('Đã có lỗi xảy ra. Thử lại.', 'failure');
  }
  function judge(record: SpeechCheckResult) {
    if (isFailed(record)) return fail();
    const count = (tries?.count ?? 0) + 1;
    setTries({ count, score: record.total_score ?? 0 });
    const left = MOST_TRIES - count;
    say(left > 0 ? `Đã thu âm \nBạn còn ${left} lần thử lại` : 'Đã thu âm', 'praise_1');
  }

  const [check, isChecking] = useUpload(checkSpeechTestLevelAction, {
    onSuccess: judge,
    onFail: fail,
  });
  useRecording(button, send, {
    onRecordingComplete: (uri) => check(() => pack(uri, sentence)),
    onRecordingFail: fail,
  });

  const isOpen = state === 'recording';
  useDueEvent(isOpen ? LONGEST : button.due, send);
  const begin = useEffectEvent(() => {
    say('Bấm để dừng thu âm', 'reminder');
    trackPress(SCREEN_TRACKING.TEST_SPEAKING, 'thu_am');
  });
  useEffect(() => {
    if (isOpen) begin();
  }, [isOpen]);

  return {
    score: tries?.score ?? 0,
    /** A check has answered, well or badly, or there is no microphone to be had. */
    mayGoOn: !!tries || isRefused,
    isBusy: state !== 'idle' || isChecking,
    /** What the microphone is given. */
    mic: {
      isRecording: state !== 'idle' && state !== 'stopping',
      isDisable: isChecking || state === 'stopping' || tries?.count === MOST_TRIES,
      handlePressMic: () =>
        send({ type: state === 'idle' ? 'start' : 'pressStop', now: Date.now() }),
    },
  };
}
