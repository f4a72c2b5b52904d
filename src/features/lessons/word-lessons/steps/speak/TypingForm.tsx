import { useRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ratioH, ratioW } from '#/theme/scale';

import { HighLightTextInput } from '../letters/HighLightTextInput';
import { LetterKeyboard } from '../letters/LetterKeyboard';
import { TRIES } from '../letters/use-judging';
import { useLetterInput } from '../letters/use-letter-input';
import { Notice, type NoticeHandle } from './Notice';
import type { SpeakStep } from './use-speak-step';

interface Props {
  word?: string;
  step: SpeakStep;
  question: ReactNode;
  isShown: boolean;
}

/** The speak step with the keyboard. */
export function TypingForm({ word, step, question, isShown }: Props) {
  const notice = useRef<NoticeHandle>(null);
  const letters = useLetterInput({
    word,
    isTyping: isShown,
    onSubmit(isRight, wrongCount = 0) {
      const typed = !isRight ? 'wrong' : wrongCount < TRIES ? 'right' : 'revealed';
      const reaction = step.takeTyped(typed);
      notice.current?.say(reaction);
    },
  });

  return (
    <View style={[styles.form, !isShown && styles.hidden]}>
      <View style={styles.middle}>
        {isShown && question}
        <HighLightTextInput
          {...letters.view}
          data={{ word: letters.word }}
          isGuideFull
          styleContainer={styles.letters}
        />
      </View>
      <Notice ref={notice} />
      {isShown && <LetterKeyboard {...letters.keyboard} />}
    </View>
  );
}

const styles = StyleSheet.create({
  form: { flex: 1 },
  hidden: { display: 'none' },
  middle: { flex: 1, justifyContent: 'center', paddingTop: ratioH(12) },
  letters: { marginTop: ratioH(24), paddingHorizontal: ratioW(16) },
});
