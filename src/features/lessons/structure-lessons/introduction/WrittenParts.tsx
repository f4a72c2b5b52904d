import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';

import { Text } from '#/components/Text';
import { ratioW } from '#/theme/scale';

import { withoutMarkers, wordsColor } from './structure-text';

/** The spring that fades in a structure's written parts, and closes up the chips above them. */
export const ROW_SPRING = { damping: 10, stiffness: 150, mass: 1 };

interface Props {
  parts: string[];
  isShow: boolean;
  opacity: SharedValue<number>;
  size?: number;
}

/** The parts of a structure as one sentence, each in its colour. */
export function WrittenParts({ parts, isShow, opacity, size = 24 }: Props) {
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View aria-hidden={!isShow} style={fading}>
      <Text size={size} weight="semibold" style={styles.sentence}>
        {parts.map((part, index) => (
          <Text key={index} style={{ color: wordsColor(part) }}>
            {index > 0 && ' '}
            {withoutMarkers(part)}
          </Text>
        ))}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ sentence: { lineHeight: ratioW(36), textAlign: 'center' } });
