/*
 * Shows an icon and a message that together form one pressable area, centred in the space of the
 * parent. The component keeps no state: the owner starts the loading in `handleReload` and decides
 * when to replace the prompt. Without that callback, a press does nothing.
 */
import { StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Icon } from '../graphics/Icon';
import { Pressable } from '../Pressable';
import { Text } from '../Text';

/** Replaces content that has failed to load. A press loads it again. */
export const GlobalError = ({ handleReload }: { handleReload?: () => void }) => (
  <View style={styles.place}>
    <Pressable
      label="Thử lại"
      activeOpacity={0.5}
      style={styles.reload}
      onPress={() => handleReload?.()}
    >
      <Icon name="refresh" size={ratioW(30)} color={CommonColors.gray2} />
      <Text size={18} weight="semibold" style={styles.text}>
        {'The Lumora có chút vấn đề rồi.\nBạn ấn thử lại nha 🙁'}
      </Text>
    </Pressable>
  </View>
);

/**
 * `flex: 1` takes its height from the parent.
 */
const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  reload: { alignItems: 'center', gap: ratioW(20), padding: ratioW(16) },
  text: { color: CommonColors.gray2, textAlign: 'center' },
});
