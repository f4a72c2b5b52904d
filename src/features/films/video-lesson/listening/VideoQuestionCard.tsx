/*
 * Asks one question with two answers and reports the learner's choice to the parent. Until
 * `isShowAnswer` is true, a hint and an animation stand in place of the answers. The first press
 * is final: it is recorded in a ref and in state, then passed to `onAnswer`. The state then
 * disables both answers and colours the chosen one.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AnimationRegistry } from '#/assets/animations';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import type { VideoQuestion } from '#/features/films/videos/records';
import { useShuffled } from '#/hooks/shuffled';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  /**
   * If it is absent, the card is still drawn, with an empty question and empty answers.
   */
  qa?: VideoQuestion;
  /** Whether the answers are shown. Before that, a hint asks the learner to watch the film. */
  isShowAnswer: boolean;
  /** Called only once, with whether the learner's answer was right. */
  onAnswer: (isRight: boolean) => void;
}

/** The question that the learner answers after watching the film. */
export function VideoQuestionCard({ qa = {}, isShowAnswer, onAnswer }: Props) {
  // A ref changes at once, while state changes only with the next render. Nothing resets it, so
  // the question can be answered once for as long as the card is mounted.
  const hasAnswered = useRef(false);
  // Holds whether the chosen answer is right, and undefined until there is one. False therefore
  // means a wrong answer, not a missing one.
  const [chosen, setChosen] = useState<boolean>();
  // `answer_1` is the right answer in the data. `isRight` travels with its text, so the answers
  // can be shown in another order without losing track of it.
  const answers = useShuffled([
    { answer: qa.answer_1, isRight: true },
    { answer: qa.answer_2, isRight: false },
  ]);

  // Counts only the first press, because two fingers can press both answers before the next render.
  function choose(isRight: boolean) {
    if (hasAnswered.current) return;
    // Must be set before `onAnswer` is called, so that any further press already finds it.
    hasAnswered.current = true;
    setChosen(isRight);
    onAnswer(isRight);
  }

  // `isRight` differs between the two answers, so it serves as the key and also identifies the
  // chosen one. If the learner picks the wrong answer, `chosen` is false and only the answer with
  // `isRight` false is marked. The right one is disabled, but not revealed.
  return (
    <>
      <View style={styles.icon}>
        <Icon name="idea" size={ratioW(28)} color={CommonColors.orange11} />
      </View>
      <Text size={16}>Thử thách cho bạn</Text>
      <Text size={18} weight="bold" style={styles.text}>
        {qa.question}
      </Text>
      {isShowAnswer ? (
        answers.map(({ answer = '', isRight }) => (
          <AnswerItem
            key={String(isRight)}
            answer={answer}
            isRight={isRight}
            isChosen={isRight === chosen}
            disabled={chosen !== undefined}
            onPress={() => choose(isRight)}
          />
        ))
      ) : (
        <>
          <Text size={14} style={styles.text}>
            Xem hết video để trả lời câu hỏi nhé!
          </Text>
          <AnimatedRoundedSquare />
        </>
      )}
    </>
  );
}

interface AnswerProps {
  answer: string;
  isRight: boolean;
  isChosen: boolean;
  disabled: boolean;
  onPress: () => void;
}

/** One of the two answers. Once it is chosen, its colour shows whether it is right. */
function AnswerItem({ answer, isRight, isChosen, disabled, onPress }: AnswerProps) {
  // False while the answer isn't chosen, which React Native ignores in a list of styles.
  const colors = isChosen && {
    backgroundColor: isRight ? CommonColors.green4 : CommonColors.orange,
  };
  // The label of a chosen answer also says whether it is right, because a screen reader can't
  // convey the colour.
  return (
    <Pressable
      label={isChosen ? `${answer}: ${isRight ? 'đúng' : 'sai'}` : answer}
      disabled={disabled}
      style={[styles.answer, colors]}
      onPress={onPress}
    >
      <Text size={16} weight="semibold" style={[styles.text, isChosen && styles.chosenText]}>
        {answer}
      </Text>
    </Pressable>
  );
}

/**
 * Shown only while the answers are hidden. The animation plays once and doesn't loop.
 */
const AnimatedRoundedSquare = () => (
  <View style={styles.bar}>
    <AnimationPlayer
      source={AnimationRegistry.gift1_noel}
      loop={false}
      duration={1000}
      style={styles.gift}
    />
  </View>
);

const styles = StyleSheet.create({
  icon: {
    padding: ratioW(12),
    borderRadius: ratioW(26),
    backgroundColor: CommonColors.yellow6,
  },
  text: { textAlign: 'center' },
  answer: {
    width: '100%',
    minHeight: ratioW(52),
    justifyContent: 'center',
    padding: ratioW(12),
    borderWidth: 2,
    borderColor: CommonColors.border,
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
  },
  chosenText: { color: CommonColors.white },
  bar: {
    width: ratioW(251),
    height: ratioW(8),
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: ratioW(46),
    borderRadius: ratioW(4),
    backgroundColor: CommonColors.white1,
  },
  gift: { width: ratioW(100), height: ratioW(100) },
});
