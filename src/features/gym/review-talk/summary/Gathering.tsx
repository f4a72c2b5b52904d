import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { FillingBar } from '#/components/progress/FillingBar';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

/** Milliseconds in which the bar fills while the summary is awaited: longer than most take. */
const SLOWLY = 30_000;

/** Once the summary has come: 600 ms for each fifth that is still open, the begun one too. */
const quickly = (filled: number) => 600 * (5 - Math.floor(filled * 5));

interface Props {
  /** The summary is there: the bar hurries to its end. */
  hasCome: boolean;
  onEnd: () => void;
  onClose: () => void;
}

/** Shows while the server sums up a talk. */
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
  // On phones, 100% would leave out the page's padding.
  header: { position: 'absolute', top: 0, left: 0, right: 0, width: 'auto' },
  track: {
    width: '100%',
    height: ratioW(18),
    borderRadius: ratioW(20),
    backgroundColor: '#292F36',
  },
  fill: { borderRadius: ratioW(20), backgroundColor: CommonColors.yellow2 },
  // The picture is dark where it stands.
  text: { textAlign: 'center', color: CommonColors.white },
});
