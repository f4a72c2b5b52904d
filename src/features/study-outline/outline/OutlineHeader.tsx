/*
 * Draws the head of the outline: the night sky, the back arrow and, once an outline is given, the
 * lesson's picture and name. The row of the lesson has a fixed height and is rendered even when
 * empty, which keeps the pages below in place. The sky's overhang is taken from the tab band's
 * height, so the two change together.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import type { LessonOutline } from '#/features/study-requests/outline';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import { BackArrow } from '../BackArrow';
import { LessonPicture } from '../LessonPicture';
import { NightSky } from '../NightSky';
import { Pictures } from '../pictures';
import { MARGIN } from './look';
import { BAND_HEIGHT } from './PartTabs';
import { leaveOutline } from './ways';

/**
 * Made once outside the component, so that each render passes the same array.
 */
const RINGS = [CommonColors.white];

/** The lesson's picture and name. It is as high without them, so that nothing jumps when they come. */
export function OutlineHeader({ outline }: { outline?: LessonOutline }) {
  const paddingTop = useNavPadding();

  return (
    <View style={{ paddingTop }}>
      <NightSky source={Pictures.bg_outline} overhang={BAND_HEIGHT} />
      <BackArrow onLeave={leaveOutline} />
      <View style={styles.lesson}>
        {outline && (
          <>
            <LessonPicture uri={outline.lesson_thumbnail} size={80} rings={RINGS} />
            <Text role="heading" size={20} weight="bold" numberOfLines={3} style={styles.name}>
              {outline.lesson_name_en}
            </Text>
          </>
        )}
      </View>
    </View>
  );
}

/**
 * The name may take three lines of 28, which is 84 and fits the row's 88.
 */
const styles = StyleSheet.create({
  lesson: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: MARGIN,
    height: ratioW(88),
    paddingHorizontal: MARGIN,
  },
  name: { flex: 1, lineHeight: ratioW(28), color: CommonColors.white },
});
