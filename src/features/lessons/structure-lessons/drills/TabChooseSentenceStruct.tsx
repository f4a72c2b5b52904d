import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalImage } from '#/components/loaders/GlobalImage';
import { countUp, resetCount } from '#/components/steps/counters';
import { praise, reaction, tryAgain } from '#/components/steps/reactions';
import { useStepExit } from '#/components/steps/step-exit';
import { STEP_FOOT, StepFrame } from '#/components/steps/StepFrame';
import { useShuffled } from '#/hooks/shuffled';
import { ratioH, ratioW } from '#/theme/scale';

import type { StructStepProps, WordChoiceData } from '../step';
import { Type } from '../toast/notice';
import { WordButtonStruct } from './buttons/WordButtonStruct';
import { choicesOf, isRight } from './choices';
import { DrillToast, NO_STRUCTURE, useDrillToast, type StructureParts } from './DrillToast';
import { Question } from './Question';
import { useTally } from './tally';

export type TabChooseSentenceStructProps = StructStepProps<WordChoiceData>;

/** After this many wrong answers, the right choice is revealed. */
const MAX_WRONG = 2;

/**
 * These durations are in milliseconds. The longer pause gives the learner time to see the revealed choice.
 */
const FADE_IN = 1000;
const PAUSE = 1000;
const PAUSE_FOR_REVEAL = 2000;
const FADE_OUT = 1500;
/**
 * How long each phase of the toast lasts, in milliseconds. It is longer than in other drills, because this
 * toast contains a structure to read.
 */
const TOAST_PHASE = 700;

function structureOf(word?: string): StructureParts {
  if (!word) return NO_STRUCTURE;
  const [first = '', second = ''] = word.split('+');
  return [first, '+', second];
}

/** A picture and a question, with a column of texts. One of them is the answer. */
export function TabChooseSentenceStruct({
  data,
  onNext,
  totalCorrect,
}: TabChooseSentenceStructProps) {
  const choices = useShuffled(choicesOf(data?.answers));
  const { tally, isDecided, pick } = useTally({
    isDecided: ({ right, wrong }) => right.length > 0 || wrong.length >= choices.length - 1,
  });
  const [toast, say] = useDrillToast();
  const { leave, fading } = useStepExit(onNext, { fadeIn: FADE_IN });

  // The step ends through this effect, not in the press handler, because a question with only one choice is
  // decided without a press.
  const finish = useEffectEvent(() =>
    leave({ wait: tally.wrong.length === MAX_WRONG ? PAUSE_FOR_REVEAL : PAUSE, fade: FADE_OUT }),
  );
  useEffect(() => {
    if (isDecided) finish();
  }, [isDecided]);

  function onPressButton(place: number, isCorrect: boolean) {
    const now = pick(place, isCorrect);
    if (!now) return;
    const structure = structureOf(data?.word);
    if (isCorrect) {
      if (now.wrong.length === 0) countUp(totalCorrect);
      say(praise(), structure);
      return;
    }
    resetCount(totalCorrect);
    if (now.wrong.length < MAX_WRONG) say(tryAgain());
    else say(reaction('Sai quá rồi bạn ơi', 'failure'), structure, Type.INCORRECT);
  }

  return (
    <StepFrame fading={fading}>
      <View style={styles.question}>
        {!!data?.thumbnail && (
          <GlobalImage source={{ uri: data.thumbnail }} aria-hidden style={styles.picture} />
        )}
        <View style={styles.texts}>
          <Question
            description={data?.description}
            question={data?.question}
            questionStyle={styles.sentence}
          />
        </View>
      </View>
      <DrillToast ref={toast} messageToast2="Học lại sau nhé" duration={TOAST_PHASE} />
      <View style={styles.choices}>
        {choices.map((choice, place) => (
          <WordButtonStruct
            key={choice}
            title={choice}
            isCorrect={isRight(choice, data)}
            isDisable={isDecided}
            isAnimateCorrect={false}
            countWrongAnswer={tally.wrong.length}
            maxWrongAnswer={MAX_WRONG}
            styleBody={styles.choiceBody}
            containerStyle={styles.choice}
            onPress={(isCorrect) => onPressButton(place, isCorrect)}
          />
        ))}
      </View>
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  question: { flexGrow: 1 },
  // On a short screen, the picture shrinks, so that every choice is visible.
  picture: { flexGrow: 1, minHeight: 96, maxHeight: 210 },
  texts: { paddingTop: ratioH(16) },
  sentence: { marginTop: 0 },
  choices: { gap: ratioW(12), paddingBottom: STEP_FOOT },
  choice: { width: ratioW(339) },
  choiceBody: { minHeight: ratioW(48) },
});
