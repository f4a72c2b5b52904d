import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Text } from '../Text';

interface Props {
  text: string;
  /** A picture of the character who speaks. It is to the left, and the bubble reaches behind it. */
  children?: ReactNode;
  isAlone?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A short text in a speech bubble, with or without a speaker. */
export function SpeechBubble({ text, children, isAlone = false, style, textStyle }: Props) {
  return (
    <View style={styles.row}>
      {children}
      <View style={[styles.bubble, !isAlone && styles.besidePicture, style]}>
        <Text size={12} weight="semibold" style={[styles.text, textStyle]}>
          {text}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  bubble: {
    flexShrink: 1,
    paddingVertical: ratioW(12),
    paddingHorizontal: ratioW(10),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.yellow6,
  },
  besidePicture: { marginLeft: -25, paddingLeft: 30, zIndex: -1 },
  text: { lineHeight: ratioW(17), textAlign: 'center', color: CommonColors.blue1 },
});
