/*
 * Draws a round button that floats in the top right corner of its parent and opens the topic
 * search. A press is first reported to analytics, then the parent may react through
 * `handleInActiveAllItem`, and navigation comes last.
 */
import { StyleSheet } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { navigate } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

export const SearchButton = ({ handleInActiveAllItem }: { handleInActiveAllItem?: () => void }) => (
  <Pressable
    label="Tìm tình huống"
    style={styles.button}
    onPress={() => {
      trackPress(SCREEN_TRACKING.LEARN_FEED, 'search');
      // Runs before the search screen opens. A parent with nothing to do can leave it out.
      handleInActiveAllItem?.();
      navigate(SCREEN_NAME.SEARCH_LEARNFEED_SCREEN);
    }}
  >
    <Icon name="search" size={ratioW(22)} color={CommonColors.jade_green} />
  </Pressable>
);

/**
 * The radius is half of this, which makes the square a circle.
 */
const SIZE = ratioW(40);

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: ratioW(12),
    right: ratioW(12),
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: CommonColors.white,
    boxShadow: `0 2px 8px ${CommonColors.shadow}`,
  },
});
