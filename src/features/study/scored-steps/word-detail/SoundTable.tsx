/*
 * Draws prepared sound rows in three columns: the letters, the IPA sign, and the verdict with an
 * optional guide below it. The headings are outside the `ScrollView`, so they stay in place while
 * the rows scroll, and they share the column styles with the rows, which keeps both aligned.
 * `isLarge` selects the text sizes and also darkens the headings and guides.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { SoundRow } from './word-sounds';

interface Props {
  rows: SoundRow[];
  /** Whether the table is on a screen of its own, with larger texts. */
  isLarge?: boolean;
}

const SMALL = { heading: 14, letter: 16, guide: 13, weight: 'semibold' } as const;
const LARGE = { heading: 16, letter: 24, guide: 16, weight: 'bold' } as const;

/**
 * A table that shows how well the learner said each sound of a word. It fills the remaining space, and
 * scrolls.
 */
export function SoundTable({ rows, isLarge = false }: Props) {
  // `letter` and `guide` are renamed because every row has fields with the same names.
  const { heading, letter: size, guide: guideSize, weight } = isLarge ? LARGE : SMALL;
  // Headings get a weight only in the large table. In the small one, just the letters and verdicts
  // are semibold.
  const title = { size: heading, weight: isLarge ? weight : undefined } as const;
  const titleStyle = isLarge ? styles.dark : styles.grey;
  // Follows the size of the guide: 13 * 1.46 = 18.98 or 16 * 1.46 = 23.36, before `ratioW` is
  // applied.
  const lineHeight = ratioW(guideSize * 1.46);

  return (
    <View style={styles.table}>
      <View style={styles.row}>
        <Text {...title} style={[styles.narrow, titleStyle]}>
          Âm
        </Text>
        <Text {...title} style={[styles.narrow, titleStyle]}>
          IPA
        </Text>
        <Text {...title} style={[styles.wide, titleStyle]}>
          Bạn nói
        </Text>
      </View>
      <ScrollView>
        {rows.map(({ letter, sound, verdict, color, guide }, index) => (
          <View key={index} style={styles.row}>
            <Text size={size} weight={weight} style={styles.narrow}>
              {letter}
            </Text>
            <Text size={size} style={styles.narrow}>
              {sound && `/${sound}/`}
            </Text>
            <View style={styles.wide}>
              <Text size={size} weight={weight} style={{ color }}>
                {verdict}
              </Text>
              {!!guide && (
                <Text
                  size={guideSize}
                  style={[styles.guide, isLarge && styles.dark, { lineHeight }]}
                >
                  {guide}
                </Text>
              )}
            </View>
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * `table` needs a parent of limited height, or the rows would have nothing to scroll in.
 */
const styles = StyleSheet.create({
  table: { flex: 1 },
  row: {
    flexDirection: 'row',
    paddingVertical: ratioW(12),
    borderBottomWidth: 1,
    borderBottomColor: CommonColors.border,
  },
  narrow: { width: ratioW(67.5) },
  wide: { flex: 1 },
  grey: { color: CommonColors.gray4 },
  dark: { color: CommonColors.shadowText },
  guide: { marginTop: ratioW(4), color: CommonColors.text11 },
});
