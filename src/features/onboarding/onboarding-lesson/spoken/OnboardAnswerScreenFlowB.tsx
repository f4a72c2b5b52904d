import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { Loading } from '#/components/loaders/Loading';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { showFailure } from '#/components/toasts/show-failure';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { WIDGET_NAME } from '#/constants/tracking';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { useSingleAction } from '#/hooks/single-action';
import { OnboardMicComponent } from '#/media/mic-bars/OnboardMicComponent';
import { trackingScreen, trackPress } from '#/services/tracking';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioBelow189, ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import type { AnswerFeedback } from '../route-params';
import { AnswerBox } from './AnswerBox';
import { saveOnBoardAnswer, type OnBoardAnswer } from './requests';
import { useSpokenAnswer } from './use-spoken-answer';

interface Props {
  /** A text above the question. */
  line?: string;
  sentence?: string;
  translation?: string;
  introAudio?: string;
  questionAudio?: string;
  /** If true, the learner can't answer until the question has been read aloud. */
  isHeardFirst?: boolean;
  /** The lesson and the step that the answer belongs to. */
  ids: Pick<OnBoardAnswer, 'lesson_id' | 'lesson_detail_id' | 'lesson_turn_play'>;
  /** Called when the answer has been saved, with the server's comment on it. */
  onFeedback: (feedback: AnswerFeedback) => void;
  /**
   * Called when the learner skips the question, or confirms although no words were recognised. `words` are
   * those of their last take, if any.
   */
  onSkip: (words: string) => void;
}

const SCREEN = SCREEN_TRACKING.ONBOARDING_QUESTION;
const TOAST = [CommonColors.orange5, CommonColors.orange5];

/** A question that the learner answers aloud, in the onboarding and in its lessons. */
export function OnboardAnswerScreenFlowB({
  line,
  sentence,
  translation,
  introAudio,
  questionAudio,
  isHeardFirst = false,
  ids,
  onFeedback,
  onSkip,
}: Props) {
  useEndStudyView('onboarding_answer_flow_b');
  useEffect(() => trackingScreen(SCREEN), []);
  const insets = useSafeAreaPadding();
  const spoken = useSpokenAnswer({ intro: introAudio, question: questionAudio });
  const { words, isAsked, isRecording } = spoken;
  const [save, isSaving] = useRequest(saveOnBoardAnswer);
  const { singleAction } = useSingleAction();
  /** How many parts have appeared: the question, its translation, the box for the answer. */
  const [shown, setShown] = useState(0);

  function pressMic(stopRecording?: () => void) {
    if (isRecording) return stopRecording?.();
    spoken.start();
    trackPress(SCREEN, WIDGET_NAME.ANSWERS_QUESTION);
  }

  function confirm() {
    if (words) {
      save({
        data: { ...ids, ...spoken.record },
        onSuccess: (comment) =>
          onFeedback({
            title: comment?.title,
            description: comment?.description,
            text_answer: words,
          }),
        onFail: showFailure,
      });
    } else onSkip(words);
    trackPress(SCREEN, WIDGET_NAME.NEXT_QUESTION);
  }

  function skip() {
    onSkip(words);
    trackPress(SCREEN, WIDGET_NAME.SKIP_QUESTION);
  }

  return (
    <View style={[styles.screen, insets]}>
      <View style={styles.content}>
        <ScrollView bounces={false} style={styles.room} contentContainerStyle={styles.question}>
          <ElementAnimation isShow duration={300}>
            <Text size={14} style={styles.line}>
              {line}
            </Text>
          </ElementAnimation>
          <ElementAnimation isShow duration={300} onAnimationDone={() => setShown(1)}>
            <Text accessibilityRole="header" size={24} weight="semibold" style={styles.sentence}>
              {sentence}
            </Text>
          </ElementAnimation>
          <ElementAnimation
            isShow={shown > 0 && (isAsked || !isHeardFirst)}
            duration={200}
            onAnimationDone={() => setShown(2)}
          >
            <Text size={16} style={styles.line}>
              {translation}
            </Text>
          </ElementAnimation>
        </ScrollView>
        <ElementAnimation
          isShow={shown > 1}
          onAnimationDone={() => setShown(3)}
          containerStyle={styles.answer}
        >
          <AnswerBox words={words} miss={spoken.miss} />
          <Pressable style={styles.skip} onPress={() => singleAction(skip)}>
            <Text size={14} weight="semibold" style={styles.skipText}>
              Mình chưa nói được
            </Text>
          </Pressable>
        </ElementAnimation>
      </View>
      <ElementAnimation isShow={shown > 2} duration={200} containerStyle={styles.foot}>
        {/* Not mounted until it is visible, because mounting it asks for permission to use the
            microphone. */}
        {shown > 2 && (
          <OnboardMicComponent
            isRecording={isRecording}
            onMicPress={pressMic}
            onCloseMic={spoken.stop}
            onWatingData={spoken.setRecognising}
            userMessage={spoken.hear}
            onFinalMessage={spoken.keep}
            showNextButton={spoken.canConfirm}
            isNextDisabled={spoken.isBusy}
            txtButton="Xác nhận"
            nextPress={() => singleAction(confirm)}
            bgToast={TOAST}
            colorTextToast={CommonColors.orange4}
          />
        )}
      </ElementAnimation>
      {spoken.voices}
      {isSaving && <Loading />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  content: { flex: 1, gap: ratioH(24), paddingTop: ratioH(40), paddingHorizontal: ratioW(24) },
  room: { flexGrow: 0, flexShrink: 1 },
  question: { gap: ratioH(12) },
  line: { lineHeight: ratioW(24), textAlign: 'center', color: CommonColors.text7 },
  sentence: { lineHeight: ratioW(34), textAlign: 'center', color: CommonColors.text1 },
  answer: { flex: 1, gap: ratioH(8) },
  skip: { alignSelf: 'center', padding: ratioW(12) },
  skipText: { textDecorationLine: 'underline', color: CommonColors.text7 },
  // Leaves room for the mic bar, and for the bubbles above the microphone.
  foot: { minHeight: ratioW(64) + ratioH(ratioBelow189 ? 16 : 50), marginTop: ratioH(56) },
});
