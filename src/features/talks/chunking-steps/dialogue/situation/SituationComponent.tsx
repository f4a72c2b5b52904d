/*
 * Plays a dialogue line by line and then lets the learner go on. A press on the single button at
 * the foot hands the conversation to the line queue, whose `shown` lines fill the chat list while
 * `isRunning` hides the button. When the queue stops, the same button comes back with the text and
 * the handler for going on. `player` has to be rendered, because the queue's voices go through it
 * by way of `audioRef`, which the rows also get.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { ChatList } from '#/components/chat/ChatList';
import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import type { DialogueLine, OpenDialogueData } from '../../content';
import { useLineQueue } from '../../logic/use-line-queue';
import { useTrackedStep } from '../../use-tracked-step';
import { DialogueRow } from '../DialogueRow';
import { Foot } from '../Foot';
import { SituationStepOne } from './SituationStepOne';

/** The pauses after each line, and the additional one after the last line, in milliseconds. */
const WAITS = {
  // A silent line stays for 2000 ms before the next one. If it is the last, the queue ends after
  // 2000 + 1000 = 3000 ms.
  afterLine: ({ audio }: DialogueLine) => (audio ? 0 : 2000),
  afterLast: () => 1000,
};

type Props = Pick<StudyStepProps<OpenDialogueData>, 'data' | 'onNext' | 'isFirst'>;

/** A dialogue to listen to, line by line. */
export function SituationComponent({ data: { data }, onNext, isFirst }: Props) {
  const track = useTrackedStep('start_conversation', 'situation');

  const { shown, isRunning, run, audioRef, player } = useLineQueue<DialogueLine>(WAITS);
  // Stays true once listening has started. `isRunning` alone is false both before and after the
  // dialogue, so it couldn't tell which button to offer.
  const [isListening, setListening] = useState(false);

  function listen() {
    track('listennow');
    setListening(true);
    // An empty conversation still runs the queue for the 1000 ms of `afterLast`, and then the
    // button offers the way on.
    run(data.conversations ?? []);
  }
  function goOn() {
    track('continue');
    onNext();
  }

  // The button keeps its text while it fades out.
  const [text, onPress] =
    isListening && !isRunning
      ? ['Tiếp tục', goOn]
      : [isFirst ? 'Bắt đầu nghe' : 'Nghe tiếp', listen];
  return (
    <View style={styles.step}>
      <ChatList followsEnd={isRunning} contentStyle={[styles.rows, isListening && styles.airy]}>
        <SituationStepOne data={data} isShowContent={!isListening} />
        {shown.map((line, place) => (
          <View key={place} style={styles.row}>
            <DialogueRow line={line} audioRef={audioRef} />
          </View>
        ))}
      </ChatList>
      <Foot>
        <ElementAnimation isShow={!isRunning}>
          <GlobalButton isLinear text={text} containerStyle={styles.button} onPress={onPress} />
        </ElementAnimation>
      </Foot>
      {player}
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1 },
  rows: { gap: ratioW(8), paddingHorizontal: 0, paddingTop: ratioW(24) },
  // Moves the newest line up to where the learner is looking.
  airy: { paddingBottom: CommonSize.srcHeight / 4.5 },
  row: { paddingHorizontal: ratioW(16) },
  button: { width: ratioW(343) },
});
