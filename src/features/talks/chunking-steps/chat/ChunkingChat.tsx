import { StyleSheet, View } from 'react-native';

import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import { withAvatar, WrapChat } from './chat-row';
import { chatStyles } from './chat-styles';
import { ChatText, type ChatTextProps } from './ChatText';
import { useTranslateToggle } from './use-translate-toggle';

interface BubbleProps extends ChatTextProps {
  /** Proposes what to say. */
  isSuggest?: boolean;
}

function Bubble({ isSuggest = false, ...props }: BubbleProps) {
  const look = [
    chatStyles.wBody,
    props.isUser && chatStyles.wBgUser,
    isSuggest && chatStyles.wSuggest,
    styles.bubble,
  ];
  return (
    <View style={look}>
      <ChatText {...props} textStyle={isSuggest && styles.suggestion} />
    </View>
  );
}

const bubbleFor = withAvatar(Bubble);
const BotBubble = bubbleFor({ isUser: false });
const UserBubble = bubbleFor({ isUser: true });

interface Props extends Omit<BubbleProps, 'textStyle' | 'textTranslate'> {
  /** Of the line's own speaker, on either side. */
  avatar?: string;
  /** Where that isn't what is shown. */
  textToTranslate?: string;
  /** What analytics call the step. */
  screen?: string;
}

/** A line of a written dialogue, which can be heard again and translated. */
export function ChunkingChat({
  avatar,
  textToTranslate,
  screen = 'start_conversation',
  ...props
}: Props) {
  const { textTranslate, translateButton } = useTranslateToggle(
    textToTranslate ?? props.text ?? '',
    screen,
  );
  const SidedBubble = props.isUser ? UserBubble : BotBubble;

  return (
    <WrapChat isUser={props.isUser}>
      <SidedBubble {...props} fixUrlAvatar={avatar} textTranslate={textTranslate} />
      {translateButton}
    </WrapChat>
  );
}

const styles = StyleSheet.create({
  // Both sides are light grey here.
  bubble: { flexShrink: 1, maxWidth: ratioW(255), backgroundColor: '#ECEFF180' },
  suggestion: { ...Fonts.BeVietnamProRegular, fontSize: ratioW(12), color: '#263238' },
});
