import type { UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useState, type RefObject } from 'react';
import { StyleSheet } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { DD_RUM_SERVICE } from '#/constants/tracking';
import { useIsListening } from '#/platform/playback/one-voice';
import { monitoring } from '#/services/monitoring';
import { isSuccess, type RequestPayload } from '#/store/answer';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { capitalizeFirstLetter } from '#/utils/texts';

import type { AIReply } from '../ai-request';
import type { PopupImproveSentencesHandle } from '../improve/PopupImproveSentences';
import type { GrammarCorrection } from '../requests';

interface Props<Turn> {
  /** What the learner has said. */
  sentence: string;
  /** The ids by which the server finds the sentence. */
  turn: Turn;
  request: (payload: RequestPayload<Turn, AIReply<GrammarCorrection>>) => UnknownAction;
  improveRef?: RefObject<PopupImproveSentencesHandle | null>;
  /** Called when the learner opens the sheet with the improvement. */
  onOpen?: () => void;
  /** The colour of the text and its border. The default white can't be read on light bubbles. */
  color?: string;
}

/** The button "Cải thiện". Asks the server once for a better sentence, and shows only if there is one. */
export function ImproveButton<Turn>({
  turn,
  request,
  improveRef,
  onOpen,
  color = CommonColors.white,
  ...said
}: Props<Turn>) {
  const [send] = useRequest(request);
  const [correction, setCorrection] = useState<GrammarCorrection>();
  const isListening = useIsListening();

  const ask = useEffectEvent(() =>
    send({
      data: turn,
      onSuccess: (reply) => {
        if (isSuccess(reply)) setCorrection(reply.data);
      },
    }),
  );
  useEffect(() => ask(), []);

  if (!correction?.fixed_sentence) return null;

  const handlePress = () => {
    const sentence = capitalizeFirstLetter(said.sentence);
    improveRef?.current?.handleShow({
      text_user: sentence,
      audio_user: correction.user_audio,
      grammar: correction,
    });
    onOpen?.();
    monitoring.addAction('click_improve_sentence', { service: DD_RUM_SERVICE.QUIBO_GPT, sentence });
  };

  return (
    <Pressable
      label="Cải thiện"
      // Opening the sheet would end the learner's take.
      disabled={isListening}
      style={[styles.pill, { borderColor: color }, isListening && styles.faded]}
      onPress={handlePress}
    >
      <Text size={10} weight="bold" style={[styles.text, { color }]}>
        Cải thiện
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-end',
    marginTop: ratioW(8),
    paddingVertical: ratioW(6),
    paddingHorizontal: ratioW(12),
    borderWidth: 1,
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white_02,
  },
  faded: { opacity: 0.5 },
  text: { textTransform: 'uppercase' },
});
