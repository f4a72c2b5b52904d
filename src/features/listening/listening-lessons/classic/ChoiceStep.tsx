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

import { FloatingToast, useToast } from '../parts/FloatingToast';
import { Question } from '../parts/Question';
import { learnLater, listenFirst } from '../parts/reactions';
import { scoreAfter, THREE_TRIES } from '../parts/scores';
import { StepButton } from '../parts/StepButton';
import { useStepResult, type ListenStepProps } from '../step';
import { RisingPanel } from './RisingPanel';

type Slot = 1 | 2 | 3 | 4;

/** The first text is right. A picture belongs to the text of its number. */
export type ChoiceData = {
  title?: string;
  question?: string;
  audio?: string;
  subtitles?: SubtitleLine[];
} & Partial<Record<`answer_text_${Slot}` | `answer_image_${Slot}`, string>>;

interface Settings {
  hasPictures?: boolean;
  /** A right answer gets a word, and not only its look and sound. */
  isPraised?: boolean;
  toWrong: string;
  /** Where the toast's face is: under the text, or beside it. */
  typeToast: 2 | 3;
  /** The answers open so many milliseconds after the end of the audio. */
  opensAfter?: number;
  /**
   * The audio is help for those who were wrong, and the answers are open from the start. Who has used
   * up all tries leaves by a button.
   */
  isAudioHelp?: boolean;
}

const SLOTS: readonly Slot[] = [1, 2, 3, 4];
/** The result stays in sight for so many milliseconds. */
const PAUSE = 1300;

/** A question on what is heard, with four answers. The learner chooses until it is right. */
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
    // The lesson's result comes over the last step as it stands.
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
            isCorrect: text === data.answer_text_1,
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
    // Two to a row, also where a scrollbar narrows the page.
    width: ratioW(327),
    alignSelf: 'center',
  },
  card: { flexGrow: 1 },
  // Kept free for the toast, whose place the button takes.
  foot: { minHeight: ratioW(108), alignItems: 'center', justifyContent: 'center' },
  button: { width: ratioW(220) },
});
