import { ScrollView, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { useTimeline } from '#/components/graphics/Staged';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { ChatGuideAction } from '../messages';

interface Props {
  actions: ChatGuideAction[];
  handleChooseOption: (option: ChatGuideAction) => void;
}

/** How long the options take to appear, in milliseconds. */
const ENTRANCE = 300;

/** The answers from which the learner can choose, each on a card. */
export function ExpandComponent({ actions, handleChooseOption }: Props) {
  const [size] = useTimeline({ length: 1, duration: ENTRANCE });
  const growing = useAnimatedStyle(() => ({
    opacity: size.value,
    transform: [{ scale: size.value }],
  }));

  return (
    // Many or long options scroll, so that almost half of a small screen is left for the chat.
    <ScrollView showsVerticalScrollIndicator={false} style={styles.panel}>
      <Animated.View style={[styles.options, growing]}>
        {actions.map((option, index) => (
          <Pressable
            key={index}
            activeOpacity={0.7}
            style={styles.option}
            onPress={() => handleChooseOption(option)}
          >
            <Text style={styles.text}>{option.data?.text}</Text>
          </Pressable>
        ))}
      </Animated.View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  panel: { flexGrow: 0, flexShrink: 0, maxHeight: '55%' },
  options: {
    alignItems: 'flex-end',
    gap: ratioW(16),
    paddingHorizontal: ratioW(16),
    paddingTop: ratioW(20),
    paddingBottom: ratioW(36),
    transformOrigin: 'right',
  },
  option: {
    maxWidth: ratioW(276),
    padding: ratioW(8),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: `0 2px 8px ${CommonColors.shadow}`,
  },
  text: { fontSize: ratioW(14), lineHeight: ratioW(18), color: CommonColors.text6 },
});
