import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Sounds } from '#/assets/sounds';
import { PictureTile } from '#/components/answers/PictureTile';
import { useStepExit } from '#/components/steps/step-exit';
import { STEP_FOOT, StepFrame } from '#/components/steps/StepFrame';
import { Text } from '#/components/Text';
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { useShuffled } from '#/hooks/shuffled';
import { useTimers } from '#/hooks/timers';
import { playAudio } from '#/media/global-audio';
import { TYPE } from '#/media/speak-panel/result-kinds';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { ToastChunking } from '../chat/ToastChunking';
import type { ChoosePictureData } from '../content';
import { useTrackedStep } from '../use-tracked-step';

/** How long a verdict is shown before the next attempt, or before the next step, in milliseconds. */
const TRY_AGAIN_AFTER = 1000;
const LEAVE_AFTER = 1500;

type Picture = NonNullable<ChoosePictureData['answer']>[number];

/** Returns one picture that fits and one that doesn't, or an empty list if none fits. */
function pairOf(answers: readonly Picture[] = []) {
  const right = answers.find((answer) => answer.is_checked);
  const other = answers.find((answer) => answer !== right);
  return right ? [right, ...(other ? [other] : [])] : [];
}

type Props = Pick<StudyStepProps<ChoosePictureData>, 'data' | 'onNext'>;

/**
 * Asks which of two pictures fits a sentence. If the learner picks the wrong one, they may try once more.
 */
export function ChoosePicture({ data: { data }, onNext }: Props) {
  const track = useTrackedStep('suitable_image', 'choose_picture');

  const pictures = useShuffled(pairOf(data.answer));
  const [picked, setPicked] = useState<Picture>();
  const [misses, setMisses] = useState(0);
  const isClosed = useRef(false);
  const after = useTimers();
  const { leave } = useStepExit(onNext);

  function pick(picture: Picture) {
    if (isClosed.current) return;
    isClosed.current = true;
    track('picture');
    setPicked(picture);
    playAudio(picture.is_checked ? Sounds.correct_answer : Sounds.xylophone_fail);

    if (!picture.is_checked) setMisses(misses + 1);
    if (picture.is_checked || misses > 0) {
      leave({ wait: LEAVE_AFTER, fade: 0 });
      return;
    }
    after(TRY_AGAIN_AFTER, () => {
      isClosed.current = false;
      setPicked(undefined);
    });
  }

  if (!pictures.length) return <NextQuestion onNext={onNext} />;

  const isGivenUp = misses > 1;
  const missed = isGivenUp ? TYPE.HOC_LAI_SAU : TYPE.THU_LAI_NHE2;
  return (
    <StepFrame>
      <View style={styles.page}>
        <Text size={12} weight="semibold" style={styles.aside}>
          {data.title?.toUpperCase()}
        </Text>
        <Text size={24} weight="semibold" style={styles.sentence}>
          {data.sentence_en}
        </Text>
        <Text size={16} style={styles.aside}>
          {data.sentence_vi}
        </Text>
        <View style={styles.toast}>
          {picked && <ToastChunking type={picked.is_checked ? TYPE.CHINH_XAC : missed} />}
        </View>
        <View style={styles.pictures}>
          {pictures.map((picture, place) => {
            const isJudged = picture === picked || isGivenUp;
            const verdict = picture.is_checked ? 'right' : 'wrong';
            return (
              <PictureTile
                key={place}
                image={picture.answer_image}
                label={`Tranh ${place + 1}`}
                verdict={isJudged ? verdict : undefined}
                isDisabled={!!picked}
                onPress={() => pick(picture)}
              />
            );
          })}
        </View>
      </View>
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingTop: ratioW(24), paddingBottom: STEP_FOOT },
  aside: { maxWidth: '90%', color: '#808080', textAlign: 'center' },
  sentence: {
    maxWidth: '90%',
    marginVertical: ratioW(12),
    color: CommonColors.gray1,
    textAlign: 'center',
  },
  toast: { height: ratioH(85), justifyContent: 'center' },
  pictures: { flexDirection: 'row', gap: ratioW(8) },
});
