import { BlurView } from 'expo-blur';
import { StyleSheet } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** The blurred background of a hint. Its bubble needs `suggestionStyle`. */
export const SuggestionBlur = () => <BlurView tint="dark" intensity={25} style={styles.blur} />;

const styles = StyleSheet.create({
  bubble: {
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: CommonColors.white,
    backgroundColor: CommonColors.transparent,
    overflow: 'hidden',
  },
  // The blur needs round corners of its own, because browsers don't clip it to the bubble around it.
  blur: { ...StyleSheet.absoluteFill, borderRadius: ratioW(24), overflow: 'hidden' },
});

export const suggestionStyle = styles.bubble;
