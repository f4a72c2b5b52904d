import { useEffect, useEffectEvent, useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { useDueEvent } from '#/hooks/due-event';
import { useOutOfSight } from '#/hooks/out-of-sight';
import { CommonColors } from '#/theme/colors';
import { ratioH } from '#/theme/scale';
import { absoluteStyle } from '#/theme/sizes';
import { plainText } from '#/utils/texts';

import type { RepeatSentenceData } from '../content';
import { newDrill, repeatDrill } from './drill';
import { StepOne } from './StepOne';
import { StepThree } from './StepThree';
import { StepTwo } from './StepTwo';

/**
 * For each stage, the value that `moved` is animated to, and the duration of that animation in milliseconds.
 */
const MOVES = {
  listen: { to: 0, duration: 0 },
  phrases: { to: 1, duration: 700 },
  sentence: { to: 2, duration: 300 },
  over: { to: 2, duration: 0 },
};

/** How far below their place the phrases start. */
const RISE_FROM = ratioH(230);

/** Drops empty phrases. If the sentence is missing, it is made up of the phrases. */
export function sayable({ phrases = [], sentence_en = '', ...data }: RepeatSentenceData) {
  const all = phrases.filter(({ phrase }) => plainText(phrase));
  const sentence = String(sentence_en).trim() || all.map(({ phrase }) => phrase).join(' ');
  return { ...data, phrases: all, sentence_en: sentence };
}

interface Props extends Pick<StudyStepProps, 'lesson_detail_id' | 'turnPlay'> {
  data: ReturnType<typeof sayable>;
  toNextModule: () => void;
}

/** The learner hears a sentence, says it phrase by phrase, and then whole. */
export function RepeatSentences({ data, lesson_detail_id, turnPlay, toNextModule }: Props) {
  useEndStudyView('repeat_sentences');
  const [drill, send] = useReducer(repeatDrill, data.phrases.length, newDrill);
  const { stage, phraseCount } = drill;
  useDueEvent(drill.due, send);

  const finish = useEffectEvent(toNextModule);
  useEffect(() => {
    if (stage === 'over') finish();
  }, [stage]);

  const moved = useSharedValue(0);
  useEffect(() => {
    const { to, duration } = MOVES[stage];
    moved.set(withTiming(to, { duration }));
  }, [stage, moved]);
  const fading = useAnimatedStyle(() => ({
    opacity: interpolate(moved.get(), [0, 0.6], [1, 0], 'clamp'),
  }));
  const rising = useAnimatedStyle(() => ({
    transform: [
      { translateX: `${interpolate(moved.get(), [1, 2], [0, -100], 'clamp')}%` as const },
      { translateY: interpolate(moved.get(), [0, 1], [RISE_FROM, 0], 'clamp') },
    ],
  }));
  // The last stage, with the whole sentence, moves separately. If it were in one wide row with the others,
  // it would be outside its parent, where Android can't scroll it.
  const entering = useAnimatedStyle(() => ({
    transform: [{ translateX: `${interpolate(moved.get(), [1, 2], [100, 0], 'clamp')}%` as const }],
  }));

  const first = useOutOfSight(stage !== 'listen');
  const second = useOutOfSight(stage !== 'phrases');
  const third = useOutOfSight(stage !== 'sentence');
  const speaking = { data, drill, send, lessonDetailId: lesson_detail_id, turnPlay };

  return (
    <View style={styles.step}>
      <Animated.View {...first} style={[styles.pane, fading]}>
        <StepOne
          data={data}
          onFinish={() => send({ type: 'heard', hasTranslation: !!data.sentence_vi })}
        />
      </Animated.View>
      {stage !== 'listen' && phraseCount > 0 && (
        <Animated.View {...second} style={[styles.pane, rising]}>
          <StepTwo {...speaking} />
        </Animated.View>
      )}
      <Animated.View {...third} style={[styles.pane, entering]}>
        <StepThree {...speaking} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1, backgroundColor: CommonColors.white },
  pane: { position: 'absolute', ...absoluteStyle },
});
