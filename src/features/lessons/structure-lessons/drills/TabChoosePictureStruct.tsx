import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { GlobalAnswerPicture } from '#/components/answers/GlobalAnswerPicture';
import { countUp, resetCount } from '#/components/steps/counters';
import { giveUp, praise, tryAgain } from '#/components/steps/reactions';
import { SPRING_REST, useSpringEntrance } from '#/components/steps/spring-entrance';
import { useStepExit } from '#/components/steps/step-exit';
import { STEP_FOOT, StepFrame } from '#/components/steps/StepFrame';
import { useShuffled } from '#/hooks/shuffled';
import { useTimers } from '#/hooks/timers';
import { useClip } from '#/media/use-clip';
import { ratioW } from '#/theme/scale';

import type { PictureChoiceData, StructStepProps } from '../step';
import { isRight } from './choices';
import { DrillToast, useDrillToast } from './DrillToast';
import { HEAD_ROOM, Question } from './Question';
import { useTally } from './tally';

export type TabChoosePictureStructProps = StructStepProps<PictureChoiceData>;

const PICTURES = 4;
const MAX_WRONG = 3;
/** How long the result stays on screen, in milliseconds. */
const PAUSE = 1300;

/** A question, shown and spoken, with four pictures. One of them is the answer. */
export function TabChoosePictureStruct({
  data,
  onNext,
  totalCorrect,
}: TabChoosePictureStructProps) {
  const pictures = useShuffled(data?.answers?.slice(0, PICTURES));
  const { tally, isDecided, pick } = useTally({
    isDecided: ({ right, wrong }) =>
      right.length > 0 || wrong.length >= Math.min(MAX_WRONG, pictures.length),
  });
  const [toast, say] = useDrillToast();
  const { leave } = useStepExit(onNext);
  const after = useTimers();

  const question = useClip(data?.question_audio);
  const ask = useEffectEvent(question.playByItself);
  useEffect(() => ask(), []);

  const { fromAbove, fromLeft, fromRight, ...springs } = useSpringEntrance();

  function handlePressAnswer(place: number, isCorrect: boolean) {
    const now = pick(place, isCorrect);
    if (!now) return;
    if (isCorrect) {
      if (now.wrong.length === 0) countUp(totalCorrect);
      say(praise());
    } else {
      resetCount(totalCorrect);
      say(now.isDecided ? giveUp() : tryAgain());
    }
    if (!now.isDecided) return;
    after(PAUSE, springs.leave);
    leave({ wait: PAUSE + SPRING_REST, fade: 0 });
  }

  return (
    <StepFrame>
      <Animated.View style={[styles.question, fromAbove]}>
        <Question description={data?.description} question={data?.question} />
      </Animated.View>
      <DrillToast ref={toast} />
      <View style={styles.grid}>
        {pictures.map((uri, place) => (
          <Animated.View key={place} style={place % 2 === 0 ? fromLeft : fromRight}>
            <GlobalAnswerPicture
              uri={uri}
              label={`Hình ${place + 1}`}
              isCorrect={isRight(uri, data)}
              countWrongAnswer={tally.wrong.length}
              isDisable={isDecided}
              onPress={(isCorrect) => handlePressAnswer(place, isCorrect)}
            />
          </Animated.View>
        ))}
      </View>
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  question: { flexGrow: 1, paddingTop: HEAD_ROOM },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: ratioW(10),
    width: ratioW(327),
    alignSelf: 'center',
    paddingBottom: STEP_FOOT,
  },
});
