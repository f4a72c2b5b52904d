import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import type { LevelInfo, LevelMission } from '#/features/account/way-in/levels';
import { MissionProgress } from '#/features/course/learn-feed/components/MissionProgress';
import type { Road } from '#/features/course/learn-feed/roads';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { canRelearn } from './missions';
import { RelearnButton } from './RelearnButton';

interface Props {
  road: Road;
  item: LevelMission;
  levelInfo: LevelInfo;
  /** Whether all missions of the level are done. Only then can the learner repeat this one. */
  isDoneMission: boolean;
  /** Whether an overlay is about to point out this mission. The mission then has an icon. */
  isMarked: boolean;
  /** The view with the mission's name and progress, without its button. */
  ref?: Ref<View>;
}

/** A mission on its level's card. */
export const Item = ({ road, item, levelInfo, isDoneMission, isMarked, ref }: Props) => (
  <View style={styles.row}>
    <View ref={ref} style={styles.mission}>
      <View style={styles.title}>
        <Text size={16} weight="semibold" style={styles.label}>
          {item.type_learn}
        </Text>
        {isMarked && <Icon name="sparkles" size={ratioW(18)} color={CommonColors.orange4} filled />}
      </View>
      <MissionProgress mission={item} />
    </View>
    {isDoneMission && canRelearn(item) && (
      <RelearnButton road={road} levelInfo={levelInfo} item={item} />
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: ratioW(12) },
  mission: { flex: 1, alignItems: 'flex-start', gap: ratioW(6) },
  title: { flexDirection: 'row', alignItems: 'center', gap: 30 },
  label: { flexShrink: 1, lineHeight: ratioW(22), color: CommonColors.gray1 },
});
