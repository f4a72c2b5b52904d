import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { useStepExit } from '#/components/steps/step-exit';
import { Text } from '#/components/Text';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { updateLearnAction } from '#/features/lessons/lesson-base/requests';
import { useTimers } from '#/hooks/timers';
import { GlobalVariable } from '#/services/global-variable';
import { trackingScreen, trackPress } from '#/services/tracking';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioBelow189, ratioH, ratioW } from '#/theme/scale';

import type { LearnStepData } from '../../exercise';
import { Choices, type Choice } from './Choices';
import { Remark } from './Remark';
import { WordBox } from './WordBox';

/**
 * How the step ends after a yes and after a no, in milliseconds. After a yes, the learner has time to read
 * the confirmation.
 */
const ACCEPTED = { wait: 2000, fade: 700 };
const DECLINED = { fade: 700, handOverAfter: 500 };

export interface TabSkipWordProps {
  data?: LearnStepData;
  /** Called when the step ends. `isJump` is true if the learner wants to skip the word. */
  handleNextStep: (ignored: boolean, isSkipMove: boolean, isJump: boolean) => void;
}

/** Offers to skip a word that the learner seems to know. */
export function TabSkipWord({ data, handleNextStep }: TabSkipWordProps) {
  const [chosen, setChosen] = useState<Choice>();
  // Whether the server has marked the word as known. After a yes, the lesson skips the word even if this
  // fails.
  const [isMemorized, setMemorized] = useState(false);
  const [send] = useRequest(updateLearnAction);
  const after = useTimers();
  const { leave, fading } = useStepExit(() => handleNextStep(false, true, chosen === 'accept'));

  useEffect(() => void trackingScreen(SCREEN_TRACKING.SKIP_WORD), []);

  function accept() {
    if (!leave(ACCEPTED)) return;
    setChosen('accept');
    send({
      data: {
        word_id: data?.word_id,
        practice_status: 'MEMORIZED',
        learn_type: 'WORD',
        device_id: GlobalVariable.deviceId,
      },
      thing: data?.word_id,
      onSuccess: () => setMemorized(true),
    });
    after(ACCEPTED.wait, () => trackPress(SCREEN_TRACKING.SKIP_WORD, 'co_bo_qua_tu'));
  }

  function decline() {
    if (!leave(DECLINED)) return;
    setChosen('decline');
    trackPress(SCREEN_TRACKING.SKIP_WORD, 'khong_bo_qua_tu');
  }

  return (
    <Animated.View style={[styles.layer, fading]}>
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <Remark />
        <View style={styles.card}>
          <WordBox word={data?.word} meaning={data?.meaning_vi} />
          <View style={styles.questionPlace}>
            <Text
              accessibilityLiveRegion="polite"
              size={20}
              weight="medium"
              style={styles.question}
            >
              {isMemorized ? 'Từ vựng đã được bỏ qua' : 'Bạn đã biết từ này và \nmuốn bỏ qua?'}
            </Text>
          </View>
          <Choices chosen={chosen} onAccept={accept} onDecline={decline} />
        </View>
        <ElementAnimation isShow duration={700} customValueTranslateY={ratioW(16)}>
          <Text size={16} style={styles.note}>
            Có thể tìm và học lại từ đã bỏ qua trong Tab Profile - Mục Từ & cụm - Mục Đã nhớ
          </Text>
        </ElementAnimation>
      </ScrollView>
    </Animated.View>
  );
}

/** The space between the elements, which is smaller on a short screen. */
const SPACE = ratioBelow189 ? ratioW(16) : ratioW(24);
const QUESTION_LINE = ratioW(28);
const centred = { textAlign: 'center', color: CommonColors.gray1 } as const;

const styles = StyleSheet.create({
  layer: { flex: 1, alignSelf: 'stretch', backgroundColor: CommonColors.gray3 },
  content: {
    alignItems: 'center',
    paddingTop: ratioBelow189 ? SPACE : ratioH(48),
    paddingBottom: SPACE,
  },
  card: {
    width: ratioW(295),
    marginTop: ratioBelow189 ? SPACE : ratioH(49),
    marginBottom: SPACE,
    padding: ratioW(24),
    gap: SPACE,
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
    boxShadow: '0 8px 24px rgba(37, 50, 85, 0.08)',
  },
  // The question has two lines, and the confirmation that replaces it has one. The reserved height keeps the
  // buttons in place.
  questionPlace: { minHeight: QUESTION_LINE * 2, justifyContent: 'center' },
  question: { ...centred, lineHeight: QUESTION_LINE },
  note: {
    ...centred,
    maxWidth: ratioW(333),
    lineHeight: ratioW(24),
    color: CommonColors.gray4,
  },
});
