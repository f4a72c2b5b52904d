import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioH, ratioW } from '#/theme/scale';

interface Props {
  /** Until the offer stands. */
  secondsLeft: number;
  onPress: () => void;
}

/** For a learner whose call or message doesn't come: the code by plain SMS. */
export const SmsOffer = ({ secondsLeft, onPress }: Props) => (
  <View style={styles.row}>
    <Text style={styles.text}>hoặc có thể </Text>
    <TouchableOpacity
      accessibilityRole="button"
      aria-disabled={secondsLeft > 0}
      disabled={secondsLeft > 0}
      style={styles.touchArea}
      onPress={onPress}
    >
      <Text style={[styles.text, styles.link, secondsLeft > 0 && styles.waiting]}>
        nhận qua tin nhắn SMS {secondsLeft > 0 && `(${secondsLeft}s)`}
      </Text>
    </TouchableOpacity>
  </View>
);

/** Around the link, so that a finger finds it. */
const TOUCH = ratioH(12);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'center',
    marginTop: 'auto',
    marginBottom: 16 - TOUCH,
  },
  text: { fontSize: ratioW(14), lineHeight: ratioW(20), fontVariant: ['tabular-nums'] },
  touchArea: { paddingVertical: TOUCH },
  link: { ...Fonts.BeVietnamProSemiBold, color: CommonColors.jade_green },
  waiting: { color: CommonColors.gray5 },
});
