import { StyleSheet } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { FadeIn } from './FadeIn';

interface Props {
  data?: { icon?: string; text?: string };
  nextAction: () => void;
}

/** A welcome card. A press anywhere on it starts the questions. */
export const WelcomeItem = ({ data, nextAction }: Props) => (
  <FadeIn style={styles.place}>
    <Pressable style={styles.card} onPress={nextAction}>
      <Image source={data?.icon} style={styles.icon} contentFit="contain" />
      <Text size={16} weight="semibold" style={styles.text}>
        {data?.text || 'Xin chào Quibo'}
      </Text>
    </Pressable>
  </FadeIn>
);

const styles = StyleSheet.create({
  place: { flex: 1 },
  card: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(16),
    padding: ratioW(24),
  },
  icon: { width: ratioW(90), height: ratioW(90) },
  text: { lineHeight: ratioW(24), color: CommonColors.text2, textAlign: 'center' },
});
