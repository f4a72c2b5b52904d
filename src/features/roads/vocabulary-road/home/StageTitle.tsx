import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Shimmer } from '#/components/loaders/Shimmer';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import type { Road } from '#/features/course/learn-feed/roads';
import { navigate } from '#/services/navigation';
import { useShallowEqualSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

/** The name of the selected stage, as a button that opens the map of all stages. */
export function StageTitle({ road, isLoading }: { road: Road; isLoading: boolean }) {
  const title = useShallowEqualSelector((root) => {
    const state = root[road.slice];
    const stage = state.stages.find(({ id }) => id === state.selectedStageId);
    const situation = stage?.situations?.find(({ id }) => id === state.situation_id);
    return stage?.name || situation?.name;
  });

  return (
    <View style={styles.row}>
      {title ? (
        <Pressable
          hitSlop={20 - TOUCH_MARGIN}
          style={styles.button}
          onPress={() => navigate(SCREEN_NAME.MAPS_SCREEN)}
        >
          <Text numberOfLines={1} size={20} weight="semibold" style={styles.title}>
            {title}
          </Text>
          <View style={styles.badge}>
            <Icon name="down" size={ratioW(18)} color={CommonColors.jade_green} />
          </View>
        </Pressable>
      ) : (
        isLoading && <Shimmer style={styles.placeholder} />
      )}
    </View>
  );
}

const TOUCH_MARGIN = 8;

const styles = StyleSheet.create({
  row: {
    height: ratioH(32) + 2 * TOUCH_MARGIN,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: ratioW(16),
  },
  placeholder: { flex: 0, width: ratioW(222), height: ratioH(32), borderRadius: ratioW(8) },
  button: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(8),
    padding: TOUCH_MARGIN,
  },
  title: { flexShrink: 1, color: CommonColors.blue1 },
  badge: {
    width: ratioW(26),
    height: ratioW(26),
    borderRadius: ratioW(13),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.white,
  },
});
