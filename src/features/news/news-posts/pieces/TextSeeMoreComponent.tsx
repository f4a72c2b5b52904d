import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** How many characters of a long text are shown at first. */
const FOLD = 300;

/** The beginning of a long text. If it would end in the middle of an emoji, the emoji is left out. */
const foldedText = (text: string) => text.slice(0, FOLD).replace(/[\uD800-\uDBFF]$/, '');

/** A text of a post. If it is long, only its beginning is shown until the learner presses it. */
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
