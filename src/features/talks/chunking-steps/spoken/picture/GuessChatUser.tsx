import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TypingDots } from '#/components/chat/ChatDots';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { withAvatar, WrapChat } from '../../chat/chat-row';
import { chatStyles } from '../../chat/chat-styles';
import { masked } from './guessing';

interface Props {
  /** The sentence that the learner has to say. */
  text: string;
  /** Shows the whole sentence instead of just one word. */
  isShowSuggest: boolean;
  /** Whether the answer is being recognised. */
  isWaiting: boolean;
}

function ChatTextFill({ text, isShowSuggest, isWaiting }: Props) {
  const [luck] = useState(Math.random);
  return (
    <View style={[chatStyles.wBody, styles.bubble]}>
      <Text style={[chatStyles.t, styles.text]}>{isShowSuggest ? text : masked(text, luck)}</Text>
      {isWaiting && <TypingDots style={styles.dots} />}
    </View>
  );
}

const Slot = withAvatar(ChatTextFill)({ isUser: true });

/** The placeholder for the learner's answer. It shows one word of the answer, and masks the others. */
export const GuessChatUser = (props: Props) => (
  <WrapChat isUser>
    <Slot {...props} />
  </WrapChat>
);

const styles = StyleSheet.create({
  bubble: { flexShrink: 1, maxWidth: ratioW(251) },
  text: { fontSize: ratioW(16), lineHeight: ratioW(24), color: CommonColors.B_W },
  dots: { alignSelf: 'flex-end', width: ratioW(44), height: ratioW(22) },
});
