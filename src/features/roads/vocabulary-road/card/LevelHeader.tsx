import { StyleSheet, View } from 'react-native';

import { GlobalImage } from '#/components/loaders/GlobalImage';
import { Text } from '#/components/Text';
import type { LevelInfo } from '#/features/account/way-in/levels';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Placeholder } from './Placeholder';

/** The level's picture, number and name. Each of them has a placeholder while it is loading. */
export function LevelHeader({
  level: { thumbnail, level_view_id, level_name },
  isLoading,
}: {
  level: LevelInfo;
  isLoading: boolean;
}) {
  const Missing = isLoading ? Placeholder : View;

  return (
    <View style={styles.row}>
      {thumbnail ? (
        <GlobalImage source={thumbnail} contentFit="contain" style={styles.picture} />
      ) : (
        <Missing style={styles.picture} />
      )}
      <View style={styles.texts}>
        {level_view_id ? (
          <Text size={14} style={styles.viewId}>
            {level_view_id}
          </Text>
        ) : (
          <Missing style={styles.number} />
        )}
        {level_name ? (
          <Text size={20} weight="bold" style={styles.title}>
            {level_name}
          </Text>
        ) : (
          <Missing style={styles.name} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: ratioW(16) },
  picture: { width: ratioW(82), height: ratioW(77) },
  texts: { flex: 1, gap: ratioW(4) },
  number: { width: ratioW(82), height: ratioW(20) },
  name: { width: '100%', maxWidth: ratioW(200), height: ratioW(30) },
  viewId: { lineHeight: ratioW(20), color: CommonColors.gray12 },
  title: { lineHeight: ratioW(28), color: CommonColors.blue1 },
});
