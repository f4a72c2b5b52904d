import { StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { FillingBar } from '#/components/progress/FillingBar';
import { Text } from '#/components/Text';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

/**
 * How long the bar takes to fill while the summary is loading, in milliseconds. Most summaries load faster.
 */
const SLOWLY = 30_000;

/** How long the bar takes to fill once the summary has loaded: 600 ms for each fifth that isn't full yet. */
const quickly = (filled: number) => 600 * (5 - Math.floor(filled * 5));

interface Props {
  /** Whether the summary has loaded. The bar then fills up quickly. */
  hasCome: boolean;
  onEnd: () => void;
  onClose: () => void;
}

/** The page that is shown while the server sums up a talk. */
export const Gathering = ({ hasCome, onEnd, onClose }: Props) => (
  <View style={styles.page}>
    <Image source={Images.loading_bg} style={StyleSheet.absoluteFill} />
    <GlobalNewHeader
      iconRight={<Icon name="x" size={ratioW(24)} />}
      labelRight="Đóng"
      onPressRight={onClose}
      containerStyle={styles.header}
    />
    <FillingBar
      duration={hasCome ? quickly : SLOWLY}
      style={styles.track}
      fillStyle={styles.fill}
      onFull={hasCome ? onEnd : undefined}
    />
    <Text size={16} weight="medium" style={styles.text}>
      Đang tổng hợp kết quả ôn tập của bạn
    </Text>
  </View>
);

const styles = StyleSheet.create({
  page: {
    flex: 1,
    justifyContent: 'flex-end',
    gap: ratioW(20),
    paddingHorizontal: ratioW(24),
    paddingBottom: ratioH(64),
    backgroundColor: CommonColors.jade_green,
  },
  // On phones, the header's default width of 100% leaves out the page's padding, so the header would be too
  // narrow.
  header: { position: 'absolute', top: 0, left: 0, right: 0, width: 'auto' },
  track: {
    width: '100%',
    height: ratioW(18),
    borderRadius: ratioW(20),
    backgroundColor: '#292F36',
  },
  fill: { borderRadius: ratioW(20), backgroundColor: CommonColors.yellow2 },
  // White, because the picture behind it is dark here.
  text: { textAlign: 'center', color: CommonColors.white },
});
