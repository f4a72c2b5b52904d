import { ScrollView, StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { SoundRow } from './word-sounds';

/** How each sound of a word was said. It takes the room that is left, and scrolls. */
export const SoundTable = ({ rows }: { rows: SoundRow[] }) => (
  <View style={styles.table}>
    <View style={styles.row}>
      <Text size={14} style={[styles.narrow, styles.grey]}>
        Âm
      </Text>
      <Text size={14} style={[styles.narrow, styles.grey]}>
        IPA
      </Text>
      <Text size={14} style={[styles.wide, styles.grey]}>
        Bạn nói
      </Text>
    </View>
    <ScrollView>
      {rows.map(({ letter, sound, verdict, color, guide }, index) => (
        <View key={index} style={styles.row}>
          <Text size={16} weight="semibold" style={styles.narrow}>
            {letter}
          </Text>
          <Text size={16} style={styles.narrow}>
            {sound && `/${sound}/`}
          </Text>
          <View style={styles.wide}>
            <Text size={16} weight="semibold" style={{ color }}>
              {verdict}
            </Text>
            {!!guide && (
              <Text size={13} style={styles.guide}>
                {guide}
              </Text>
            )}
          </View>
        </View>
      ))}
    </ScrollView>
  </View>
);

const styles = StyleSheet.create({
  table: { flex: 1 },
  row: {
    flexDirection: 'row',
    paddingVertical: ratioW(12),
    borderBottomWidth: 1,
    borderBottomColor: CommonColors.border,
  },
  narrow: { flex: 1 },
  wide: { flex: 2.6 },
  grey: { color: CommonColors.gray4 },
  guide: { marginTop: ratioW(4), lineHeight: ratioW(19), color: CommonColors.text11 },
});
