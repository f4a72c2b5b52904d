import { StyleSheet } from 'react-native';

import { Gradient } from '#/components/graphics/Gradient';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** The badge for each known tag. A topic with another tag gets no badge. */
export const STATE_ITEM: Partial<
  Record<string, { title: string; colors: [string, string]; shadow: string }>
> = {
  NEW: { title: 'Mới', colors: ['#FA9941', '#FFA800'], shadow: '#FFA800' },
  LEARNED: { title: 'ĐÃ HỌC', colors: ['#34C659', '#6AD686'], shadow: '#6AD686' },
  UPCOMING: { title: 'SẮP RA MẮT', colors: ['#00B2FF', '#40C5FF'], shadow: '#40C5FF' },
};

/** A badge on the upper edge of a topic's card. */
export function TagBadge({ tag = '' }: { tag?: string }) {
  const state = STATE_ITEM[tag];
  if (!state) return null;
  return (
    <Gradient
      colors={state.colors}
      angle={180}
      style={[styles.badge, { boxShadow: `0 2px 6px ${state.shadow}` }]}
    >
      <Text size={8} weight="semibold" style={styles.text}>
        {state.title.toLocaleUpperCase()}
      </Text>
    </Gradient>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: ratioW(-2),
    right: ratioW(12),
    height: ratioW(18),
    justifyContent: 'center',
    paddingHorizontal: ratioW(7),
    borderBottomLeftRadius: ratioW(6),
    borderBottomRightRadius: ratioW(6),
  },
  text: { color: CommonColors.white },
});
