import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** A text of so many characters is cut there. */
const FOLD = 300;

/** Without the half of an emoji that the cut would leave. */
const foldedText = (text: string) => text.slice(0, FOLD).replace(/[\uD800-\uDBFF]$/, '');

/** A long text unfolds at a press, for good. */
export function TextSeeMoreComponent({ title = '' }: { title?: string }) {
  const [isOpen, setOpen] = useState(false);
  const isFolded = !isOpen && title.length >= FOLD;

  if (!isFolded) {
    return (
      <Text size={14} style={styles.text}>
        {title}
      </Text>
    );
  }
  return (
    <Pressable activeOpacity={1} onPress={() => setOpen(true)}>
      <Text size={14} style={styles.text}>
        {`${foldedText(title)} `}
        <Text style={styles.more}>Xem thêm...</Text>
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  text: { marginTop: 15, lineHeight: ratioW(22), color: CommonColors.text1 },
  more: { color: '#BDBDBD' },
});
