/*
 * Draws the top of the sentence screen: a sky backdrop, a back arrow, and the situation's
 * thumbnail beside its title. The pattern is undefined until it has loaded. The arrow and the
 * label don't depend on it, so the learner can leave at once.
 */
import { StyleSheet, View } from 'react-native';

import { leaveScreen } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { BackArrow } from '#/features/study/study-outline/BackArrow';
import { LessonPicture } from '#/features/study/study-outline/LessonPicture';
import { NightSky } from '#/features/study/study-outline/NightSky';
import { Pictures } from '#/features/study/study-outline/pictures';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import type { SentencePattern } from './requests';

/**
 * Created once outside the component, so each render passes the same array instead of a new one.
 */
const RINGS = [CommonColors.white];

/** The situation's picture and name. */
export function PatternHeader({ pattern }: { pattern?: SentencePattern }) {
  // Comes from a hook, so it is applied inline and can't move to the static styles below.
  const paddingTop = useNavPadding();

  return (
    <View style={{ paddingTop }}>
      <NightSky source={Pictures.bg_outline} />
      <BackArrow onLeave={leaveScreen} />
      <View style={styles.situation}>
        <LessonPicture uri={pattern?.lesson_thumbnail} size={72} rings={RINGS} />
        <View style={styles.texts}>
          <Text size={12} weight="semibold" style={styles.label}>
            TÌNH HUỐNG
          </Text>
          <Text role="heading" size={18} weight="bold" numberOfLines={3} style={styles.title}>
            {pattern?.title}
          </Text>
        </View>
      </View>
    </View>
  );
}

/**
 * The row has a minimum height so that it can grow. Three title lines of 25 take 75, and the gap
 * of 4 makes 79, already above 78 before the label is counted.
 */
const styles = StyleSheet.create({
  situation: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(16),
    minHeight: ratioW(78),
    marginHorizontal: ratioW(16),
    marginBottom: ratioW(40),
  },
  texts: { flex: 1, gap: ratioW(4) },
  label: { letterSpacing: 0.6, color: CommonColors.white4 },
  title: { lineHeight: ratioW(25), color: CommonColors.white },
});
