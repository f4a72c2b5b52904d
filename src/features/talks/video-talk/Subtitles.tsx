import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import type { ConversationMessage } from '#/features/talks/free-talk/conversation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** What the character is saying, in both languages. */
export function Subtitles({ line }: { line?: ConversationMessage }) {
  if (!line?.conversation_text) return null;
  return (
    <View style={styles.box}>
      <Text size={17} weight="semibold" style={styles.english}>
        {line.conversation_text}
      </Text>
      {!!line.conversation_text_translated && (
        <Text size={14} weight="semibold" style={styles.vietnamese}>
          {line.conversation_text_translated}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignSelf: 'center',
    maxWidth: '90%',
    gap: ratioW(4),
    paddingVertical: ratioW(10),
    paddingHorizontal: ratioW(20),
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.back2,
    pointerEvents: 'none',
  },
  english: { textAlign: 'center', color: CommonColors.white },
  vietnamese: { textAlign: 'center', color: CommonColors.text4 },
});
