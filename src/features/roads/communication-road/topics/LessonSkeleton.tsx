import { StyleSheet, View } from 'react-native';

import { Shimmer } from '#/components/loaders/Shimmer';
import { Picture } from '#/platform/drawing/picture';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';

export const LessonSkeleton = ({ count = 1 }: { count?: number }) => (
  <View accessible role="progressbar" aria-label="Đang tải bài học">
    {Array.from({ length: count }, (_, index) => (
      <View key={index} style={[styles.row, index < count - 1 && styles.separated]}>
        <Picture source={Pictures.on_boading_avatar_skeleton} style={styles.picture} />
        <View style={styles.texts}>
          <Shimmer style={styles.bar} />
          <Shimmer style={[styles.bar, styles.shorter]} />
        </View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  // The height of a `LessonRow`, so that the panel hardly changes its height when the lessons have loaded.
  row: { height: ratioW(64) + 36, flexDirection: 'row', alignItems: 'center', gap: ratioW(12) },
  separated: { borderBottomWidth: 1, borderColor: CommonColors.white5 },
  picture: { width: ratioW(68), height: ratioW(68) },
  texts: { flex: 1 },
  bar: { flex: 0, height: 20, borderRadius: 10 },
  shorter: { width: '95%', marginTop: ratioW(4) },
});
