import { useEffect, useEffectEvent, useReducer } from 'react';

import type { RerezOzaDetail } from '#/features/films/videos/records';
import { useDueEvent } from '#/hooks/due-event';
import { recorder, RecorderOptions } from '#/media/microphone/recorder';
import { useDropUnderWindow, useStopWhenAway } from '#/media/speech/recogniser';
import { packRecording } from '#/media/speech/recording-form';
import { checkSpeak } from '#/media/speech/requests';
import type { SpeechCheckFailure, SpeechCheckResult } from '#/media/speech/types';
import { useCollectedSaves } from '#/store/saves/collected-saves';
import { useStepRequest } from '#/store/use-request';
import { ERROR_CODES } from '#/utils/reply';
import { plainText } from '#/utils/texts';

import { dubbing, startDub } from './logic/dub';
import { postRerezOzabing } from './requests';

const wavFile = 'rerezoza.wav';

interface Options {
  /**
   * Whether a line's words lose the colours of their last scores when the daily quota of speech checks is
   * used up.
   */
  losesColours?: boolean;
  onScore?: () => void;
  /** Called when a take has failed. `isTold` is true if the learner is shown an error anyway. */
  onFail?: (isTold: boolean) => void;
}

/**
 * Keeps the state of a dub, and handles its recordings and speech checks. If the learner leaves the screen
 * or opens a window during a recording, the take is dropped. Before sending `record`, make sure that the app
 * may use the microphone.
 */
export function useDub(
  { turn_play, video }: RerezOzaDetail,
  { losesColours = false, onScore, onFail }: Options = {},
) {
  const [dub, send] = useReducer(dubbing, video.scripts, startDub);
  const saves = useCollectedSaves(postRerezOzabing);
  const [check] = useStepRequest(checkSpeak);
  useDueEvent(dub.due, send);
  const { take } = dub;
  const step = take?.step;

  const fail = useEffectEvent((isTold = false) => {
    send({ type: 'fail' });
    onFail?.(isTold);
  });

  const score = useEffectEvent((reply: SpeechCheckResult) => {
    const line = take && dub.lines[take.place];
    // The reply to a silent take contains no words. Its score must not replace that of an earlier, good
    // take.
    if (!line || !reply.result?.length) return fail();
    send({ type: 'score', reply });
    saves.save(line.id, {
      video_id: video.id,
      script_id: line.id,
      turn_play,
      audio: reply.audio_url,
      response_speech: JSON.stringify(reply),
    });
    onScore?.();
  });

  const sendTake = useEffectEvent((recording: FormData) =>
    check({
      data: recording,
      onSuccess: (reply) => score(reply),
      onFail({ status }: SpeechCheckFailure) {
        if (Number(status) === ERROR_CODES.CODE_429) send({ type: 'refuse', losesColours });
        else fail(true);
      },
    }),
  );
  const pack = useEffectEvent((recording: string) => {
    const form = new FormData();
    form.append('text-refs', plainText(take && dub.lines[take.place]?.script_en));
    return packRecording(recording, 'audio-file', wavFile, form);
  });

  function drop() {
    if (step !== 'opening' && step !== 'recording') return;
    recorder.cancel();
    send({ type: 'drop' });
  }
  useStopWhenAway(drop);
  const isUnderWindow = useDropUnderWindow(drop);

  const mayOpen = useEffectEvent(() => !isUnderWindow());
  const leave = useEffectEvent(drop);
  useEffect(() => {
    if (step !== 'opening' && step !== 'checking') return undefined;
    if (step === 'opening' && !mayOpen()) {
      leave();
      return undefined;
    }
    let isWanted = true;
    // If the microphone or the recording fails, the recorder shows the error itself.
    const giveUp = () => isWanted && fail(true);
    if (step === 'opening') {
      recorder.init({ ...RecorderOptions, wavFile });
      recorder.start().then(() => isWanted && send({ type: 'open' }), giveUp);
    } else {
      const sendWhenPacked = (recording: string) =>
        pack(recording).then(
          (form) => isWanted && sendTake(form),
          () => isWanted && fail(),
        );
      recorder.stop().then(sendWhenPacked, giveUp);
    }
    return () => {
      isWanted = false;
    };
  }, [step]);

  useEffect(() => () => leave(), []);

  return { dub, send };
}
