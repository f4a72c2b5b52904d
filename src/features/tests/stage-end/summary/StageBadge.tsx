import { StyleSheet, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  type SharedValue,
} from 'react-native-reanimated';

import { Gradient } from '#/components/graphics/Gradient';
import { Text } from '#/components/Text';
import { useRoadInFront } from '#/features/course/learn-feed/roads';
import { Image } from '#/platform/drawing/image';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioBelow189, ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';

const ICONS = [
  Pictures.ic_stage_0,
  Pictures.ic_stage_1,
  Pictures.ic_stage_2,
  Pictures.ic_stage_3,
  Pictures.ic_stage_4,
  Pictures.ic_stage_5,
];

/** The stage's badge, inside a wreath. It pops up, and its text "Đã hoàn thành" ("Completed") soon fades. */
export function StageBadge({ intro }: { intro: SharedValue<number> }) {
  const { slice } = useRoadInFront();
  const { completeStage, selectedStageIndex } = useSelector((state) => state[slice]);
  const place = selectedStageIndex ?? 1;

  const popping = useAnimatedStyle(() => {
    const scale = interpolate(
      intro.value,
      [0, 0.2, 1.4, 1.6],
      [0.2, 1.15, 1.15, 1],
      Extrapolation.CLAMP,
    );
    return { transform: [{ scale }] };
  });
  const fading = useAnimatedStyle(() => ({
    opacity: interpolate(intro.value, [0, 1.5], [1, 0], Extrapolation.CLAMP),
  }));

  return (
    <Animated.View style={[styles.badge, popping]}>
      <Image source={Pictures.completeCourse} style={StyleSheet.absoluteFill} />
      <Gradient
        colors={[CommonColors.blue1, 'rgba(37, 50, 85, 0)']}
        angle={180}
        style={styles.sky}
      />
      <Image source={ICONS[place - 1] ?? Pictures.ic_stage_4} style={styles.icon} />
      <View style={styles.texts}>
        <Text size={14} weight="semibold" style={styles.place}>
          CHẶNG {place}
        </Text>
        <Text accessibilityRole="header" size={20} weight="bold" style={styles.name}>
          {completeStage?.stage_name || 'Khởi Động'}
        </Text>
        <Animated.View style={fading}>
          <Text size={14} weight="medium" style={styles.done}>
            Đã hoàn thành
          </Text>
        </Animated.View>
      </View>
    </Animated.View>
  );
}

const ICON = ratioW(112);

const styles = StyleSheet.create({
  badge: {
    width: '100%',
    aspectRatio: 750 / 680,
    alignItems: 'center',
    // On a short screen, the pages cover the badge's last line of text, which has faded by then.
    marginBottom: ratioBelow189 ? ratioW(-16) : 0,
  },
  // Fades out the top of the picture's rays. Their edge would otherwise be visible until the badge has
  // risen.
  sky: { position: 'absolute', top: 0, width: '100%', height: ratioW(64) },
  // Centres the icon in the wreath.
  icon: { position: 'absolute', top: ratioW(150) - ICON / 2, width: ICON, height: ICON },
  texts: { position: 'absolute', bottom: 0, width: ratioW(320), alignItems: 'center' },
  place: { lineHeight: ratioW(20), color: CommonColors.jade_green1 },
  name: { lineHeight: ratioW(26), color: CommonColors.white, textAlign: 'center' },
  done: { lineHeight: ratioW(22), color: CommonColors.white },
});
