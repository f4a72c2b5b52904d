import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import type { LearnFeedProgress } from '#/features/account/accounts/store/statistic';
import { useStatistic } from '#/features/account/accounts/use-statistic';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { LineProgress } from './LineProgress';
import { Pin } from './Pin';
import { stagesOf, totalOf } from './stages';

const WAIT_MS = 800;
const MOVE_MS = 800;

/** How far the learner has come on the road. */
export function Progress() {
  const progress = useStatistic('learn_feed_progress');
  return progress ? <Road progress={progress} /> : null;
}

function Road({ progress }: { progress: LearnFeedProgress }) {
  const { complete_level = 0, current_level = 0 } = progress;
  const stages = stagesOf(progress);
  const { filled, hasArrived } = useWalk(complete_level, current_level, stages.length);

  return (
    <View style={styles.block}>
      <Text size={18} weight="bold">
        Tiến độ
      </Text>
      <View style={styles.line}>
        {stages.map((stage) => (
          <LineProgress
            key={stage.begin}
            {...stage}
            animateValue={filled}
            iconPercent={current_level}
            iconPosition={<Pin />}
            isIconPosition={hasArrived}
          />
        ))}
        <View style={styles.goal}>
          <Icon name="flag" size={ratioW(16)} color={CommonColors.white} />
        </View>
      </View>
      <View style={styles.row}>
        <Text size={16} weight="bold">
          {complete_level} level
        </Text>
        <Text size={16} weight="bold">
          {totalOf(progress)} level
        </Text>
      </View>
      <View style={styles.row}>
        <Text size={12} style={styles.note}>
          đã hoàn thành
        </Text>
        <Text size={12} style={styles.note}>
          để đạt trình độ B1
        </Text>
      </View>
    </View>
  );
}

/**
 * Fills the progress bar up to the completed levels. Then `hasArrived` becomes true, and a pin marks the
 * learner's current level.
 */
function useWalk(completed: number, current: number, stageCount: number) {
  const filled = useSharedValue(0);
  const [hasArrived, setArrived] = useState(false);

  useEffect(() => {
    const arrive = () => setArrived(true);
    filled.set(
      withDelay(
        WAIT_MS,
        withTiming(completed, { duration: MOVE_MS }, (isWhole) => {
          if (isWhole) scheduleOnRN(arrive);
        }),
      ),
    );
    return () => setArrived(false);
  }, [filled, completed, current, stageCount]);

  return { filled, hasArrived };
}

const GOAL = ratioW(30);

const styles = StyleSheet.create({
  block: { height: ratioH(146), paddingHorizontal: 34, justifyContent: 'center' },
  line: {
    flexDirection: 'row',
    gap: ratioH(2),
    marginTop: ratioH(36),
    marginBottom: ratioH(14),
  },
  goal: {
    position: 'absolute',
    right: ratioH(-15),
    top: ratioH(4) - GOAL / 2,
    width: GOAL,
    height: GOAL,
    borderRadius: GOAL / 2,
    borderWidth: 2,
    borderColor: CommonColors.white,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.jade_green,
  },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  note: { opacity: 0.8 },
});
