import { StyleSheet, View } from 'react-native';

import { ChatBubble } from '#/components/chat/ChatBubble';
import { Icon } from '#/components/graphics/Icon';
import { LineEnd } from '#/components/LineEnd';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { DialogueMessage } from '../content';

export const TYPE_CHAT = { TEXT: 'text', HINT: 'hint', AUDIO: 'audio' } as const;

const isBlank = (word = '') => word.startsWith('_') && word.endsWith('_');

/** Returns the space after a word. It is wider between two blanks, so that the learner can count them. */
function gapBetween(word: string, next?: string) {
  if (!word || !next) return 0;
  return isBlank(word) && isBlank(next) ? ratioW(12) : ratioW(4);
}

/** A sentence in which words between underscores are blanks. @public */
export function TextLine({ data: { text = '' }, color = CommonColors.white }: TextLineProps) {
  const words = text.split(/\s+/);
  return (
    <View accessible aria-label={text} style={styles.words}>
      {words.map((word, place) => (
        <Text
          key={place}
          size={16}
          weight={isBlank(word) ? 'regular' : 'semibold'}
          style={{ color, marginRight: gapBetween(word, words[place + 1]) }}
        >
          {word}
        </Text>
      ))}
      <LineEnd />
    </View>
  );
}

interface TextLineProps {
  data: { text?: string };
  color?: string;
}

interface Props {
  data: DialogueMessage;
  handleAudio?: (audio: string) => void;
}

/**
 * A message of the dialogue. The tutor's are on the left and can be played. The learner's are on the right
 * and have blanks.
 */
export function ChatItemV2({ data, handleAudio }: Props) {
  const { type, message_owner, content_en, content_vi, audio } = data;
  const side = message_owner === 'lumora' ? 'tutor' : 'learner';
  const place = side === 'tutor' ? styles.left : styles.right;

  if (type === TYPE_CHAT.AUDIO) {
    const button = !!audio &&
      handleAudio && { label: `Nghe ${content_en ?? ''}`, onPress: () => handleAudio(audio) };
    return (
      <ChatBubble side={side} button={button || undefined} style={[styles.bubble, place]}>
        <View style={styles.spoken}>
          {!!button && <Icon name="volume" size={ratioW(20)} color={CommonColors.jade_green} />}
          <Text size={16} weight="semibold" style={styles.english}>
            {content_en}
          </Text>
        </View>
        {!!content_vi && (
          <Text size={14} style={styles.vietnamese}>
            {content_vi}
          </Text>
        )}
      </ChatBubble>
    );
  }
  // Only messages of the types "audio" and "hint" are shown. Any other, even "text", becomes an empty view.
  if (type !== TYPE_CHAT.HINT) return <View />;
  return (
    <ChatBubble side={side} style={[styles.bubble, place, styles.hint]}>
      <TextLine data={{ text: content_en }} />
      {!!content_vi && (
        <Text size={14} style={styles.hintMeaning}>
          {content_vi}
        </Text>
      )}
    </ChatBubble>
  );
}

const styles = StyleSheet.create({
  words: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end' },
  bubble: { gap: ratioW(8), maxWidth: ratioW(307), backgroundColor: CommonColors.white1 },
  left: { alignSelf: 'flex-start' },
  right: { alignSelf: 'flex-end' },
  hint: { backgroundColor: 'rgba(36, 208, 163, 0.9)' },
  spoken: { flexDirection: 'row', gap: ratioW(8) },
  english: { flexShrink: 1, color: CommonColors.gray2 },
  vietnamese: { color: CommonColors.gray1 },
  hintMeaning: { color: CommonColors.white, opacity: 0.8 },
});
