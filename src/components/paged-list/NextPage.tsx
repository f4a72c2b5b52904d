/*
 * Draws the strip after the last row in one of two forms: a spinner, or a pressable line that
 * calls `onRetry`. It keeps no state, so the caller decides when it appears and which form it
 * takes.
 */
import { StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Icon } from '../graphics/Icon';
import { Spinner } from '../loaders/Spinner';
import { Pressable } from '../Pressable';
import { Text } from '../Text';

/** Shown at the end of a list while the next page loads, or when it has failed to load. */
export function NextPage({ isFailed, onRetry }: { isFailed: boolean; onRetry: () => void }) {
  // `PagedList` also renders this while `next` is still `due`, so the spinner doesn't prove that a
  // request is under way.
  if (!isFailed) {
    return (
      <View style={styles.place}>
        <Spinner size={ratioW(24)} color={CommonColors.jade_green} />
      </View>
    );
  }
  return (
    <Pressable activeOpacity={0.5} style={styles.place} onPress={onRetry}>
      <Icon name="refresh" size={ratioW(18)} color={CommonColors.gray4} />
      <Text size={14} weight="semibold" style={styles.text}>
        Chưa tải thêm được. Thử lại
      </Text>
    </Pressable>
  );
}

/**
 * Both forms share the fixed height of `place`, so a failure or a retry doesn't change the content
 * height of the list.
 */
const styles = StyleSheet.create({
  place: {
    height: ratioW(64),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(8),
  },
  text: { color: CommonColors.gray4 },
});
