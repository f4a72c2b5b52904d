import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';

import type { LearnStepProps } from '../../exercise';
import { Question } from './Question';
import { SpeakingForm } from './SpeakingForm';
import { TypingForm } from './TypingForm';
import { useSpeakStep, type SpeakStepProps } from './use-speak-step';

/** If `isTyping` changes while the step is shown, the learner's tries are kept. */
export type TabSpeakProps = SpeakStepProps & Pick<LearnStepProps, 'isTyping' | 'finishTurn'>;

/** The learner reads what a word means, and says or types the word. */
export function TabSpeak({ isTyping = false, finishTurn, ...props }: TabSpeakProps) {
  const { data, isPractice } = props;
  const step = useSpeakStep(props);

  // The typing form keeps the hints that were given, so it stays mounted once it has been opened.
  const [hasTypingForm, setHasTypingForm] = useState(isTyping);
  if (isTyping && !hasTypingForm) setHasTypingForm(true);

  const question = (
    <Question data={data} isPractice={isPractice} isShowIpa={step.tries.score !== undefined} />
  );

  return (
    <Animated.View
      pointerEvents={step.isLeaving ? 'none' : 'auto'}
      style={[styles.step, step.fading]}
    >
      {!isTyping && (
        <SpeakingForm data={data} step={step} question={question} finishTurn={finishTurn} />
      )}
      {hasTypingForm && (
        <TypingForm word={data?.word} step={step} question={question} isShown={isTyping} />
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ step: { flex: 1, alignSelf: 'stretch' } });
