import { useEffect, useEffectEvent, useReducer, useState } from 'react';

import type { FaceName } from '#/components/steps/reactions';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { useDueEvent, type DueEvent } from '#/hooks/due-event';
import { useUnheard } from '#/media/microphone/unheard';
import { micButton, type MicButton, type MicEvent } from '#/media/record-buttons/mic-button';
import { useRecording } from '#/media/record-buttons/use-recording';
import { useUpload } from '#/media/record-buttons/use-upload';
import { packRecording } from '#/media/speech/recording-form';
import type { SpeechCheckResult } from '#/media/speech/types';
import { trackPress } from '#/services/tracking';
import { ERROR_CODES } from '#/utils/reply';
import { plainText } from '#/utils/texts';

import { checkSpeechTestLevelAction } from './requests';

const MOST_TRIES = 2;
const IDLE: MicButton = { state: 'idle', startedAt: 0 };
/** Stops a take 7 seconds after the microphone has opened. */
const LONGEST: DueEvent<MicEvent> = { event: { type: 'stop' }, after: 7000 };

interface Tries {
  /** The number of tries used. A failed check doesn't use one up. */
  count: number;
  /** The score of the last try, from 0 to 1. */
  score: number;
}

const isFailed = ({ success, status }: SpeechCheckResult) =>
  success === false || Number(status) === ERROR_CODES.CODE_429;

function pack(uri: string, sentence: string) {
  const form = new FormData();
  // Replaces only the first hyphen and the first full stop, because the scoring service expects the sentence
  // in exactly this form.
  form.append('text-refs', plainText(sentence).replace('-', ' ').replace('.', ''));
  return packRecording(uri, 'audio-file', 'audio.wav', form);
}

/**
 * Gives the learner two tries to say a sentence. A message confirms each take, but doesn't reveal its score.
 */
export function useSpokenTries(sentence: string, say: (text: string, face: FaceName) => void) {
  const [tries, setTries] = useState<Tries>();
  const [button, send] = useReducer(micButton, IDLE);
  const { state } = button;
  const isUnheard = useUnheard();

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
    /**
     * Whether the learner may continue: after the first try, even if it failed, or when they can't be heard
     * at all.
     */
    mayGoOn: !!tries || isUnheard,
    isBusy: state !== 'idle' || isChecking,
    /** Props of the microphone button. */
    mic: {
      isRecording: state !== 'idle' && state !== 'stopping',
      isDisable: isChecking || state === 'stopping' || tries?.count === MOST_TRIES,
      handlePressMic: () =>
        send({ type: state === 'idle' ? 'start' : 'pressStop', now: Date.now() }),
    },
  };
}
