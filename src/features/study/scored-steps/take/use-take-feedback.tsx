import { useEffect, useRef, useState } from 'react';
import type { ImageSourcePropType, ViewStyle } from 'react-native';

import { Images } from '#/assets/images';
import { Sounds } from '#/assets/sounds';
import { GlobalFaceToast, type GlobalFaceToastHandle } from '#/components/toasts/GlobalFaceToast';
import { VOLUME } from '#/constants/media';
import { GlobalDownloadAudioPlayer } from '#/media/players/GlobalDownloadAudioPlayer';
import { usePauseRules } from '#/media/players/pause-rules';
import { TrackedAudioPlayer } from '#/media/players/tracked-players';
import { playSound, type PlayingSound } from '#/platform/playback/sound';

import { faceOf, hasPassed } from './scoring';

const FACE_MS = 1700;

export interface FeedbackOptions {
  /** Whether the take is downloaded completely before it is played back. */
  isDownloaded?: boolean;
  /** Where the face with the comment is shown. By default, above the record button. */
  facePlace?: ViewStyle;
}

/**
 * A step's response to a take: a face with a comment, a sound, and the take itself played back. `view` has
 * to be rendered inside the view that fills the step.
 */
export function useTakeFeedback({ isDownloaded, facePlace }: FeedbackOptions = {}) {
  const toast = useRef<GlobalFaceToastHandle>(null);
  const sound = useRef<PlayingSound>(undefined);
  const [take, setTake] = useState<string>();
  const endTake = () => setTake(undefined);

  function silence() {
    sound.current?.stop();
    endTake();
  }
  const isHeld = usePauseRules(silence);
  useEffect(() => () => sound.current?.stop(), []);

  function comment(text: string, face: ImageSourcePropType, isRight: boolean) {
    toast.current?.handleShow(text, face);
    if (isHeld) return;
    const file = isRight ? Sounds.correct_answer : Sounds.xylophone_fail;
    sound.current?.stop();
    sound.current = playSound(file, { volume: VOLUME });
  }

  return {
    silence,
    /** Shows a face with the given text, and plays a sound. For steps that judge the take themselves. */
    comment,

    /** Stops the sounds and hides the face. */
    clear() {
      silence();
      toast.current?.handleHide();
    },

    /**
     * Shows the face for a score, and plays a sound. `isRight` is the scorer's own verdict, if there is one,
     * and decides which sound plays.
     */
    judge(score: number, isRight?: boolean) {
      const { text, face } = faceOf(score);
      comment(text, Images[face], isRight ?? hasPassed(score));
    },

    playBack: (recording?: string) => setTake(isHeld ? undefined : recording),

    view: (
      <>
        <GlobalFaceToast ref={toast} duration={FACE_MS} wrapStyle={facePlace} />
        {!!take &&
          (isDownloaded ? (
            <GlobalDownloadAudioPlayer key={take} audioUrl={take} onEnd={endTake} />
          ) : (
            <TrackedAudioPlayer source={{ uri: take }} onEnd={endTake} onError={endTake} />
          ))}
      </>
    ),
  };
}
