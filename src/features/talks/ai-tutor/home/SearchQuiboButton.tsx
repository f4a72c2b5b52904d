import { StyleSheet } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { SEARCH_PLACEHOLDER } from '../search/placeholder';

export const openSearch = () => navigate(SCREEN_NAME.SEARCH_QUIBO_SCREEN);

/** A button that looks like a text field. It opens the search. */
export const SearchQuiboButton = () => (
  <Pressable style={styles.field} onPress={openSearch}>
    <Icon name="search" size={ratioW(24)} color={CommonColors.shadowText4} />
    <Text size={16} style={styles.text}>
      {SEARCH_PLACEHOLDER}
    </Text>
  </Pressable>
);

export const SEARCH_HEIGHT = ratioW(48);

const styles = StyleSheet.create({
  field: {
    height: SEARCH_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(8),
    marginHorizontal: ratioW(16),
    paddingHorizontal: ratioW(16),
    borderWidth: 1,
    borderRadius: SEARCH_HEIGHT / 2,
    borderColor: 'rgba(0, 0, 0, 0.10)',
    backgroundColor: CommonColors.white,
  },
  text: { color: CommonColors.gray17 },
});
