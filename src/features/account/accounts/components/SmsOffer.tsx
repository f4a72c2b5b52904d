import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { ratioW } from '#/theme/scale';

import { LINK_PADDING, TextLink } from './TextLink';

interface Props {
  /** Seconds until the learner can press the link. */
  secondsLeft: number;
  onPress: () => void;
}

/** Offers to send the code by plain SMS if the phone call or the Zalo message doesn't arrive. */
export const SmsOffer = ({ secondsLeft, onPress }: Props) => (
  <View style={styles.row}>
    <Text size={14} style={styles.text}>
      hoặc có thể{' '}
    </Text>
    <TextLink
      text={`nhận qua tin nhắn SMS ${secondsLeft > 0 ? `(${secondsLeft}s)` : ''}`}
      disabled={secondsLeft > 0}
      onPress={onPress}
    />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'center',
    marginTop: 'auto',
    marginBottom: 16 - LINK_PADDING,
  },
  text: { lineHeight: ratioW(20) },
});
