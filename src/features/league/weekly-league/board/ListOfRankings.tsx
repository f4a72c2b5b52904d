import type { ReactElement } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { GroupBand, ItemRank } from '../position/ItemRank';
import { layoutsOf } from '../position/layouts';
import type { Line } from '../position/standing';

interface Props {
  lines: Line[];
  head: ReactElement;
  headHeight: number;
  empty: ReactElement;
  ownId?: number | string;
  onPress: (user_id: number) => void;
}

/** The learners below the podium. The title of a group sticks to the top until the next one replaces it. */
export function ListOfRankings({ lines, head, headHeight, empty, ownId, onPress }: Props) {
  const { paddingBottom } = useSafeAreaPadding();
  const layouts = layoutsOf(lines, headHeight);
  // Each index is one higher than in `lines`, because `stickyHeaderIndices` counts the head as the first
  // row.
  const bands = lines.flatMap(({ row }, index) => (row ? [] : index + 1));

  return (
    <FlatList
      data={lines}
      renderItem={({ item: { row, group } }) =>
        row ? (
          <ItemRank
            row={row}
            group={group}
            isOwn={row.user_id === ownId}
            ownColor={CommonColors.orange4}
            onPress={() => onPress(row.user_id)}
          />
        ) : (
          <View style={styles.band}>
            <GroupBand group={group} />
          </View>
        )
      }
      getItemLayout={(_, index) => layouts[index]!}
      stickyHeaderIndices={bands}
      ListHeaderComponent={head}
      ListEmptyComponent={empty}
      contentContainerStyle={{ paddingBottom: paddingBottom + ratioW(16) }}
      bounces={false}
      showsVerticalScrollIndicator={false}
    />
  );
}

const styles = StyleSheet.create({
  // Hides the rows that scroll under the title.
  band: { backgroundColor: CommonColors.white },
});
