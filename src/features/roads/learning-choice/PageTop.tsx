/*
 * Draws a bar with a close button and up to two centred texts below it. It holds no state: the
 * caller passes in new texts and handles the press. The texts sit in a polite live region, so
 * Android's screen reader announces them when they change.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalHeader } from '#/components/headers/GlobalHeader';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  onClose: () => void;
  /** Small text above the main text. */
  title?: string;
  /**
   * The main text, exposed as a heading. If it is missing or empty, it is left out. The `!!`
   * matters for an empty string, which React Native can't render outside a `Text`.
   */
  text?: string;
}

/** The close button at the top of a screen, and below it the screen's message or question. */
export const PageTop = ({ onClose, title, text }: Props) => (
  <>
    <GlobalHeader
      iconLeft={<Icon name="x" />}
      labelLeft="Đóng"
      containerStyle={styles.bar}
      onPressLeft={onClose}
    />
    <View style={styles.texts} accessibilityLiveRegion="polite">
      {!!title && (
        <Text size={16} weight="medium" style={styles.title}>
          {title}
        </Text>
      )}
      {!!text && (
        <Text accessibilityRole="header" size={22} weight="bold" style={styles.text}>
          {text}
        </Text>
      )}
    </View>
  </>
);

const styles = StyleSheet.create({
  bar: { backgroundColor: CommonColors.transparent },
  texts: { paddingHorizontal: ratioW(16), gap: ratioW(4) },
  title: { lineHeight: ratioW(24), textAlign: 'center', color: CommonColors.text7 },
  text: { lineHeight: ratioW(30), textAlign: 'center', color: CommonColors.text6 },
});
