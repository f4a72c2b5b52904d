import { Images } from '#/assets/images';
import { MascotSheet } from '#/components/mascot/MascotSheet';
import { screen } from '#/components/screen';
import { MODAL_NAME } from '#/constants/route-names';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { useBlockBack } from '#/hooks/back-press';
import { ratioH } from '#/theme/scale';

import { useOnboardStepEvent } from '../../step-event';
import { Pictures } from '../pictures';
import { Survey, type SurveyData, type SurveyLevel } from './Survey';

type Props = Partial<
  Pick<StudyStepProps<SurveyData>, 'data' | 'isOnboardFlow' | 'onNext' | 'saveData'>
>;

const isDefault = ({ response }: SurveyLevel) =>
  response?.animation_default === true || response?.animation_default === 'TRUE';

/** Quibo asks how the learner liked the lesson, and they answer on a dial. */
function SatisfactionSurveyScreen({ data: step, isOnboardFlow, onNext, saveData }: Props) {
  const data = step?.data ?? {};
  const indexActiveDefault = Math.max(data.levels?.findIndex(isDefault) ?? 0, 0);
  useBlockBack();
  useOnboardStepEvent(isOnboardFlow, step?.lesson_detail_id);

  return (
    <MascotSheet
      isVeiled
      background={Pictures.img_satisfaction_survey}
      speaker={Images.img_lumora}
      speakerTop={ratioH(157)}
      speech={data.question_description}
    >
      <Survey
        data={{ ...data, indexActiveDefault }}
        onNext={() => onNext?.()}
        saveData={saveData}
      />
    </MascotSheet>
  );
}

export default screen(MODAL_NAME.SATISFACTION_SURVEY_SCREEN, SatisfactionSurveyScreen);
