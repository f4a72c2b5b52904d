import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { Sounds } from '#/assets/sounds';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { leaveScreen } from '#/components/ScreenContent';
import { MODAL_NAME } from '#/constants/route-names';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { useLeaveOnce } from '#/hooks/leave-once';
import { playAudio } from '#/media/global-audio';
import { replace } from '#/services/navigation';
import { ratioW } from '#/theme/scale';

import type { Motivation } from '../summary/AbsoluteLearnScreen';
import { Progress, type DialLevel } from './Progress';

export interface SurveyLevel extends DialLevel {
  /**
   * The response that is shown after this answer. `animation_default` marks the level that is selected at
   * first.
   */
  response?: Motivation & { animation_default?: boolean | string };
}

export interface SurveyData {
  question_description?: string;
  levels?: SurveyLevel[];
}

interface Props extends Partial<Pick<StudyStepProps, 'saveData'>> {
  data: SurveyData & { indexActiveDefault: number };
  onNext?: () => void;
}

/**
 * A dial on which the learner answers, and the button that confirms the answer. The response to the answer
 * is shown before the answer is saved.
 */
export function Survey({ data, onNext, saveData }: Props) {
  const { levels = [], indexActiveDefault } = data;
  const [index, setIndex] = useState(indexActiveDefault);

  const confirm = useLeaveOnce(() => {
    const { description, response } = levels[index] ?? {};
    const finish = () => {
      saveData?.({ data: { level: description } });
      onNext?.();
      playAudio(Sounds.next_audio);
    };
    if (response) {
      replace(MODAL_NAME.ABSOLUTE_LEARN_SCREEN, { data: response, onNext: finish });
    } else {
      leaveScreen();
      finish();
    }
  });

  return (
    <>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        {levels.length > 0 && (
          <Progress
            label={data.question_description}
            levels={levels}
            indexScale={index + 1}
            indexDefault={indexActiveDefault}
            setIndexScale={(indexScale) => setIndex(indexScale - 1)}
          />
        )}
      </ScrollView>
      <GlobalButton isLinear text="Tiếp tục" containerStyle={styles.button} onPress={confirm} />
    </>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: ratioW(37), paddingBottom: ratioW(16) },
  button: { alignSelf: 'center', width: ratioW(327), marginBottom: ratioW(24) },
});
