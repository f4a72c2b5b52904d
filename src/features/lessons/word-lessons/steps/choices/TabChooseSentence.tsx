import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { giveUp, praise, tryAgain } from '#/components/steps/reactions';
import { useStepExit } from '#/components/steps/step-exit';
import { StepFrame } from '#/components/steps/StepFrame';
import {
  GlobalSmallToast,
  type GlobalSmallToastHandle,
} from '#/components/toasts/GlobalSmallToast';
import { useClip } from '#/media/use-clip';
import { ratioH, ratioW } from '#/theme/scale';

import type { StepProps } from '../../exercise';
import { ContinueBar } from '../ContinueBar';
import { AnswerCards, type CardLayout } from './AnswerCards';
import { sentenceCards, type Card } from './cards';
import { useTries } from './tries';
import { WordQuestion } from './WordQuestion';

export type TabChooseSentenceProps = StepProps<'isLoading' | 'totalCorrect' | 'type'>;

const FADE = 1000;
/** How long the right sentence is heard before the step fades out, in milliseconds. */
const AUDIO_LEAD = 1000;

/**
 * The height that all cards may take up together, in the units of `CardLayout`. If they need more, each card
 * shrinks.
 */
const CARDS_ROOM = ratioH(411) / ratioW(1);

function columnOf(cards: readonly Card[]): CardLayout {
  const gap = 12;
  const share = (CARDS_ROOM + gap) / cards.length - gap;
  const height = Math.min(cards.some(({ content }) => content) ? 129 : 65, share);
  // The angle is small, because the ends of a wide card swing far and would hit the next card.
  return { width: 375 * 0.9, height, gap, rotate: 3 };
}

function wrongNotice(wrongCount: number, isPair: boolean) {
  if (wrongCount === 1) return isPair ? tryAgain('Sai rồi, thử lại nào') : tryAgain();
  return wrongCount === 2 && !isPair ? giveUp() : undefined;
}

/**
 * The learner chooses the sentence that fits a phrase. Then they can read all sentences for as long as they
 * like.
 */
export function TabChooseSentence({ data, onNext, totalCorrect }: TabChooseSentenceProps) {
  const cards = sentenceCards(data);
  const sentence = useClip(data?.audio);
  const isPair = cards.length <= 2;
  const toast = useRef<GlobalSmallToastHandle>(null);
  const tries = useTries({ limit: cards.length - 1, staysOpen: true, totalCorrect });
  const { leave, isLeaving, fading } = useStepExit(onNext, { fadeIn: FADE });

  function handlePressAnswer({ isCorrect }: Card) {
    const { wrongCount = 0 } = tries.count(isCorrect) ?? {};
    const notice = isCorrect ? praise() : wrongNotice(wrongCount, isPair);
    if (notice) toast.current?.handleShow(notice.text, notice.icon);
  }

  function handleContinue() {
    if (leave({ wait: AUDIO_LEAD, fade: FADE })) sentence.playByItself();
  }

  return (
    <StepFrame
      fading={fading}
      footer={
        <ContinueBar isOffered={tries.isDecided || cards.length < 2} onPress={handleContinue} />
      }
    >
      <WordQuestion data={data} />
      <View style={[styles.toast, isPair && styles.highToast]}>
        <GlobalSmallToast ref={toast} typeToast={isPair ? 2 : 3} />
      </View>
      <AnswerCards
        cards={cards}
        layout={columnOf(cards)}
        tries={tries}
        isDisabled={isLeaving}
        onChoose={handlePressAnswer}
      />
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  toast: { height: ratioW(64), justifyContent: 'center' },
  highToast: { height: ratioW(104) },
});
