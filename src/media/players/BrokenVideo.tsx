import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  text?: string;
  /** Shows a button to try again. Leave it out if there is no file to load. */
  onReload?: () => void;
}

/** A message in place of a video that can't be played. Its text is white, for a dark background. */
export const BrokenVideo = ({
  text = 'Chưa phát được video này.\nBạn học tiếp nhé!',
  onReload,
}: Props) => (
  <View pointerEvents="box-none" style={styles.place}>
    <Text accessibilityLiveRegion="polite" size={16} style={styles.text}>
      {text}
    </Text>
    {onReload && (
      <Pressable style={styles.reload} onPress={onReload}>
        <Icon name="refresh" size={ratioW(20)} color={CommonColors.white} />
        <Text size={14} weight="semibold" style={styles.text}>
          Thử lại
        </Text>
      </Pressable>
    )}
  </View>
);

const styles = StyleSheet.create({
  place: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(16),
  },
  text: { lineHeight: ratioW(24), textAlign: 'center', color: CommonColors.white },
  reload: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(8),
    height: ratioW(44),
    paddingHorizontal: ratioW(20),
    borderRadius: ratioW(22),
    backgroundColor: CommonColors.white_02,
  },
});
