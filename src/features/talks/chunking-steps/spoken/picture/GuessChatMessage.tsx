import { StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { withAvatar, WrapChat } from '../../chat/chat-row';
import { chatStyles } from '../../chat/chat-styles';
import { ChatText, type ChatTextProps } from '../../chat/ChatText';
import { useTranslateToggle } from '../../chat/use-translate-toggle';

const Bubble = (props: ChatTextProps) => (
  <View style={[chatStyles.wBody, props.isUser && chatStyles.wBgUser, styles.bubble]}>
    <ChatText {...props} textStyle={props.isUser && styles.ownText} />
  </View>
);

const bubbleFor = withAvatar(Bubble);
const BotBubble = bubbleFor({ isUser: false });
const UserBubble = bubbleFor({ isUser: true });

/** What one of the two has said. The character's words can be heard again and translated. */
export function GuessChatMessage({
  avatarUrl,
  ...props
}: Omit<ChatTextProps, 'textStyle' | 'textTranslate'> & { avatarUrl?: string }) {
  const { textTranslate, translateButton } = useTranslateToggle(props.text ?? '', 'guessing_image');
  if (props.isUser) {
    return (
      <WrapChat isUser>
        <UserBubble {...props} />
      </WrapChat>
    );
  }
  return (
    <WrapChat>
      <BotBubble {...props} url={avatarUrl} textTranslate={textTranslate} />
      {translateButton}
    </WrapChat>
  );
}

const styles = StyleSheet.create({
  bubble: { flexShrink: 1, maxWidth: ratioW(251) },
  ownText: { color: CommonColors.white },
});
