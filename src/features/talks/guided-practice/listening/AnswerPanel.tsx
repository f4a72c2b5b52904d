import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { WrapChat } from '#/features/talks/chunking-steps/chat/chat-row';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { ChooseAnswer } from './ChooseAnswer';
import { FillChoosingAnswer } from './FillChoosingAnswer';
import type { Asked } from './logic/exercise';
import type { ServiceChat } from './use-service-chat';

interface Props {
  chat: ServiceChat;
  asked: Asked;
}

/** The instructions for a question, with the words or the cards to answer it. */
export function AnswerPanel({ chat, asked: { question, chosen } }: Props) {
  const { type, data } = question;
  return (
    <WrapChat>
      <View style={styles.panel}>
        {!!data.title && (
          <Text size={14} weight="semibold" style={styles.title}>
            {data.title}
          </Text>
        )}
        {type === 'MIX_LISTEN_FILL_CHOOSING' && (
          <FillChoosingAnswer data={data} chosen={chosen} send={chat.send} />
        )}
        {type === 'MIX_LISTEN_CHOICE' && (
          <ChooseAnswer data={data} card={chat.attempt?.card} send={chat.send} />
        )}
      </View>
    </WrapChat>
  );
}

const styles = StyleSheet.create({
  // Aligns the panel with the bubbles.
  panel: { flex: 1, gap: ratioW(12), marginLeft: ratioW(32) },
  title: { color: CommonColors.gray1 },
});
