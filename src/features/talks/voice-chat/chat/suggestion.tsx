import { BlurView } from 'expo-blur';
import { StyleSheet } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** Behind a sentence that the learner may say, in a bubble of `suggestionStyle`. */
export const SuggestionBlur = () => <BlurView tint="dark" intensity={25} style={styles.blur} />;

const styles = StyleSheet.create({
  bubble: {
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: CommonColors.white,
    backgroundColor: CommonColors.transparent,
    overflow: 'hidden',
  },
  // Round itself: browsers don't cut a blur to the shape of the bubble around it.
  blur: { ...StyleSheet.absoluteFill, borderRadius: ratioW(24), overflow: 'hidden' },
});

export const suggestionStyle = styles.bubble;
