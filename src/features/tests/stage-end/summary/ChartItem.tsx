import { StyleSheet, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  type SharedValue,
} from 'react-native-reanimated';

import { useTimeline } from '#/components/graphics/Staged';
import { Text } from '#/components/Text';
import { useRoadInFront } from '#/features/course/learn-feed/roads';
import type { StageVocabCount } from '#/features/course/learn-feed/store/road';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

/** The height of the highest bar, which represents all words of the road. */
export const HIGHEST = ratioW(125);

/** When the bar grows, and when its label pops up afterwards, in seconds since the chart was mounted. */
const GROWING = [1.5, 2.5];
const LABEL = [2.5, 3];
const TIMELINE = { length: 3, duration: 3000 };

interface Props {
  item: StageVocabCount;
  /** The height to which the bar grows. */
  maxHeight: number;
}

/** The bar of one stage. It represents all words up to the end of that stage. */
export function ChartItem({ item, maxHeight }: Props) {
  const { slice } = useRoadInFront();
  const selected = Number(useSelector((state) => state[slice].selectedStageId));
  const { stage_id, stage_order, vocab_quantity } = item;
  const [time] = useTimeline(TIMELINE);

  const growing = useAnimatedStyle(() => ({
    height: interpolate(time.value, GROWING, [0, maxHeight], Extrapolation.CLAMP),
  }));

  return (
    <View style={styles.column}>
      {stage_id <= selected && <Label time={time} text={`+ ${vocab_quantity}`} />}
      <Animated.View
        testID="bar"
        style={[styles.bar, { backgroundColor: colorOf(stage_id, selected) }, growing]}
      />
      <View style={styles.foot}>
        <Text size={10} weight="medium" style={styles.name}>
          CHẶNG {stage_order}
        </Text>
      </View>
    </View>
  );
}

function colorOf(stage: number, selected: number) {
  if (stage === selected) return CommonColors.orange4;
  return stage < selected ? CommonColors.orange7 : CommonColors.border;
}

function Label({ time, text }: { time: SharedValue<number>; text: string }) {
  const popping = useAnimatedStyle(() => {
    const shown = interpolate(time.value, LABEL, [0, 1], Extrapolation.CLAMP);
    return { opacity: shown, transform: [{ scale: shown }] };
  });
  return (
    <Animated.View style={popping}>
      <Text size={12} weight="semibold" style={styles.label}>
        {text}
      </Text>
    </Animated.View>
  );
}

/** The width of a bar. Five bars fill the card. */
const WIDTH = (CommonSize.srcWidth - ratioW(120)) * 0.2 - ratioW(2);

const styles = StyleSheet.create({
  column: { width: WIDTH, alignItems: 'center' },
  label: { lineHeight: ratioW(20), color: CommonColors.orange4 },
  bar: {
    width: '100%',
    borderTopLeftRadius: ratioW(8),
    borderTopRightRadius: ratioW(8),
  },
  foot: { height: ratioW(56), justifyContent: 'center' },
  name: { width: ratioW(60), textAlign: 'center', transform: [{ rotate: '-45deg' }] },
});
