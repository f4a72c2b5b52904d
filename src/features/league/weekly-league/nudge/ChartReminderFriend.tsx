import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';

import { AnimationRegistry } from '#/assets/animations';
import { Gradient } from '#/components/graphics/Gradient';
import { Text } from '#/components/Text';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { AvatarRow } from './AvatarRow';
import { STEPS, useClimb } from './use-climb';

/** One of the learners whose scores are compared. */
export interface ChartReminderEntry {
  /** Whether this is the learner who is using the app. The others are friends. */
  isUser: boolean;
  userName?: string;
  /** The score, from 0 to 100. */
  percent?: number;
  avatar?: string;
}

interface Props {
  /** The learner with the highest score comes first. */
  userInfor: ChartReminderEntry[];
  /** The score whose column has the full height. */
  maxValue: number;
  width?: number;
  columnWidth?: number;
  columnHeight?: number;
  isShowAvatar?: boolean;
  lineColor?: string;
}

/** A chart of two learners' scores. The columns grow side by side. */
export function ChartReminderFriend({
  userInfor,
  maxValue,
  width = ratioW(213),
  columnWidth = ratioW(64),
  columnHeight = ratioW(167),
  isShowAvatar = true,
  lineColor = '#FFCA7F',
}: Props) {
  const { climbed, isOver } = useClimb();

  return (
    <View style={[styles.chart, { width }]}>
      <View style={[styles.columns, { height: columnHeight + HEADROOM }]}>
        {userInfor.map(({ percent = 0 }, place) => (
          <Column
            key={place}
            percent={percent}
            width={columnWidth}
            // `maxValue` is 0 if nobody has scored yet.
            height={maxValue ? (columnHeight * percent) / maxValue : 0}
            climbed={climbed}
            isLeading={place === 0}
            isCheered={place === 0 && isOver}
          />
        ))}
      </View>
      <View style={[styles.line, { backgroundColor: lineColor }]} />
      {isShowAvatar && <AvatarRow userInfor={userInfor} columnWidth={columnWidth} />}
    </View>
  );
}

interface ColumnProps {
  percent: number;
  width: number;
  height: number;
  climbed: SharedValue<number>;
  isLeading: boolean;
  isCheered: boolean;
}

function Column({ percent, width, height, climbed, isLeading, isCheered }: ColumnProps) {
  const growing = useAnimatedStyle(() => ({
    height: Math.max(0, (height * climbed.value) / STEPS),
  }));
  /** Fades the score in while the column finishes growing. */
  const appearing = useAnimatedStyle(() => ({
    opacity: Math.min(Math.max(0, 1 - 2 * (STEPS - climbed.value)), 1),
  }));

  return (
    <View style={{ width }}>
      {/* The learner's picture covers the foot of the column. If the column is low, the margin keeps its
          score above the picture. */}
      <Animated.View style={[appearing, { marginBottom: Math.max(0, PICTURE_TOP - height) }]}>
        <Text size={16} weight="bold" style={[styles.percent, isLeading && styles.leading]}>
          {`${percent}%`}
        </Text>
      </Animated.View>
      <Animated.View style={growing}>
        <Gradient colors={isLeading ? LEADING : FOLLOWING} angle={180} style={styles.bar} />
      </Animated.View>
      {isCheered && (
        <AnimationPlayer
          source={AnimationRegistry.nudge_animation}
          style={[styles.cheers, { left: (width - CHEERS) / 2 }]}
        />
      )}
    </View>
  );
}

/** The space above the highest column, for its score and the animation on top of it. */
const HEADROOM = ratioW(88);

/** How far a learner's picture reaches above the line on which the columns stand. */
const PICTURE_TOP = ratioW(24);

const LEADING = ['#FB8901', '#FFA800'];
const FOLLOWING = ['#F1E2D8', '#F1E2D8'];
const CHEERS = ratioW(180);

const styles = StyleSheet.create({
  chart: { alignItems: 'center', marginVertical: ratioW(8) },
  columns: { flexDirection: 'row', alignItems: 'flex-end', gap: ratioW(4) },
  line: { alignSelf: 'stretch', height: 1 },
  percent: { color: CommonColors.text6, textAlign: 'center' },
  leading: { color: '#FB8901' },
  bar: { flex: 1, borderTopLeftRadius: ratioW(8), borderTopRightRadius: ratioW(8) },
  cheers: { position: 'absolute', top: -ratioW(80), width: CHEERS, height: CHEERS },
});
