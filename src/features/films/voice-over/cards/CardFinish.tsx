import { Image, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';
import { cardStyles } from './look';

/** The last card of a dub, which leads to the result. */
export const CardFinish = ({ saveResult }: { saveResult: () => void }) => (
  <View style={[cardStyles.card, styles.card]}>
    <Image source={Pictures.img_card_finish_over_voice} style={styles.picture} />
    <Text size={20} weight="bold">
      Tuyệt vời!
    </Text>
    <Text size={14} style={cardStyles.text}>
      Một siêu phẩm mới đã được bạn tạo ra!
    </Text>
    <GlobalButton
      isLinear
      text="Xem video của tôi"
      containerStyle={styles.button}
      onPress={saveResult}
    />
  </View>
);

const styles = StyleSheet.create({
  card: { alignItems: 'center', justifyContent: 'center', gap: ratioW(6) },
  picture: { width: ratioW(144), height: ratioW(90) },
  button: { width: ratioW(255), marginTop: ratioW(8) },
});
