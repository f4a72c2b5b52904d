import { StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { ratioW } from '#/theme/scale';

import { Text } from '../Text';
import { GlobalImage } from './GlobalImage';
import { Shimmer } from './Shimmer';

export default function GlobalImageDemo() {
  return (
    <>
      <Text>Đã tải</Text>
      <GlobalImage source={Images.img_welcome as number} style={styles.picture} />
      <Text>Đang tải</Text>
      <View style={styles.picture}>
        <Shimmer />
      </View>
      <Text>Không tải được</Text>
      <GlobalImage source={{ uri: 'https://example.invalid/none.png' }} style={styles.picture} />
    </>
  );
}

const styles = StyleSheet.create({ picture: { width: ratioW(240), height: ratioW(140) } });
