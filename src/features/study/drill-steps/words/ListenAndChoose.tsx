import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import type { Counter } from '#/components/steps/counters';
import { GlobalVolume } from '#/components/steps/GlobalVolume';
import { Instruction } from '#/components/steps/Instruction';
import { praise, tryAgain } from '#/components/steps/reactions';
import { useStepExit } from '#/components/steps/step-exit';
import { STEP_FOOT, StepFrame } from '#/components/steps/StepFrame';
import { Text } from '#/components/Text';
import {
  GlobalSmallToast,
  type GlobalSmallToastHandle,
} from '#/components/toasts/GlobalSmallToast';
import {
  AnswerCards,
  type CardLayout,
} from '#/features/lessons/word-lessons/steps/choices/AnswerCards';
import type { Card } from '#/features/lessons/word-lessons/steps/choices/cards';
import { useTries } from '#/features/lessons/word-lessons/steps/choices/tries';
import { useTimers } from '#/hooks/timers';
import { useClip } from '#/media/use-clip';
import { CommonColors } from '#/theme/colors';
import { ratioBelow189, ratioH, ratioW } from '#/theme/scale';

interface Props {
  description?: string;
  audio?: string;
  question?: string;
  /** Whether the question is a single word, which is then the largest text on the page. */
  isWord?: boolean;
  /** The question in Vietnamese. */
  meaning?: string;
  cards: readonly Card[];
  /** The number of wrong answers after which the right one is revealed and the step ends. */
  limit: number;
  /** Plays the recording as soon as the step opens, and skips the fade at the end. */
  isBrisk?: boolean;
  totalCorrect?: Counter;
  /** Called when the step begins to leave, two seconds after the right answer or the last try. */
  onLeave?: (isRight: boolean) => void;
  onNext?: () => void;
}

/** Milliseconds until the recording starts, so that the learner sees the page first. */
const AUDIO_AFTER = 1000;
const EXIT = { wait: 2000, fade: 400, handOverAfter: 600 };
const BRISK_EXIT = { wait: EXIT.wait, fade: 0 };

/** On a short screen the cards and the toast are flatter, so that neither covers the question. */
const FORM = ratioBelow189
  ? ({ cardHeight: 60, toast: 3 } as const)
  : ({ cardHeight: 78, toast: 2 } as const);

// A wrong card swings by only three degrees. Cards as wide as these would otherwise hit their neighbours.
const COLUMN: CardLayout = { width: 343, height: FORM.cardHeight, gap: 12, radius: 12, rotate: 3 };

/** The learner hears a recording, and chooses the answer to a question about it. */
export function ListenAndChoose({
  description,
  audio,
  question,
  isWord = false,
  meaning,
  cards,
  limit,
  isBrisk = false,
  totalCorrect,
  onLeave,
  onNext,
}: Props) {
  const toast = useRef<GlobalSmallToastHandle>(null);
  const tries = useTries({ limit, totalCorrect });
  const { leave, fading } = useStepExit(onNext);
  const after = useTimers();
  const clip = useClip(audio);

  const firstPlay = useRef<ReturnType<typeof setTimeout>>(undefined);
  const playFirst = useEffectEvent(clip.playByItself);
  useEffect(() => {
    firstPlay.current = setTimeout(() => playFirst(), isBrisk ? 0 : AUDIO_AFTER);
    return () => clearTimeout(firstPlay.current);
  }, [audio, isBrisk]);

  function play() {
    // If the learner presses play before the recording has started by itself, it must not start again a
    // moment later.
    clearTimeout(firstPlay.current);
    clip.play();
  }

  function handlePressAnswer({ isCorrect }: Card) {
    const standing = tries.count(isCorrect);
    if (!standing) return;
    clearTimeout(firstPlay.current);
    if (standing.isDecided && leave(isBrisk ? BRISK_EXIT : EXIT)) {
      after(EXIT.wait, () => onLeave?.(isCorrect));
    }
    if (!isCorrect && standing.wrongCount > 1) return toast.current?.handleHide();
    const { text, icon } = isCorrect ? praise() : tryAgain('Chưa đúng rồi');
    toast.current?.handleShow(text, icon);
  }

  return (
    <StepFrame fading={fading}>
      <View style={styles.question}>
        <Instruction text={description} />
        <GlobalVolume
          label="Nghe lại"
          isDisabled={!audio}
          icon={<Icon name="volume" size={ratioW(40)} color={CommonColors.blue1} />}
          containerStyle={styles.play}
          onPress={play}
        />
        <Text
          size={isWord ? 36 : 20}
          weight="semibold"
          style={[styles.text, isWord && styles.word]}
        >
          {question}
        </Text>
        {!!meaning && (
          <Text size={16} style={[styles.text, styles.meaning]}>
            {meaning}
          </Text>
        )}
      </View>
      <View style={styles.answers}>
        <GlobalSmallToast ref={toast} typeToast={FORM.toast} wrapStyle={styles.toast} />
        <AnswerCards
          cards={cards}
          layout={COLUMN}
          tries={tries}
          isDisabled={tries.isDecided}
          onChoose={handlePressAnswer}
        />
      </View>
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  question: { flexGrow: 1, alignItems: 'center', gap: ratioH(16), paddingVertical: ratioH(24) },
  play: { width: ratioW(80), height: ratioW(80), borderRadius: ratioW(40) },
  text: { paddingHorizontal: ratioW(24), lineHeight: ratioW(28), textAlign: 'center' },
  word: { lineHeight: ratioW(48) },
  meaning: { marginTop: ratioH(-8), color: CommonColors.gray4 },
  // This must be a margin, not a padding. Phones don't count the padding in the height that the toast's
  // `bottom: '100%'` refers to, so the toast would overlap the cards.
  answers: { marginBottom: STEP_FOOT },
  toast: { position: 'absolute', left: 0, right: 0, bottom: '100%', paddingBottom: ratioW(8) },
});
