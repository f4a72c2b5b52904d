import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { GlobalImage } from '#/components/loaders/GlobalImage';
import { Instruction } from '#/components/steps/Instruction';
import { StepFrame } from '#/components/steps/StepFrame';
import { Text } from '#/components/Text';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { useIntro } from '#/features/study/scored-steps/take/use-intro';
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';
import { SpeedButtons } from '#/media/SpeedButtons';
import { useModelVoice } from '#/media/use-model-voice';
import { CommonColors } from '#/theme/colors';
import { ratioBelow189, ratioW } from '#/theme/scale';

import { ABOVE_THE_BAR } from '../components/AnswerBar';
import { useHint } from '../components/use-hint';
import { makeMaskText, markWords, wordsOf, type WordMapping } from '../hidden-words/sentence';
import { TextDisplay } from '../hidden-words/TextDisplay';
import { AttemptBar } from './AttemptBar';
import { useAttempts, type FaceToasts, type PhraseStepProps } from './use-attempts';

export interface FlexiblePhraseData {
  intro_audio?: string;
  sentence_audio_auto_play?: string;
  /** The recording that the two speed buttons play. */
  sentence_audio_speaker?: string;
  /** A picture that is shown instead of the translation. */
  image?: string;
  description?: string;
  question?: string;
  sentence_en?: string;
  /** The same sentence with underscores in place of the hidden words. */
  sentence_hide?: string;
  /** The fallback for both `sentence_en` and `sentence_hide`. */
  phrase?: string;
  word_mapping?: WordMapping;
  sentence_vi?: string;
}

/** How long the hint stays, in milliseconds: enough to glance at a word or two. */
const HINT_TIME = 2000;
/** Milliseconds from the end of the opening sounds until the speed buttons can be pressed. */
const UNLOCK_AFTER = 500;
/** The playback rate at which a voice is easier to follow, but still sounds natural. */
const SLOW = 0.8;

const TOASTS: FaceToasts = {
  far: ['Cố lên nhé!', Images.popup_face_1],
  near: ['Cố lên nhé!', Images.popup_face_1],
  passed: ['Xuất sắc!', Images.popup_face_3],
  perfect: ['Xuất sắc!', Images.popup_face_3],
};

/** The learner hears a sentence, sees it with some words hidden, and says all of it. */
export function DynamicPhraseTab(step: PhraseStepProps<FlexiblePhraseData>) {
  const { data } = step.dataProp;
  const listText = wordsOf(data.sentence_en || data.phrase);
  const listMask = makeMaskText(wordsOf(data.sentence_hide || data.phrase));

  useEndStudyView('dynamic_phrase');
  const opening = useIntro([data.intro_audio, data.sentence_audio_auto_play]);
  const [isLocked, setLocked] = useState(true);
  useEffect(() => {
    if (opening.isPlaying) return undefined;
    const timer = setTimeout(setLocked, UNLOCK_AFTER, false);
    return () => clearTimeout(timer);
  }, [opening.isPlaying]);

  const hint = useHint(HINT_TIME);
  const sentenceAudio = useModelVoice(data.sentence_audio_speaker);

  const attempts = useAttempts(step, {
    toasts: TOASTS,
    isDownloaded: true,
    // On a short screen with a picture, the face that comments on an attempt would cover the sentence. So
    // the face is shown on the picture.
    facePlace: data.image && ratioBelow189 ? styles.onPicture : undefined,
    mark: (message) => markWords(listText, message, data.word_mapping),
    hush: sentenceAudio.stop,
    onStatusRecordingChange(isRecording) {
      opening.stop();
      setLocked(false);
      sentenceAudio.stop();
      if (isRecording) hint.hideHint();
    },
  });
  const { marks, isRecording } = attempts;

  /**
   * Handles the speed buttons. The button of the current speed stops the sentence, the other one starts it
   * over.
   */
  function handleClickAudio(isSlow: boolean) {
    const rate = isSlow ? SLOW : 1;
    attempts.silence();
    if (rate === sentenceAudio.rate) sentenceAudio.stop();
    else sentenceAudio.play(rate);
  }

  if (listText.length === 0) return <NextQuestion onNext={step.toNextModule} />;

  const hasHint = listMask.includes(true) && !marks;
  return (
    <StepFrame footer={<AttemptBar attempts={attempts} hint={hasHint ? hint : undefined} />}>
      {!!data.image && (
        <GlobalImage source={{ uri: data.image }} alt="" contentFit="cover" style={styles.image} />
      )}
      <View style={[styles.page, !data.image && styles.airy]}>
        <Instruction text={data.description} />
        <SpeedButtons
          isSlow={sentenceAudio.rate === undefined ? undefined : sentenceAudio.rate === SLOW}
          isPlayIntro={isLocked}
          isDisableAudio={isRecording || !data.sentence_audio_speaker}
          soundPress={handleClickAudio}
        />
        <View style={styles.texts}>
          {!!data.question && (
            <Text size={16} weight="semibold" style={styles.aside}>
              {data.question}
            </Text>
          )}
          <TextDisplay
            listText={listText}
            listMask={listMask}
            marks={marks}
            showHint={hint.showHint}
            styleText={styles.sentence}
          />
          {!data.image && !!data.sentence_vi && (
            <Text size={16} style={styles.aside}>
              {data.sentence_vi}
            </Text>
          )}
        </View>
      </View>

      {opening.player}
      {sentenceAudio.player}
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  image: { height: ratioW(227) },
  onPicture: { top: ratioW(80), bottom: 'auto' },
  page: {
    alignItems: 'center',
    gap: ratioW(16),
    paddingTop: ratioW(16),
    paddingBottom: ABOVE_THE_BAR,
  },
  airy: { gap: ratioW(28), paddingTop: ratioW(24) },
  texts: { alignSelf: 'stretch', gap: ratioW(12), paddingHorizontal: ratioW(24) },
  sentence: { fontSize: ratioW(23), lineHeight: ratioW(25) },
  aside: { lineHeight: ratioW(24), color: CommonColors.text8, textAlign: 'center' },
});
