import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { ChatList } from '#/components/chat/ChatList';
import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import type { StudyStepProps } from '#/features/study/step';
import { useEndStudyView } from '#/features/study/study-view';
import { trackingScreen, trackPress } from '#/services/tracking';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import type { DialogueLine, OpenDialogueData } from '../../content';
import { useLineQueue } from '../../logic/use-line-queue';
import { DialogueRow } from '../DialogueRow';
import { Foot } from '../Foot';
import { SituationStepOne } from './SituationStepOne';

const SCREEN = 'start_conversation';

/** Milliseconds. */
const WAITS = {
  afterLine: ({ audio }: DialogueLine) => (audio ? 0 : 2000),
  afterLast: () => 1000,
};

type Props = Pick<StudyStepProps<OpenDialogueData>, 'data' | 'onNext' | 'isFirst'>;

/** A dialogue to listen to, line by line. */
export function SituationComponent({ data: { data }, onNext, isFirst }: Props) {
  useEndStudyView('situation');
  useEffect(() => void trackingScreen(SCREEN), []);

  const { shown, isRunning, run, audioRef, player } = useLineQueue<DialogueLine>(WAITS);
  const [isListening, setListening] = useState(false);

  function listen() {
    trackPress(SCREEN, `${SCREEN}_listennow`);
    setListening(true);
    run(data.conversations ?? []);
  }
  function goOn() {
    trackPress(SCREEN, `${SCREEN}_continue`);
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
  // Lifts the newest line to where the eyes are.
  airy: { paddingBottom: CommonSize.srcHeight / 4.5 },
  row: { paddingHorizontal: ratioW(16) },
  button: { width: ratioW(343) },
});
