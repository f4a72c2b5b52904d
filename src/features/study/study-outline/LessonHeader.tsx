import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import { BackArrow } from './BackArrow';
import { LessonPicture } from './LessonPicture';
import { NightSky } from './NightSky';
import { MARGIN } from './outline/look';
import { Pictures } from './pictures';

const RINGS = [CommonColors.white];

interface Props {
  /** Undefined while the lesson loads. */
  lesson?: { lesson_name_en?: string; lesson_thumbnail?: string };
  /** A short text above the lesson's name. */
  label?: string;
  /** How far the picture in the background reaches below the header, in points. */
  overhang: number;
  onLeave: () => void;
}

/**
 * A header with the lesson's picture and name. It keeps its height while they load, so that nothing below it
 * jumps.
 */
export function LessonHeader({ lesson, label, overhang, onLeave }: Props) {
  const paddingTop = useNavPadding();

  return (
    <View style={{ paddingTop }}>
      <NightSky source={Pictures.bg_outline} overhang={overhang} />
      <BackArrow onLeave={onLeave} />
      <View style={styles.lesson}>
        {lesson && (
          <>
            <LessonPicture uri={lesson.lesson_thumbnail} size={80} rings={RINGS} />
            <View style={styles.texts}>
              {!!label && (
                <Text size={12} weight="bold" style={styles.label}>
                  {label.toUpperCase()}
                </Text>
              )}
              <Text role="heading" size={20} weight="bold" numberOfLines={3} style={styles.name}>
                {lesson.lesson_name_en}
              </Text>
            </View>
          </>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  lesson: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: MARGIN,
    height: ratioW(88),
    paddingHorizontal: MARGIN,
  },
  texts: { flex: 1 },
  label: { color: CommonColors.orange1 },
  name: { lineHeight: ratioW(28), color: CommonColors.white },
});
