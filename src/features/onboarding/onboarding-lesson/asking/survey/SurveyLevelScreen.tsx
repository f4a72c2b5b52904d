import { useState } from 'react';

import { Images } from '#/assets/images';
import { Sounds } from '#/assets/sounds';
import { MascotSheet } from '#/components/mascot/MascotSheet';
import { screen } from '#/components/screen';
import { leaveScreen } from '#/components/ScreenContent';
import { START_ANSWER_TYPE } from '#/constants/onboarding-codes';
import { MODAL_NAME } from '#/constants/route-names';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { useBlockBack } from '#/hooks/back-press';
import { useLeaveOnce } from '#/hooks/leave-once';
import { playAudio } from '#/media/global-audio';
import { newEventLog } from '#/services/tracking';
import { useSelector } from '#/store/selectors';
import { ratioH } from '#/theme/scale';

import { useOnboardStepEvent } from '../../step-event';
import { Pictures } from '../pictures';
import { BodyQuestion, type LevelAnswer } from './BodyQuestion';

interface LevelQuestion {
  question_description?: string;
  answers?: LevelAnswer[];
}
type Props = Partial<
  Pick<StudyStepProps<LevelQuestion>, 'data' | 'isOnboardFlow' | 'onNext' | 'saveData'>
>;

const { NGUOI_DI_LAM, GIAO_TIEP_CONG_VIEC, BIET_MOT_CHUT } = START_ANSWER_TYPE;

/** Quibo asks how much English the learner knows, and replies to each answer. */
function SurveyLevelScreen({ data: step, isOnboardFlow, onNext, saveData }: Props) {
  const { question_description, answers = [] } = step?.data ?? {};
  const { age, motivation } = useSelector(({ user }) => user.newProfile);
  const [indexSelected, setIndexSelected] = useState<number>();
  const selected = indexSelected === undefined ? undefined : answers[indexSelected];
  useBlockBack();
  useOnboardStepEvent(isOnboardFlow, step?.lesson_detail_id);

  const finish = useLeaveOnce(() => {
    leaveScreen();
    playAudio(Sounds.next_audio);
    const isAtWork = age === NGUOI_DI_LAM && motivation?.includes(GIAO_TIEP_CONG_VIEC);
    if (isAtWork && selected?.level === BIET_MOT_CHUT) newEventLog('ndl_gtcv_vcb');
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
      <BodyQuestion
        data={answers}
        indexSelected={indexSelected}
        setIndexSelected={setIndexSelected}
        onNext={finish}
      />
    </MascotSheet>
  );
}

export default screen(MODAL_NAME.SURVEY_LEVEL_SCREEN, SurveyLevelScreen);
