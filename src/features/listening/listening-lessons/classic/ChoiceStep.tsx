import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { GlobalAnswer } from '#/components/answers/GlobalAnswer';
import { GlobalAnswerPicture } from '#/components/answers/GlobalAnswerPicture';
import { TapSurface } from '#/components/Pressable';
import { Instruction } from '#/components/steps/Instruction';
import { praise, tryAgain } from '#/components/steps/reactions';
import { SPRING_REST, useSpringEntrance } from '#/components/steps/spring-entrance';
import { useStepExit } from '#/components/steps/step-exit';
import { StepFrame } from '#/components/steps/StepFrame';
import { useTally } from '#/features/lessons/structure-lessons/drills/tally';
import { useShuffled } from '#/hooks/shuffled';
import { useTimers } from '#/hooks/timers';
import { GlobalAudioPlayer } from '#/media/players/GlobalAudioPlayer/GlobalAudioPlayer';
import type { SubtitleLine } from '#/media/players/GlobalAudioPlayer/subtitles';
import { ratioH, ratioW } from '#/theme/scale';
import { isSameAnswer } from '#/utils/answers';

import { FloatingToast, useToast } from '../parts/FloatingToast';
import { Question } from '../parts/Question';
import { learnLater, listenFirst } from '../parts/reactions';
import { scoreAfter, THREE_TRIES } from '../parts/scores';
import { StepButton } from '../parts/StepButton';
import { useStepResult, type ListenStepProps } from '../step';
import { RisingPanel } from './RisingPanel';

type Slot = 1 | 2 | 3 | 4;

/** The first text is the right answer. Each picture belongs to the text with the same number. */
export type ChoiceData = {
  title?: string;
  question?: string;
  audio?: string;
  subtitles?: SubtitleLine[];
} & Partial<Record<`answer_text_${Slot}` | `answer_image_${Slot}`, string>>;

interface Settings {
  hasPictures?: boolean;
  /**
   * Whether a toast praises the learner for a right answer. The answer's card changes its look and plays a
   * sound in any case.
   */
  isPraised?: boolean;
  toWrong: string;
  /** Where the toast shows its icon: below the speech bubble (2) or to its left (3). */
  typeToast: 2 | 3;
  /** Milliseconds between the end of the audio and the moment when the answers can be chosen. */
  opensAfter?: number;
  /**
   * If true, the answers can be chosen from the start, and the audio only appears as help after a wrong
   * answer. A learner who has used up all tries continues with a button.
   */
  isAudioHelp?: boolean;
}

const SLOTS: readonly Slot[] = [1, 2, 3, 4];
/** How long the result stays on screen, in milliseconds. */
const PAUSE = 1300;

/**
 * A question about the audio, with four answers. The learner chooses until the answer is right, or until all
 * tries are used up.
 */
export function ChoiceStep({
  hasPictures = false,
  isPraised = true,
  toWrong,
  typeToast,
  opensAfter = 0,
  isAudioHelp = false,
  ...step
}: ListenStepProps<ChoiceData> & Settings) {
  const { data, onNext, isLast } = step;
  const cards = useShuffled(
    SLOTS.map((slot) => ({
      text: data[`answer_text_${slot}`],
      image: data[`answer_image_${slot}`],
    })).filter(({ text, image }) => (hasPictures ? image : text)),
  );
  const { tally, isDecided, pick } = useTally({
    isDecided: ({ right, wrong }) => right.length > 0 || wrong.length >= THREE_TRIES.length,
  });
  const wrongCount = tally.wrong.length;
  const leavesByButton = isAudioHelp && wrongCount >= THREE_TRIES.length;

  const [isOpen, setOpen] = useState(isAudioHelp);
  const [toast, say] = useToast();
  const after = useTimers();
  const springs = useSpringEntrance();
  const result = useStepResult(step);
  const { leave, isLeaving } = useStepExit(onNext);

  function finish(wrong: number) {
    const wait = isAudioHelp ? 0 : PAUSE;
    // The last step leaves at once and without an animation, because the lesson's result opens over it.
    if (!leave({ wait: isLast ? 0 : wait + SPRING_REST, fade: 0 })) return;
    result.count(wrong === 0);
    result.save(scoreAfter(wrong));
    if (!isLast) after(wait, springs.leave);
  }

  function handlePressAnswer(place: number, isCorrect: boolean) {
    const now = pick(place, isCorrect);
    if (!now) return;
    if (!isCorrect) say(now.isDecided ? learnLater('Học lại sau nhé!') : tryAgain(toWrong));
    else if (isPraised) say(praise());
    if (now.isDecided && (isCorrect || !isAudioHelp)) finish(now.wrong.length);
  }

  const remind = () => say(listenFirst());
  const open = () => after(opensAfter, () => setOpen(true));

  return (
    <StepFrame
      footer={
        <View>
          {!leavesByButton && <FloatingToast ref={toast} typeToast={typeToast} />}
          {(!isAudioHelp || wrongCount > 0) && (
            <RisingPanel style={springs.fromBelow} makesRoom={isAudioHelp}>
              <GlobalAudioPlayer
                uri={data.audio}
                subs={data.subtitles}
                active={isAudioHelp}
                isHeld={isLeaving}
                onPressWhenNotActive={remind}
                onEnd={open}
                onError={open}
              />
            </RisingPanel>
          )}
        </View>
      }
    >
      <Animated.View style={[styles.question, springs.fromAbove]}>
        <Instruction text={data.title} />
        <Question text={data.question} />
      </Animated.View>
      <View style={styles.cards}>
        {cards.map(({ text, image }, place) => {
          const card = {
            isCorrect: isSameAnswer(text, data.answer_text_1),
            countWrongAnswer: wrongCount,
            isDisable: isDecided,
            customDisable: !isOpen,
            onPress: (isCorrect: boolean) => handlePressAnswer(place, isCorrect),
          };
          return (
            <Animated.View key={place} style={place % 2 ? springs.fromRight : springs.fromLeft}>
              {hasPictures ? (
                <GlobalAnswerPicture
                  uri={image}
                  label={`Hình ${place + 1}`}
                  words={text}
                  {...card}
                />
              ) : (
                <GlobalAnswer
                  title={text}
                  rotate={4}
                  width={ratioW(158.5)}
                  containerStyle={styles.card}
                  {...card}
                />
              )}
            </Animated.View>
          );
        })}
        {!isOpen && <TapSurface style={StyleSheet.absoluteFill} onPress={remind} />}
      </View>
      <Animated.View style={[styles.foot, springs.fromBelow]}>
        {leavesByButton && (
          <StepButton
            text="Hoàn thành"
            containerStyle={styles.button}
            onPress={() => finish(wrongCount)}
          />
        )}
      </Animated.View>
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  question: { paddingTop: ratioH(20), paddingBottom: ratioH(20) },
  cards: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: ratioW(10),
    marginTop: 'auto',
    // A fixed width, so that two cards fit in a row even if a scrollbar narrows the page.
    width: ratioW(327),
    alignSelf: 'center',
  },
  card: { flexGrow: 1 },
  // Space for the toast, or for the button that replaces it.
  foot: { minHeight: ratioW(108), alignItems: 'center', justifyContent: 'center' },
  button: { width: ratioW(220) },
});
