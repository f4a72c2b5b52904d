import { StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import type { ReportedSound } from '#/features/course/retention/records';
import { Liquid } from '#/features/profile/daily-profile/gauges/Liquid';
import { clipped } from '#/platform/drawing/clipped';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { hitSlop } from '#/theme/sizes';

interface Props {
  sound?: ReportedSound;
  isWeak?: boolean;
  isLarge?: boolean;
  /** Opens the sound's lesson. Without this, the gauge can't be pressed. */
  onPress?: () => void;
}

/** `ground` is the colour of the empty glass, `liquid` that of its content, and `ink` that of the score. */
const LOOKS = {
  good: { ground: '#75D9A5', liquid: ['#17B26A', '#47CD89'], ink: CommonColors.white },
  weak: { ground: '#FFF1F0', liquid: ['#FECDCA', '#FEE4E2'], ink: '#F04438' },
} as const;

/** A round glass that shows how well the learner says the sound: the better, the fuller. */
export function SoundGauge({ sound = {}, isWeak = false, isLarge = false, onPress }: Props) {
  const { ipa = '_', score = 0 } = sound;
  const size = ratioW(isLarge ? 82 : 60);
  const circle = [styles.circle, { width: size, height: size, borderRadius: size / 2 }];

  if (!score) {
    return (
      <View style={styles.place}>
        <View style={[circle, styles.empty]}>
          <Text size={16} weight="bold" style={styles.nothing}>
            %
          </Text>
        </View>
        <Text size={14}>_</Text>
      </View>
    );
  }
  const { ground, liquid, ink } = isWeak ? LOOKS.weak : LOOKS.good;
  const gauge = (
    <>
      <View style={[circle, clipped, { backgroundColor: ground }]}>
        <Liquid progress={score} colors={liquid} width={size} height={size} />
        <Text size={isLarge ? 20 : 16} weight="bold" style={{ color: ink }}>
          {`${score}%`}
        </Text>
      </View>
      <Text size={14} weight="semibold" style={styles.sign}>
        {`/${ipa}/`}
      </Text>
    </>
  );
  return onPress ? (
    <Pressable
      label={`Luyện âm /${ipa}/, ${score}%`}
      hitSlop={hitSlop}
      style={styles.place}
      onPress={onPress}
    >
      {gauge}
    </Pressable>
  ) : (
    <View style={styles.place}>{gauge}</View>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', gap: ratioW(8) },
  circle: { alignItems: 'center', justifyContent: 'center' },
  empty: { backgroundColor: '#F2F4F7' },
  nothing: { color: CommonColors.text10 },
  sign: { color: CommonColors.text9 },
});
