import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { TypingDots } from '#/components/chat/ChatDots';
import { Icon } from '#/components/graphics/Icon';
import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import { Pressable } from '#/components/Pressable';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { capitalizeFirstLetter } from '#/utils/texts';

import type { ChatBubble } from '../chat-bubble';
import { SuggestionBlur, suggestionStyle } from './suggestion';

interface Props {
  data: ChatBubble;
  /** The picture of the person that the learner talks with. */
  imageUser?: string;
  /** Disables the replay button. */
  isLocked?: boolean;
  /** Plays a message again. Without it, there are no replay buttons. */
  onPressSound?: (audio?: string) => void;
  /** Shown under the text. */
  children?: ReactNode;
}

/** A message of the learner or the tutor, in a light bubble. Shows dots until the text arrives. */
export const LightMessage = memo(function LightMessage({
  data: { title, isUser, isTyping, isSuggest, audio },
  imageUser,
  isLocked = false,
  onPressSound,
  children,
}: Props) {
  return (
    <View style={[styles.row, isUser && styles.right]}>
      {!isUser && <Image source={imageUser} style={styles.avatar} />}
      <View
        style={[styles.bubble, isUser ? styles.learner : styles.bot, isSuggest && suggestionStyle]}
      >
        {isSuggest && <SuggestionBlur />}
        {isTyping ? (
          <TypingDots style={styles.dots} />
        ) : (
          <>
            {!isUser && onPressSound && (
              <Pressable
                label="Nghe lại"
                disabled={isLocked || !audio}
                style={styles.speaker}
                onPress={() => onPressSound(audio)}
              >
                <Icon name="volume" size={ratioW(20)} color={CommonColors.jade_green} />
              </Pressable>
            )}
            <View style={styles.texts}>
              <GlobalLookupHighlightText
                customLookup={HIGHLIGHTS}
                size={16}
                style={[styles.text, isUser && styles.white]}
              >
                {capitalizeFirstLetter(title)}
              </GlobalLookupHighlightText>
              {children}
            </View>
          </>
        )}
      </View>
    </View>
  );
});

const HIGHLIGHTS = { blue: { color: CommonColors.jade_green } };

const styles = StyleSheet.create({
  row: { alignSelf: 'flex-start', flexDirection: 'row', gap: ratioW(8) },
  right: { alignSelf: 'flex-end' },
  avatar: {
    width: ratioW(32),
    height: ratioW(32),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.gray5,
  },
  bubble: {
    flexShrink: 1,
    flexDirection: 'row',
    maxWidth: ratioW(280),
    paddingVertical: ratioW(12),
    paddingHorizontal: ratioW(16),
    borderRadius: ratioW(24),
  },
  bot: { backgroundColor: '#FFFFFFE5' },
  learner: { backgroundColor: '#24D0A3CC' },
  dots: { width: ratioW(60), height: ratioW(30) },
  speaker: { width: ratioW(30) },
  texts: { flexShrink: 1 },
  text: { color: CommonColors.gray2 },
  white: { color: CommonColors.white },
});
