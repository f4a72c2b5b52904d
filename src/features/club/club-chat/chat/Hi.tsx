/*
 * Fills the place of the messages while a conversation has none: a card with the partner's avatar,
 * a waving hand and a button. The card keeps no state of its own. Pressing the button passes a
 * fixed greeting to the parent, whose list then has a message and replaces this card.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { ClubAvatar } from '#/features/club/club-base/ClubAvatar';
import { useSingleAction } from '#/hooks/single-action';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  avatar?: string;
  title: string;
  txtButton: string;
  /**
   * Receives the literal text 'Hi', which becomes the message; txtButton is only the label of the
   * button.
   */
  sentHi: (text: string) => void;
}

/** Suggests a wave as the first message of a conversation. */
export function Hi({ avatar, title, txtButton, sentHi }: Props) {
  const { singleAction } = useSingleAction();
  // With reduced motion the style list gets false in place of the animation, and React Native
  // skips false. The hand is still drawn, but upright.
  const isStill = useReducedMotion();
  return (
    <View style={styles.place}>
      <View style={styles.card}>
        <View>
          <ClubAvatar uri={avatar} size={96} />
          <Animated.View style={[styles.hand, !isStill && waving]}>
            <Icon name="hand" size={ratioW(24)} color={CommonColors.orange} />
          </Animated.View>
        </View>
        <Text size={18} weight="semibold" style={styles.title}>
          {title}
        </Text>
        <GlobalButton
          isLinear
          text={txtButton}
          containerStyle={styles.button}
          textStyle={styles.label}
          onPress={() => singleAction(sentHi, 'Hi')}
        />
      </View>
    </View>
  );
}

const TILT = '18deg';

/**
 * Each turn begins and ends upright, so the repeats join without a jump. The hand leans one way at
 * 175 ms and the other way at 525 ms of a turn. After the delay of 400 ms, three turns take 2100
 * ms, so it rests 2.5 seconds after it appears.
 */
const waving = {
  animationName: {
    '0%': { transform: [{ rotate: '0deg' }] },
    '25%': { transform: [{ rotate: TILT }] },
    '75%': { transform: [{ rotate: `-${TILT}` }] },
    '100%': { transform: [{ rotate: '0deg' }] },
  },
  animationDuration: 700,
  animationDelay: 400,
  animationIterationCount: 3,
} as const;

const styles = StyleSheet.create({
  place: { flex: 1, justifyContent: 'center', padding: ratioW(24) },
  card: {
    alignItems: 'center',
    gap: ratioW(16),
    padding: ratioW(24),
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.jade_green9,
  },
  hand: {
    position: 'absolute',
    right: ratioW(-12),
    bottom: 0,
    padding: ratioW(8),
    borderRadius: ratioW(20),
    backgroundColor: CommonColors.white,
    boxShadow: `0 2px 8px ${CommonColors.shadow}`,
  },
  title: { textAlign: 'center' },
  button: { width: '100%' },
  label: { fontSize: ratioW(20) },
});
