import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Images } from '#/assets/images';
import { Text } from '#/components/Text';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

interface Props {
  /** The progress, from 0 to 1. */
  share: number;
  style?: StyleProp<ViewStyle>;
}

/** The loading screen for a video or for an animated character, with a progress bar. */
export const DownloadScreen = ({ share, style }: Props) => (
  <View style={[styles.screen, style]}>
    <Image source={Images.loading_bg} style={StyleSheet.absoluteFill} />
    <View
      accessibilityRole="progressbar"
      accessibilityLabel="Đang tải"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(share * 100)}
      style={styles.bar}
    >
      <View style={[styles.come, { width: `${share * 100}%` }]} />
      <Text size={11} weight="semibold" style={styles.state}>
        Đang tải dữ liệu ...
      </Text>
    </View>
    <Text size={15} weight="bold" style={styles.title}>
      {'The Lumora - Gấp 10 hiệu quả và lợi ích\nso với cách học truyền thống'}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  screen: {
    width: CommonSize.srcWidth,
    height: CommonSize.srcHeight,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingBottom: ratioH(64),
    gap: ratioH(16),
    backgroundColor: CommonColors.jade_green,
  },
  bar: {
    width: ratioW(300),
    height: ratioW(18),
    borderRadius: ratioW(20),
    overflow: 'hidden',
    justifyContent: 'center',
    backgroundColor: '#292F36',
  },
  come: {
    position: 'absolute',
    height: '100%',
    backgroundColor: CommonColors.yellow2,
  },
  state: {
    textAlign: 'center',
    color: CommonColors.white,
    // Keeps the text readable on the yellow bar.
    textShadowColor: CommonColors.black,
    textShadowRadius: ratioW(3),
  },
  title: { textAlign: 'center', color: CommonColors.white },
});
