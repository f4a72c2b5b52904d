import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { reaction, type FaceName } from '#/components/steps/reactions';
import {
  GlobalSmallToast,
  type GlobalSmallToastHandle,
} from '#/components/toasts/GlobalSmallToast';
import { useUnheard } from '#/media/microphone/unheard';
import { MicSpeakWithStatusToast } from '#/media/record-buttons/mic-set';
import { useTakeProgress } from '#/media/speak-panel/use-take-progress';
import type { SpeechCheckResult } from '#/media/speech/types';
import { ERROR_CODES } from '#/utils/reply';

import { QuestionFrame } from '../parts/QuestionFrame';
import { addTake, isSaidRight, MOST_TRIES, NO_TRY, triesLeft } from './spoken-try';
import type { SpokenStep } from './TabPronounce1';

/** Gives the learner three tries to say the word, without telling them how well it went. */
export function SpokenAnswer(step: SpokenStep) {
  const { description, word, meaning_vi } = step.data;
  const [tries, setTries] = useState(NO_TRY);
  const [isBusy, setBusy] = useState(false);
  const { followRecording, followUpload } = useTakeProgress(setBusy);
  const mayGoOn = useUnheard() || tries.countRecord > 0;

  const toast = useRef<GlobalSmallToastHandle>(null);
  function say(text: string, face: FaceName) {
    toast.current?.handleShow(text, reaction(text, face).icon);
  }
  useEffect(() => say(triesLeft(NO_TRY), 'reminder'), []);

  function judge(take: SpeechCheckResult) {
    if (!take.result) return say('Ahuhu, chậm lại chút nha', 'failure');
    const next = addTake(tries, take);
    setTries(next);
    say(triesLeft(next), 'reminder');
  }

  const answer = () => ({
    fields: { selected: tries },
    isRight: isSaidRight(tries),
    score: (tries.score ?? 0) / 100,
  });

  return (
    <QuestionFrame
      step={step}
      answer={mayGoOn && !isBusy ? answer : undefined}
      caption={description}
      question={word}
      detail={meaning_vi}
      // Hidden when a recording starts, because the record button then shows its own bubbles in the same
      // place.
      toast={<GlobalSmallToast ref={toast} typeToast={3} duration={3000} />}
    >
      <MicSpeakWithStatusToast
        word={word ?? ''}
        isSleep={false}
        isLocked={tries.countRecord >= MOST_TRIES}
        wrapContainerStyle={styles.mic}
        onStatusRecordingChange={(isOn) => {
          toast.current?.handleHide();
          followRecording(isOn);
        }}
        onChangeLoadingSpeak={followUpload}
        onRecordingComplete={judge}
        onRecordingFail={(record) => {
          // When the day's speech checks are used up, a popup says so. The learner isn't asked to try again,
          // because that would fail too.
          const isUsedUp = Number(record?.status) === ERROR_CODES.CODE_429;
          if (!isUsedUp) say('Thử lại nhé', 'failure');
        }}
      />
    </QuestionFrame>
  );
}

const styles = StyleSheet.create({ mic: { marginBottom: 0 } });
