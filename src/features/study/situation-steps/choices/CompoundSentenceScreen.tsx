import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { StepRecord } from '#/features/study/study-lessons/records';
import type { NextAction } from '#/features/study/study-lessons/step';
import { useModelVoice } from '#/media/use-model-voice';
import { ratioW } from '#/theme/scale';

import type { ChooseAnswerData, DialogueMessage } from '../content';
import { ChatItemV2, TYPE_CHAT } from './ChatItemV2';
import { choicesOf } from './choices';
import { ChoiceStep } from './ChoiceStep';
import { useOneTry } from './one-try';
import { Title } from './Prompt';

const STAYS = 3000;

const kindOf = ({ type, message_owner }: DialogueMessage) =>
  type || (message_owner === 'lumora' ? TYPE_CHAT.AUDIO : TYPE_CHAT.HINT);

interface Props {
  data: StepRecord<ChooseAnswerData>;
  toNextModule?: NextAction;
}

/** The tutor asks, and the learner picks what fills the blanks of the reply. */
export function CompoundSentenceScreen({ data: { data }, toNextModule }: Props) {
  const { title, messages = [], answers, tip } = data;
  const [line, setLine] = useState<string>();
  const voice = useModelVoice(line);
  const question = useOneTry(choicesOf(answers), {
    stays: STAYS,
    toNextModule,
    onAnswer: voice.stop,
  });

  function play(audio: string) {
    setLine(audio);
    voice.play();
  }

  return (
    <ChoiceStep name="compound_sentence" {...{ question, tip, toNextModule }}>
      <Title text={title} />
      <View style={styles.dialogue}>
        {messages.map((message, place) => (
          <ChatItemV2 key={place} data={{ ...message, type: kindOf(message) }} handleAudio={play} />
        ))}
      </View>
      {voice.player}
    </ChoiceStep>
  );
}

const styles = StyleSheet.create({
  dialogue: { gap: ratioW(12), paddingHorizontal: ratioW(16) },
});
