/*
 * Draws one row of a talk from a `ChatBubble`. The bot's rows sit on the left with a picture and a
 * replay button, and the learner's rows sit on the right with text alone. A row that is still
 * typing shows dots in place of its whole content. Pressing the replay button hands the bubble's
 * audio back to the parent, which does the playing.
 */
import { Image } from 'expo-image';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { TypingDots } from '#/components/chat/ChatDots';
import { Icon } from '#/components/graphics/Icon';
import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import { Pressable } from '#/components/Pressable';
import type { ChatBubble } from '#/features/talks/voice-chat/chat-bubble';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { capitalizeFirstLetter } from '#/utils/texts';

interface Props {
  data: ChatBubble;
  /** The bot's picture. */
  imageUser?: string;
  /** Nothing is replayed now. */
  isLocked: boolean;
  /**
   * Must keep its identity between renders of the parent, as must `data`. `memo` compares props
   * shallowly, so a new function or object would redraw the row.
   */
  onPressSound: (audio?: string) => void;
}

/** What the bot or the learner says, or is about to say. Drawn anew only for a change of its own. */
export const SaleChatItem = memo(function SaleChatItem({
  data: { title, isUser, isTyping, audio },
  imageUser,
  isLocked,
  onPressSound,
}: Props) {
  // Later styles win and `false` is ignored, so `right` overrides the `flex-start` of `row` for
  // the learner alone.
  return (
    <View style={[styles.row, isUser && styles.right]}>
      {!isUser && <Image source={imageUser} alt="" style={styles.avatar} />}
      <View style={[styles.bubble, isUser ? styles.learner : styles.bot]}>
        {isTyping ? (
          <TypingDots style={styles.dots} />
        ) : (
          <>
            {!isUser && (
              <Pressable
                label="Nghe lại"
                disabled={isLocked || !audio}
                style={styles.speaker}
                onPress={() => onPressSound(audio)}
              >
                <Icon name="volume" size={ratioW(20)} color={CommonColors.jade_green} />
              </Pressable>
            )}
            <GlobalLookupHighlightText
              customLookup={HIGHLIGHTS}
              size={16}
              style={[styles.text, isUser && styles.white]}
            >
              {capitalizeFirstLetter(title)}
            </GlobalLookupHighlightText>
          </>
        )}
      </View>
    </View>
  );
});

/**
 * Kept outside the component so that each render passes the same object. It may stand below the
 * component because it is read only when a row renders.
 */
const HIGHLIGHTS = { blue: { color: CommonColors.jade_green } };

/**
 * The last two hex digits of the bubble colours are opacity: E5 is 229 of 255, about 90%, and CC
 * is 204 of 255, or 80%.
 */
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
  text: { flexShrink: 1, color: CommonColors.gray2 },
  white: { color: CommonColors.white },
});
