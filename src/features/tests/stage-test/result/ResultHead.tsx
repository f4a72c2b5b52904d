import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';

import { GradientText } from '#/components/graphics/GradientText';
import { Staged, useHasPassed } from '#/components/graphics/Staged';
import { Text } from '#/components/Text';
import { FeastPicture } from '#/features/lessons/lesson-results/components/FeastPicture';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { CommonSize, useNavPadding } from '#/theme/sizes';

import { Pictures } from '../pictures';
import { ScoreBadges } from './ScoreBadges';
import { springAt, type ResultTimes } from './timeline';

/** How far the head moves up after the learner has been praised. */
const RISE = ratioH(246) + CommonSize.heightTopWithoutIphoneX;

/** The visible height of the head after it has moved up. */
export const useHeadHeight = () => useNavPadding() + ratioW(178);

interface Props {
  score: number;
  times: ResultTimes;
  time: SharedValue<number>;
}

/**
 * The upper part of the result: the badges for the total score, in front of a night sky. It first covers
 * more than half of the screen, then moves up.
 */
export function ResultHead({ score, times, time }: Props) {
  const height = useHeadHeight();
  const { picture, praise, rise } = times;
  const isCelebrated = !!praise;
  const [letGo, gone] = rise;

  const rising = useAnimatedStyle(() => {
    const risen = isCelebrated ? springAt(time.value - letGo) : Number(time.value > letGo);
    return { transform: [{ translateY: RISE * (1 - risen) }] };
  });
  const leaving = useAnimatedStyle(() => ({
    opacity: 1 - Math.min(Math.max((time.value - letGo) / (gone - letGo), 0), 1),
  }));
  const isPraiseOver = useHasPassed(time, gone);

  return (
    <>
      <Animated.View style={[styles.head, { height: height + RISE }, rising]}>
        <Staged time={time} from={picture[0]} to={picture[1]} style={StyleSheet.absoluteFill}>
          <FeastPicture style={styles.sky} />
        </Staged>
        {praise && !isPraiseOver && (
          <Animated.View style={[styles.wow, leaving]}>
            <Staged time={time} from={praise[0]} to={praise[1]}>
              <Image source={Pictures.img_summary_cheer} style={styles.quibo} aria-hidden />
            </Staged>
          </Animated.View>
        )}
        <ScoreBadges score={score} time={time} />
      </Animated.View>
      {praise && !isPraiseOver && (
        <Animated.View style={[styles.praise, { top: height + RISE }, leaving]}>
          <Staged time={time} from={praise[0]} to={praise[1]} style={styles.words}>
            <GradientText
              size={32}
              weight="bold"
              colors={[CommonColors.jade_green, CommonColors.jade_green1]}
            >
              Tuyệt vời
            </GradientText>
            <Text size={16} style={styles.advice}>
              Thường xuyên ôn lại kiến thức để nâng hạng bạn nhé
            </Text>
          </Staged>
        </Animated.View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  head: {
    position: 'absolute',
    top: -RISE,
    left: 0,
    right: 0,
    justifyContent: 'flex-end',
    paddingBottom: ratioW(32),
    pointerEvents: 'none',
  },
  sky: { flex: 1 },
  wow: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  quibo: { width: ratioW(327), height: ratioW(231) },
  praise: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
  words: { alignItems: 'center', gap: ratioH(8), padding: ratioW(24) },
  advice: { lineHeight: ratioW(24), textAlign: 'center', color: CommonColors.gray4 },
});
