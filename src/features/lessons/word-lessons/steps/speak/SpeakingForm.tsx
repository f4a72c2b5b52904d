import { useEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { GlobalCircularProgress } from '#/components/score/GlobalCircularProgress';
import { GlobalLookup } from '#/components/steps/GlobalLookup';
import { LessonVideoView, type VideoViewHandle } from '#/media/players/LessonVideoView';
import type { SpeechCheckResult } from '#/media/speech/types';
import { Fonts } from '#/theme/fonts';
import { ratioH } from '#/theme/scale';

import type { LearnStepData } from '../../exercise';
import { typeFor } from './Question';
import { RecordBar } from './RecordBar';
import { SlidingSpeaker } from './SlidingSpeaker';
import type { SpeakStep } from './use-speak-step';

interface Props {
  data?: LearnStepData;
  step: SpeakStep;
  question: ReactNode;
  finishTurn?: () => void;
}

/**
 * The speak step with the microphone. The state of a recording is kept here, so that it is lost when the
 * learner changes to typing.
 */
export function SpeakingForm({ data, step, question, finishTurn }: Props) {
  const { tries, voices, isLeaving } = step;
  const [isRecording, setRecording] = useState(false);
  const [isChecking, setChecking] = useState(false);
  // True from the start of a recording until a score arrives. Meanwhile, `tries` still contains the previous
  // score and letters, so the ring shows no score, and the letters are grey.
  const [isOutdated, setOutdated] = useState(false);

  const video = useRef<VideoViewHandle>(null);
  // Becomes true once the learner's recording has been played back, and then starts the video. Recordings
  // that are made after the video has appeared don't change it.
  const [isPlayedBack, setPlayedBack] = useState(false);
  const pauseVideo = () => video.current?.handleChangePause(true);
  useEffect(() => {
    if (isLeaving) video.current?.handleChangePause(true);
  }, [isLeaving]);

  function onRecordingChange(isOn: boolean) {
    setRecording(isOn);
    pauseVideo();
    if (isOn) {
      setOutdated(true);
      voices.stop();
    } else {
      finishTurn?.();
    }
  }

  function judge(result: SpeechCheckResult) {
    if (!isLeaving) setOutdated(false);
    if (tries.hasDetails) return step.takeSpoken(result);
    setPlayedBack(false);
    return step.takeSpoken(result, () => setPlayedBack(true));
  }

  return (
    <View style={styles.form}>
      <ElementAnimation isShow={tries.hasDetails} containerStyle={styles.arc}>
        <GlobalCircularProgress
          fill={isOutdated ? undefined : tries.score}
          size={ARC}
          strokeWidth={ratioH(6)}
        />
      </ElementAnimation>
      {question}
      <GlobalLookup
        letters={tries.letters}
        isDisable={isOutdated}
        style={[styles.letters, typeFor(data?.word)]}
      />

      <View style={styles.rest}>
        {tries.hasDetails && !!data?.suggest && (
          <LessonVideoView
            ref={video}
            source={{ uri: data.suggest }}
            autoPlay={isPlayedBack && !isLeaving}
            isDisablePlay={isRecording}
            style={styles.video}
            onChangePause={(paused) => !paused && voices.stop()}
          />
        )}
      </View>

      <RecordBar
        word={data?.word}
        judge={judge}
        onRecordingChange={onRecordingChange}
        onCheckingChange={setChecking}
        onContinue={tries.isDone ? step.handleNext : undefined}
      >
        <SlidingSpeaker
          isShown={tries.hasSpeaker && !isRecording && !isChecking}
          onPress={() => {
            pauseVideo();
            voices.play(data?.audio);
          }}
        />
      </RecordBar>
    </View>
  );
}

const ARC = ratioH(150);

const styles = StyleSheet.create({
  form: { flex: 1 },
  // The ring around the score is open at the bottom, so the texts below may move up into its box.
  arc: { marginTop: ratioH(23), marginBottom: -ARC / 20 },
  letters: {
    ...Fonts.BeVietnamProSemiBold,
    alignSelf: 'center',
    marginTop: ratioH(4),
  },
  // On a short screen, or below long texts, the video shrinks.
  rest: { flex: 1, justifyContent: 'flex-end', paddingTop: ratioH(12) },
  video: { flex: 1, maxHeight: ratioH(210) },
});
