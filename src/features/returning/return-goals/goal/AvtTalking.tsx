import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  /** Quibo's main text. It may contain markup. */
  birdSaid?: string;
  /** How many minutes the learner has learned today. */
  birdSaidMinutes?: number;
  /** How many days are left until the learner has learned for a whole week. */
  birdSaidDays?: number;
  style?: StyleProp<ViewStyle>;
}

/** A bubble with what Quibo says. It is shown above him. */
export function AvtTalking({ birdSaid, birdSaidMinutes = 0, birdSaidDays = 0, style }: Props) {
  const lines = [
    birdSaidMinutes > 0 && `Hôm nay bạn đã học được ${birdSaidMinutes} phút rồi đó!`,
    birdSaid,
    birdSaidDays > 0 &&
      `Còn <JadeGreen>${birdSaidDays} ngày</JadeGreen> là được nguyên tuần. Cố gắng học đủ hết tuần này nha!`,
  ].filter((line): line is string => !!line);
  if (!lines.length) return null;

  return (
    <View style={[styles.bubble, style]}>
      <View style={styles.tail} />
      {lines.map((line) => (
        <GlobalLookupHighlightText key={line} size={16} style={styles.line}>
          {line}
        </GlobalLookupHighlightText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: {
    maxWidth: ratioW(280),
    gap: ratioW(8),
    paddingVertical: ratioW(16),
    paddingHorizontal: ratioW(20),
    borderRadius: ratioW(20),
    backgroundColor: CommonColors.white,
  },
  tail: {
    position: 'absolute',
    bottom: -ratioW(7),
    alignSelf: 'center',
    width: ratioW(16),
    height: ratioW(16),
    borderRadius: ratioW(3),
    backgroundColor: CommonColors.white,
    transform: [{ rotate: '45deg' }],
  },
  line: { lineHeight: ratioW(24), textAlign: 'center', color: CommonColors.text9 },
});
