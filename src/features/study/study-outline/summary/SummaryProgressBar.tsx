import { StyleSheet, View } from 'react-native';

import { AnimationRegistry } from '#/assets/animations';
import { LinearProgress } from '#/components/progress/LinearProgress';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { DoneMark } from '../DoneMark';
import type { TopicProgress } from './progress';

const LINE = ratioW(272);
const GOAL = ratioW(34);
const LARGEST_MARK = ratioW(22);
const LEAST_GAP = ratioW(4);

/** The learner's way through a topic: a line with a mark for each lesson, which ends at the situation. */
export function SummaryProgressBar({ done, total, remaining, percent }: TopicProgress) {
  const size = Math.min(LARGEST_MARK, LINE / total - LEAST_GAP);

  return (
    <View style={[styles.bar, !total && styles.onlyGoal]}>
      <View style={styles.line}>
        <LinearProgress
          progress={percent}
          width="100%"
          height={1}
          color={CommonColors.green}
          unfilledColor={CommonColors.white_02}
        />
      </View>
      {Array.from({ length: total }, (_, index) => (
        <View key={index} style={styles.place}>
          {index < done ? (
            <DoneMark size={size} />
          ) : (
            <View testID="lesson-to-come" style={[styles.pending, round(size)]} />
          )}
        </View>
      ))}
      <View style={styles.end}>
        <View
          testID={remaining ? 'situation-goal' : 'situation-reached'}
          style={[styles.goal, round(GOAL), { left: -size / 2 }, !remaining && styles.reached]}
        >
          <AnimationPlayer source={AnimationRegistry.gift} style={styles.gift} />
        </View>
      </View>
    </View>
  );
}

const round = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: LINE,
    height: GOAL,
    marginRight: GOAL - LARGEST_MARK,
  },
  onlyGoal: { justifyContent: 'flex-end' },
  line: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  // A width of 0 centres each mark exactly on its point of the line.
  place: { width: 0, alignItems: 'center' },
  // A width of 0 lets the goal, which is larger than the marks, extend beyond the end of the line and not
  // towards the marks.
  end: { width: 0 },
  pending: {
    borderWidth: 2,
    borderColor: CommonColors.gray11,
    backgroundColor: CommonColors.blue1,
  },
  goal: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: CommonColors.yellow,
    backgroundColor: CommonColors.blue1,
  },
  gift: { width: ratioW(28), height: ratioW(28) },
  reached: { backgroundColor: CommonColors.yellow, boxShadow: `0 0 12px ${CommonColors.yellow}` },
});
