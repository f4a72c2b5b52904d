import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';
import type { DiscoveryMission } from '../records';
import { MissionButton } from './MissionButton';

interface Props {
  mission: DiscoveryMission;
  onPress: () => void;
}

export function MissionItem({ mission, onPress }: Props) {
  const { name = '', mission_score = 0, current_quantity = 0, total_quantity = 0 } = mission;
  return (
    <View style={styles.card}>
      <View>
        <Image source={Pictures.img_point_user} style={styles.points} aria-hidden />
        <View style={styles.badge}>
          <Text size={10} weight="bold" style={styles.badgeText}>
            {`X${mission_score}`}
          </Text>
        </View>
      </View>
      <View style={styles.about}>
        <Text size={12} weight="medium" numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        <View style={styles.steps}>
          <MissionStepBar done={current_quantity} total={total_quantity} />
          <Text size={12} style={styles.count}>
            {`${current_quantity}/${total_quantity}`}
          </Text>
        </View>
      </View>
      <MissionButton status={mission.status} name={name} onPress={onPress} />
    </View>
  );
}

/** A progress bar of `total` segments, of which `done` are filled. */
function MissionStepBar({ done, total }: { done: number; total: number }) {
  return (
    <View style={styles.bar}>
      {Array.from({ length: Math.max(total, 1) }, (_, step) => (
        <View key={step} style={[styles.step, step < done && styles.doneStep]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    minHeight: ratioW(80),
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    paddingVertical: ratioW(8),
    paddingHorizontal: ratioW(12),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.white,
  },
  points: { width: ratioW(56), height: ratioW(56) },
  badge: {
    position: 'absolute',
    right: -ratioW(4),
    bottom: 0,
    paddingHorizontal: ratioW(5),
    borderRadius: ratioW(8),
    backgroundColor: CommonColors.text1,
  },
  badgeText: { lineHeight: ratioW(16), color: CommonColors.white },
  about: { flex: 1, gap: ratioW(6) },
  name: { lineHeight: ratioW(18) },
  steps: { flexDirection: 'row', alignItems: 'center', gap: ratioW(8) },
  count: { color: CommonColors.text2 },
  bar: {
    flexDirection: 'row',
    gap: 1,
    width: ratioW(72),
    height: ratioW(8),
    overflow: 'hidden',
    borderRadius: ratioW(4),
  },
  step: { flex: 1, backgroundColor: CommonColors.white1 },
  doneStep: { backgroundColor: CommonColors.jade_green },
});
