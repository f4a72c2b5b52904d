import { StyleSheet } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { capitalizeFirstLetter } from '#/utils/texts';

import { ChatTyping, LMChat } from '../chat/LMChat';

interface StoryChatMessage {
  /** The text. `<blue>` tags highlight words. */
  title?: string;
  isUser?: boolean;
  /** Shows typing dots, because the text is still loading. */
  isTyping?: boolean;
  /** The tutor's picture. */
  avatar?: string;
  audio?: string;
}

interface Props {
  data: StoryChatMessage;
  /** Stops the question's voice. Called when the learner presses the speaker button. */
  handleSound?: () => void;
}

/** A question of the tutor, or the learner's answer. */
export function ItemChat({ data, handleSound = () => {} }: Props) {
  const { title, isUser, isTyping = false, avatar, audio } = data;
  const bubbleStyle = [styles.bubble, isUser && styles.learner];

  if (isTyping) return <ChatTyping isUser={isUser} avatarUrl={avatar} bubbleStyle={bubbleStyle} />;
  return (
    <LMChat
      isUser={isUser}
      text={capitalizeFirstLetter(title)}
      customLookup={HIGHLIGHTS}
      avatarUrl={avatar}
      audio={audio}
      audioLabel="Dừng đọc"
      audioRef={{ current: { handlePlay: handleSound } }}
      bubbleStyle={bubbleStyle}
    />
  );
}

const HIGHLIGHTS = { blue: { color: CommonColors.jade_green } };

const styles = StyleSheet.create({
  bubble: { maxWidth: ratioW(251), padding: ratioW(10), borderRadius: ratioW(24) },
  learner: { backgroundColor: '#24D0A3CC' },
});
