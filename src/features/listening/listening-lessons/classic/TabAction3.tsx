/*
 * Lets the learner drag shuffled sentences into the order they hear, check that order, and try
 * once more after a mistake. The order on screen, the check and the number of wrong checks are
 * separate states, and the button's action is derived from them. A second wrong check ends the
 * step's tries and, after a pause, reveals the right order. The result is recorded only when the
 * learner leaves.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { Sounds } from '#/assets/sounds';
import { Staged, useTimeline } from '#/components/graphics/Staged';
import { GlobalAnswerChoose, ROW_HEIGHT } from '#/components/sentences/GlobalAnswerChoose';
import { OrderList } from '#/components/sentences/OrderList';
import { Instruction } from '#/components/steps/Instruction';
import { useSpringEntrance } from '#/components/steps/spring-entrance';
import { useStepExit } from '#/components/steps/step-exit';
import { useShuffled } from '#/hooks/shuffled';
import { useTimers } from '#/hooks/timers';
import { playAudio } from '#/media/global-audio';
import { GlobalAudioPlayer } from '#/media/players/GlobalAudioPlayer/GlobalAudioPlayer';
import { ratioH, ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { scoreAfter, type Scores } from '../parts/scores';
import { StepButton } from '../parts/StepButton';
import { useStepResult, type ListenStepProps } from '../step';
import type { ChoiceData } from './ChoiceStep';
import { FlippedIn } from './FlippedIn';

/**
 * The length is also the number of tries: with two entries, the second wrong check gives the step
 * up.
 */
const SCORES: Scores = [100, 60];
/** How long the learner sees their mistakes before the right order is revealed, in milliseconds. */
const REVEAL_AFTER = 1500;
/** Milliseconds between the entrances of two rows. */
const STAGE = 100;

interface Row {
  text: string;
  /** The row's right place, counted from 0. */
  number: number;
}

/** Four sentences to drag into the order in which they are heard. */
export function TabAction3(step: ListenStepProps<Omit<ChoiceData, 'question'>>) {
  const { data, onNext } = step;
  const texts = [data.answer_text_1, data.answer_text_2, data.answer_text_3, data.answer_text_4];
  // Empty texts are dropped before numbering, so the places have no gaps. If the second of four
  // texts is missing, the others get 0, 1 and 2.
  const inOrder = texts.filter((text) => !!text).map((text, number) => ({ text, number }) as Row);
  const mixed = useShuffled(inOrder);
  const [ordered, setOrdered] = useState<Row[]>();
  const [isChecked, setChecked] = useState(false);
  const [wrongCount, setWrongCount] = useState(0);
  const [isRevealed, setRevealed] = useState(false);
  /** The height that the longest text needs. All rows have the same height. */
  const [rowHeight, setRowHeight] = useState(ROW_HEIGHT);

  const after = useTimers();
  const result = useStepResult(step);
  const { leave, isLeaving } = useStepExit(onNext);
  const { fromAbove, fromBelow } = useSpringEntrance();
  // Row `index` slides in from stage `index + 1` to `index + 4`. With four rows the last one ends
  // at stage 7, which is 4 + 3, so the entrance takes 700 ms.
  const stages = inOrder.length + 3;
  const [time] = useTimeline({ length: stages, duration: stages * STAGE });

  // `ordered` stays undefined until the list reports an order, so the shuffled rows show first.
  // The reveal overrides both. It also changes the list's `key`, which remounts the rows and
  // starts their flip.
  const rows = isRevealed ? inOrder : (ordered ?? mixed);
  const isRight = rows.every(({ number }, index) => number === index);
  const isGivenUp = wrongCount >= SCORES.length;
  // Giving up counts as over at once, so the learner can already leave during the pause before the
  // reveal.
  const isOver = isGivenUp || (isChecked && isRight);

  function check() {
    setChecked(true);
    playAudio(isRight ? Sounds.right : Sounds.wrong);
    if (isRight) return;
    setWrongCount(wrongCount + 1);
    // `wrongCount` still holds the value from this render, hence the `+ 1`. On the second mistake
    // it is 1, and 1 + 1 reaches the limit of 2.
    if (wrongCount + 1 >= SCORES.length) after(REVEAL_AFTER, () => setRevealed(true));
  }

  function finish() {
    // Nothing is counted or saved unless `leave` accepts the exit.
    if (!leave({ fade: 0 })) return;
    result.count(wrongCount === 0);
    result.save(scoreAfter(wrongCount, SCORES));
  }

  // After a first mistake, one press clears the marks and keeps the learner's order, and the next
  // press checks again.
  function press() {
    if (isOver) finish();
    else if (isChecked) setChecked(false);
    else check();
  }

  // Used for both the sliding and the flipping rows. Each row reports its height and the largest
  // is kept, so the shared height only grows.
  const drawRow = (item: Row, index: number, drag: () => void) => (
    <GlobalAnswerChoose
      content={item.text}
      index={index}
      number={item.number}
      isChecked={isChecked || isGivenUp}
      disable={isOver}
      onHeight={(height) => setRowHeight((before) => Math.max(before, height))}
      containerStyle={{ height: rowHeight }}
      drag={() => {
        // The marks belong to the order that was checked, so they go as soon as a row is picked
        // up.
        setChecked(false);
        drag();
      }}
    />
  );

  const buttonText = isOver ? 'Câu tiếp theo' : isChecked ? 'Làm lại' : 'Kiểm tra';
  return (
    <View style={styles.step}>
      <Animated.View style={[styles.title, fromAbove]}>
        <Instruction text={data.title} />
      </Animated.View>
      <View style={styles.list}>
        <OrderList
          key={String(isRevealed)}
          data={rows}
          keyOf={({ number }) => String(number)}
          rowHeight={rowHeight}
          onOrder={(next) => {
            setOrdered(next);
            setChecked(false);
          }}
          disable={isOver}
          renderItem={({ item, index, drag }) =>
            isRevealed ? (
              <FlippedIn>{drawRow(item, index, drag)}</FlippedIn>
            ) : (
              <Staged time={time} from={index + 1} to={index + 4} x={-CommonSize.srcWidth}>
                {drawRow(item, index, drag)}
              </Staged>
            )
          }
        />
      </View>
      <StepButton text={buttonText} containerStyle={styles.button} onPress={press} />
      <Animated.View style={fromBelow}>
        <GlobalAudioPlayer uri={data.audio} subs={data.subtitles} isHeld={isLeaving} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1 },
  title: { paddingVertical: ratioH(20) },
  list: { flex: 1 },
  button: { width: ratioW(215), alignSelf: 'center', marginVertical: ratioW(15) },
});
