/*
 * Shows one question with its answers, and passes the level of the chosen one on to the lesson.
 * The step and its callbacks come from the route's parameters. A press stores only an index, from
 * which the speech, the marked answer and the footer are worked out again on each render. Without
 * parameters there are no answers, and the button to go on can be used at once.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Images } from '#/assets/images';
import { Sounds } from '#/assets/sounds';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { MascotSheet } from '#/components/mascot/MascotSheet';
import { leaveScreen } from '#/components/ScreenContent';
import { START_ANSWER_TYPE } from '#/constants/onboarding-codes';
import type { StudyStepProps } from '#/features/study/step';
import { useBlockBack } from '#/hooks/back-press';
import { useLeaveOnce } from '#/hooks/leave-once';
import { useOutOfSight } from '#/hooks/out-of-sight';
import { playAudio } from '#/media/global-audio';
import { newEventLog } from '#/services/tracking';
import type { RootState } from '#/store/state';
import { ratioH, ratioW } from '#/theme/scale';

import { useOnboardStepEvent } from '../../step-event';
import { Pictures } from '../pictures';
import { useStepParams } from '../step-params';
import { ItemButton } from './ItemButton';

interface LevelQuestion {
  question_description?: string;
  answers?: {
    answer?: string;
    /** Quibo's reply. */
    description?: string;
    level?: string;
  }[];
}
type Params = Pick<StudyStepProps<LevelQuestion>, 'data' | 'isOnboardFlow' | 'onNext' | 'saveData'>;

const { NGUOI_DI_LAM, GIAO_TIEP_CONG_VIEC, BIET_MOT_CHUT } = START_ANSWER_TYPE;

/** Quibo asks how much English the learner knows, and replies to each answer. */
export default function SurveyLevelScreen() {
  const { data: step, isOnboardFlow, onNext, saveData } = useStepParams<Params>();
  const { question_description, answers = [] } = step?.data ?? {};
  const { age, motivation } = useSelector(({ user }: RootState) => user.newProfile);
  // Starts as undefined rather than 0, because 0 is the first answer.
  const [indexSelected, setIndexSelected] = useState<number>();
  const selected = indexSelected === undefined ? undefined : answers[indexSelected];
  // False for an empty list, so a learner with nothing to choose from isn't held up by a hidden
  // button.
  const hasToChoose = answers.length > 0 && !selected;
  // The footer is hidden by its opacity alone, which would still leave the button open to touches.
  // The props from this hook go on the same view, under the same condition.
  const reach = useOutOfSight(hasToChoose);
  useBlockBack();
  useOnboardStepEvent(isOnboardFlow, step?.lesson_detail_id);

  // The order matters: the level is handed over before `onNext`, so the lesson goes on with the
  // answer already saved.
  const finish = useLeaveOnce(() => {
    leaveScreen();
    playAudio(Sounds.next_audio);
    const isAtWork = age === NGUOI_DI_LAM && motivation.includes(GIAO_TIEP_CONG_VIEC);
    // Logged only if age, motivation and level all match; a working learner with another level
    // logs nothing.
    if (isAtWork && selected?.level === BIET_MOT_CHUT) newEventLog('ndl_gtcv_vcb');
    // The level is undefined if there was nothing to choose. Both callbacks may be missing, as
    // when a campaign opens the screen, and are then skipped.
    saveData?.({ data: { level: selected?.level } });
    onNext?.();
  });

  return (
    <MascotSheet
      isVeiled
      background={Pictures.img_satisfaction_survey}
      speaker={Images.img_lumora}
      speakerTop={ratioH(100)}
      speech={selected ? selected.description : question_description}
    >
      <ScrollView bounces={false} contentContainerStyle={styles.answers}>
        {answers.map(({ answer }, index) => (
          <ItemButton
            key={index}
            text={answer}
            isActive={index === indexSelected}
            onPress={() => setIndexSelected(index)}
          />
        ))}
      </ScrollView>
      <View {...reach} style={[styles.footer, hasToChoose && styles.hidden]}>
        <GlobalButton isLinear text="Tiếp tục" containerStyle={styles.button} onPress={finish} />
      </View>
    </MascotSheet>
  );
}

/**
 * `hidden` keeps the footer's room in the layout, so the answers don't move when it appears.
 */
const styles = StyleSheet.create({
  answers: {
    alignItems: 'center',
    gap: ratioW(16),
    paddingTop: ratioH(56),
    paddingBottom: ratioW(16),
  },
  footer: { alignItems: 'center', paddingBottom: ratioW(24) },
  hidden: { opacity: 0 },
  button: { width: ratioW(327) },
});
