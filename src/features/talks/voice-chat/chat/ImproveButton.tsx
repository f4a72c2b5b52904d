import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { DD_RUM_SERVICE } from '#/constants/tracking';
import { monitoring } from '#/services/monitoring';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { capitalizeFirstLetter } from '#/utils/texts';

import type { AIReply } from '../ai-request';
import { requestGrammar, requestGrammarUser, type GrammarCorrection } from '../requests';
import type { ChatItemProps } from './ChatItem';

type Props = Pick<
  ChatItemProps,
  | 'data'
  | 'fromCreateSituation'
  | 'topicId'
  | 'isDefaultTopic'
  | 'audioRef'
  | 'improveRef'
  | 'handleImprove'
>;

/** Asks once how the learner's sentence could be better. Without an answer nothing shows. */
export function ImproveButton({
  data,
  fromCreateSituation,
  topicId,
  isDefaultTopic,
  audioRef,
  improveRef,
  handleImprove,
}: Props) {
  const [askAboutTopic] = useRequest(requestGrammar);
  const [askAboutOwn] = useRequest(requestGrammarUser);
  const [correction, setCorrection] = useState<GrammarCorrection>();

  const ask = useEffectEvent(() => {
    const { message_id, conversation_id, ai_lumora_topic_id } = data;
    const turn = { message_id, conversation_id };
    const onSuccess = ({ data: found }: AIReply<GrammarCorrection>) => setCorrection(found);
    if (fromCreateSituation) {
      const topic = { topic_id: topicId, is_default_topic: isDefaultTopic };
      askAboutOwn({ data: { ...turn, ...topic }, onSuccess });
    } else {
      askAboutTopic({ data: { ...turn, ai_lumora_topic_id }, onSuccess });
    }
  });
  useEffect(() => ask(), []);

  if (!correction?.fixed_sentence) return null;

  const handlePress = () => {
    const sentence = capitalizeFirstLetter(data.title);
    improveRef?.current?.handleShow({
      text_user: sentence,
      audio_user: correction.user_audio,
      grammar: correction,
    });
    audioRef?.current?.onPauseAndSaveStatusBefore();
    handleImprove?.();
    monitoring.addAction('click_improve_sentence', { service: DD_RUM_SERVICE.QUIBO_GPT, sentence });
  };

  return (
    <Pressable label="Cải thiện" style={styles.pill} onPress={handlePress}>
      <Text size={10} weight="bold" style={styles.text}>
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
    borderColor: CommonColors.white,
    backgroundColor: CommonColors.white_02,
  },
  text: { textTransform: 'uppercase', color: CommonColors.white },
});
