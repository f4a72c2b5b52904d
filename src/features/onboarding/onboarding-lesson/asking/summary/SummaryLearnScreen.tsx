import { StatusBar } from 'expo-status-bar';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { MODAL_NAME } from '#/constants/route-names';
import { useGoRetentionFlow } from '#/features/course/retention/hand-over';
import { ModalRating, type ModalRatingHandle } from '#/features/feedback/ratings/ModalRating';
import { onUpdateStatusRatingOnboard } from '#/features/feedback/ratings/requests';
import { requestSaveResult } from '#/features/study/study-lessons/requests';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { useBlockBack } from '#/hooks/back-press';
import { useLeadOn } from '#/hooks/lead-on';
import { useTimers } from '#/hooks/timers';
import { Image } from '#/platform/drawing/image';
import { GlobalVariable } from '#/services/global-variable';
import { openLearnHome } from '#/services/navigation';
import { reloadRoad } from '#/store/flags';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';
import { PATIENCE } from '#/utils/timing';

import { useOnboardStepEvent } from '../../step-event';
import { Pictures } from '../pictures';
import { ItemSummary, type SummaryItem } from './ItemSummary';

interface Summary {
  title?: string;
  description?: string;
  elements?: SummaryItem[];
  is_show_rate_app?: boolean;
}
type Props = Partial<
  Pick<StudyStepProps<Summary>, 'data' | 'lesson_data' | 'isOnboardFlow' | 'onNext'>
>;

/**
 * When the parts of the screen appear, in milliseconds after it has opened: the description, then each row,
 * then the question whether the learner likes the app.
 */
const DESCRIPTION_AT = 500;
const rowAt = (index: number) => 200 + (index + 1) * 800;
const questionAt = (rows?: unknown[]) => (rows ? 200 + rows.length * 1000 : 0);

/**
 * Saves the step and leaves the screen. If a summary of the learner's day follows the lesson
 * (`isRetentionFlow`), `onNext` continues the lesson. Otherwise the Learn home opens.
 */
function useWayOn({ data, lesson_data, onNext = openLearnHome }: Props) {
  const dispatch = useDispatch();
  const { isRetentionFlow } = useGoRetentionFlow();
  const [saveFirst] = useRequest(requestSaveResult);
  const [isLoading, setLoading] = useState(false);
  const isLeaving = useRef(false);
  const after = useTimers();
  const [isOver, setOver] = useState(false);
  // If another screen, such as that of a push, covers this one by then, the lesson continues after that.
  useLeadOn(isOver, onNext);

  function setLeaving(isOnItsWay: boolean) {
    isLeaving.current = isOnItsWay;
    setLoading(isOnItsWay);
  }

  function leave() {
    if (isLeaving.current) return;
    setLeaving(true);
    if (!lesson_data) {
      openLearnHome();
      return;
    }
    const result = {
      lesson_id: lesson_data.lesson_id,
      lesson_turn_play: lesson_data.lesson_turn_play,
      lesson_detail_id: data?.lesson_detail_id,
      device_id: GlobalVariable.deviceId,
      consecutive_correct_answers: 0,
    };
    if (isRetentionFlow()) {
      // If the save hangs, the learner moves on, and the save continues in the background.
      const end = () => setOver(true);
      const stopWaiting = after(PATIENCE, end);
      // The request itself shows the learner an error message.
      const onFail = () => {
        stopWaiting();
        setLeaving(false);
      };
      saveFirst({ data: result, onSuccess: end, onSentLate: end, onFail });
    } else {
      dispatch(requestSaveResult({ data: result }));
      // The road waits for the save by itself. If it were reloaded after the save, it would load twice.
      dispatch(reloadRoad());
      openLearnHome();
    }
  }

  return [leave, isLoading] as const;
}

/**
 * The summary of an onboarding lesson. Its rows appear one after another. The screen may then ask whether
 * the learner likes the app.
 */
function SummaryLearnScreen(step: Props) {
  const { title, description, elements, is_show_rate_app } = step.data?.data ?? {};
  const dispatch = useDispatch();
  const [leave, isLoading] = useWayOn(step);
  const question = useRef<ModalRatingHandle>(null);
  const insets = useSafeAreaPadding({ top: 0 });
  useBlockBack();
  useOnboardStepEvent(step.isOnboardFlow, step.data?.lesson_detail_id);

  const askAfter = is_show_rate_app ? questionAt(elements) : undefined;
  const after = useTimers();
  const callOff = useRef(() => {});
  useEffect(() => {
    if (askAfter === undefined) return undefined;
    callOff.current = after(askAfter, () => question.current?.onShow());
    return callOff.current;
  }, [askAfter, after]);

  /**
   * Leaves the screen, and cancels the question whether the learner likes the app. Otherwise the question
   * could still open, and would disappear with the screen while the learner is answering.
   */
  function goOn() {
    callOff.current();
    leave();
  }

  const rate = (is_like_onboard_flow: boolean) =>
    dispatch(onUpdateStatusRatingOnboard({ data: { is_like_onboard_flow } }));

  return (
    <View style={[styles.screen, insets]}>
      <StatusBar style="light" />
      <Image
        source={Pictures.img_summary_learn}
        style={styles.background}
        contentFit="cover"
        contentPosition={QUIBO}
      />
      <ScrollView bounces={false} style={styles.body} contentContainerStyle={styles.content}>
        <ElementAnimation isShow duration={ENTRANCE} customValueTranslateY={RISE}>
          <Text accessibilityRole="header" size={24} weight="bold" style={styles.title}>
            {title}
          </Text>
        </ElementAnimation>
        <ElementAnimation
          delay={DESCRIPTION_AT}
          duration={ENTRANCE}
          customValueTranslateY={RISE}
          containerStyle={styles.description}
        >
          <Text size={16} style={styles.text}>
            {description}
          </Text>
        </ElementAnimation>
        {elements?.map((item, index) => (
          <ElementAnimation
            key={index}
            delay={rowAt(index)}
            duration={ENTRANCE}
            customValueTranslateY={RISE}
          >
            <ItemSummary data={item} />
          </ElementAnimation>
        ))}
      </ScrollView>
      <GlobalButton
        isLinear
        text="Tiếp tục"
        isLoading={isLoading}
        containerStyle={styles.button}
        onPress={goOn}
      />
      <ModalRating ref={question} handleStop={() => rate(true)} handleClose={() => rate(false)} />
    </View>
  );
}

export default screen(MODAL_NAME.SUMMARY_LEARN_SCREEN, SummaryLearnScreen);

const ENTRANCE = 500;
const RISE = ratioW(24);
/** The position of the background picture. It keeps Quibo above the title, even on a short screen. */
const QUIBO = { top: '15%', left: '50%' } as const;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.blue1 },
  background: { ...StyleSheet.absoluteFill },
  body: { flex: 1, marginTop: ratioH(209) },
  content: { gap: ratioW(12), paddingHorizontal: ratioW(24), paddingBottom: ratioW(16) },
  title: { lineHeight: ratioW(32), color: CommonColors.white, textAlign: 'center' },
  description: { marginBottom: ratioW(8) },
  text: { lineHeight: ratioW(24), color: CommonColors.white, textAlign: 'center' },
  button: { alignSelf: 'center', width: ratioW(327), marginVertical: ratioW(16) },
});
