import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { TapSurface } from '#/components/Pressable';
import { countUp, resetCount } from '#/components/steps/counters';
import { praise, reaction, tryAgain } from '#/components/steps/reactions';
import { useStepExit } from '#/components/steps/step-exit';
import { STEP_FOOT, StepFrame } from '#/components/steps/StepFrame';
import { submitSpeakNewWord } from '#/features/lessons/lesson-base/requests';
import { useShuffled } from '#/hooks/shuffled';
import { useTimers } from '#/hooks/timers';
import { GlobalVariable } from '#/services/global-variable';
import { ratioH, ratioW } from '#/theme/scale';
import type { Id } from '#/utils/id';

import type { SentencesChoiceData, StructStepProps } from '../step';
import { WordItemStruct } from './buttons/WordItemStruct';
import { choicesOf, isRight } from './choices';
import { DrillToast, useDrillToast } from './DrillToast';
import { HEAD_ROOM, Question } from './Question';
import { useTally } from './tally';

export type TabChooseAllSentenceStructProps = StructStepProps<SentencesChoiceData> & {
  turnPlay?: number;
  levelMissionUserId?: Id;
};

/** These durations are in milliseconds. */
const FADE_IN = 1000;
/**
 * After this long without a tap, a toast says how many right sentences are left, because the learner may
 * think that there is only one.
 */
const REMIND_AFTER = 5000;
/** How long the last praise stays on screen. */
const PAUSE = 1500;

/**
 * A column of sentences, of which the learner has to find every right one. This is the last drill of a
 * structure, so it also saves the structure as learned.
 */
export function TabChooseAllSentenceStruct({
  data,
  onNext,
  totalCorrect,
  turnPlay,
  levelMissionUserId,
}: TabChooseAllSentenceStructProps) {
  const dispatch = useDispatch();
  const sentences = useShuffled(choicesOf(data?.answers));
  const toFind = sentences.filter((sentence) => isRight(sentence, data)).length;
  const { tally, isDecided, pick } = useTally({
    isDecided: ({ right }) => right.length >= toFind,
    canRetry: true,
  });
  const [toast, say] = useDrillToast();
  const { leave, fading } = useStepExit(onNext, { fadeIn: FADE_IN });
  const [strayTaps, setStrayTaps] = useState(0);
  // The greatest height that the column has had. The column keeps this height when sentences leave, so that
  // its top stays in place.
  const [columnHeight, setColumnHeight] = useState(ratioH(400));

  const remind = useEffectEvent(() =>
    say(reaction(`Còn ${toFind - tally.right.length} đáp án!`, 'reminder')),
  );
  const after = useTimers();
  useEffect(
    () => (isDecided ? undefined : after(REMIND_AFTER, () => remind())),
    [isDecided, tally, strayTaps, after],
  );

  function onPressButton(isCorrect: boolean, place: number) {
    const now = pick(place, isCorrect);
    if (!now) return;
    say(isCorrect ? praise() : tryAgain());
    if (!now.isDecided) return;

    (now.wrong.length > 0 ? resetCount : countUp)(totalCorrect);
    const learned = {
      word_id: data?.word_id,
      level_mission_user_id: levelMissionUserId || 1,
      device_id: GlobalVariable.deviceId,
      turn_play: turnPlay || 1,
      type_learn: 'STRUCTURE',
    } as const;
    dispatch(submitSpeakNewWord({ data: learned }));
    leave({ wait: PAUSE, fade: 0 });
  }

  function onPressOutside() {
    setStrayTaps(strayTaps + 1);
    say(tryAgain('Chọn tất cả đáp án đúng nhé'));
  }

  const found = sentences.map((_, place) => tally.right.includes(place));
  return (
    <StepFrame fading={fading}>
      {/* This surface is behind the sentences, not around them. Otherwise a second tap on a found
          sentence would count as a tap beside the sentences. */}
      <TapSurface
        testID="outside-sentences"
        disabled={isDecided}
        onPress={onPressOutside}
        style={styles.outside}
      />
      <View style={styles.question}>
        <Question description={data?.description} question={data?.question} />
      </View>
      <DrillToast ref={toast} />
      <View
        onLayout={({ nativeEvent }) =>
          setColumnHeight(Math.max(columnHeight, nativeEvent.layout.height))
        }
        style={[styles.column, { minHeight: columnHeight }]}
      >
        {sentences.map((sentence, place) => (
          <WordItemStruct
            key={sentence}
            title={sentence}
            index={place}
            isCorrect={isRight(sentence, data)}
            isDisable={isDecided}
            selectedIndex={tally.right.at(-1)}
            notSelectedArray={found}
            onPress={onPressButton}
          />
        ))}
      </View>
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  outside: { ...StyleSheet.absoluteFill, cursor: 'auto' },
  question: { flexGrow: 1, paddingTop: HEAD_ROOM, pointerEvents: 'none' },
  column: { paddingHorizontal: ratioW(24), paddingBottom: STEP_FOOT, pointerEvents: 'box-none' },
});
