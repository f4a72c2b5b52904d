import { StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Gradient } from '#/components/graphics/Gradient';
import { Icon } from '#/components/graphics/Icon';
import { TapSurface } from '#/components/Pressable';
import { SCREEN_NAME } from '#/constants/route-names';
import { Image } from '#/platform/drawing/image';
import { navigate } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

const openClub = () => navigate(SCREEN_NAME.LEARN_CLUB_SCREEN);

/** A card that opens the speaking club. */
export const Cart = () => (
  <TapSurface style={styles.place} onPress={openClub}>
    <Gradient
      colors={[CommonColors.jade_green6, CommonColors.peri3]}
      angle={115}
      style={styles.card}
    >
      <View style={styles.bubble}>
        <Icon filled name="message" size={ratioW(112)} color="rgba(255, 255, 255, 0.45)" />
      </View>
      <Image source={Images.img_welcome} style={styles.picture} contentFit="contain" aria-hidden />
      <GlobalButton
        isLinear
        text="Tìm bạn luyện nói"
        borderRadius={ratioW(20)}
        containerStyle={styles.button}
        wrapBtn={styles.fill}
        textStyle={styles.label}
        onPress={openClub}
      />
    </Gradient>
  </TapSurface>
);

const styles = StyleSheet.create({
  place: { marginTop: ratioW(12), marginHorizontal: ratioW(16) },
  card: { height: ratioW(172), borderRadius: ratioW(20), overflow: 'hidden' },
  bubble: { position: 'absolute', left: ratioW(18), top: ratioW(10) },
  picture: {
    position: 'absolute',
    right: ratioW(2),
    bottom: ratioW(4),
    width: ratioW(196),
    height: ratioW(141),
  },
  button: {
    position: 'absolute',
    left: ratioW(14),
    bottom: ratioW(16),
    width: ratioW(148),
    height: ratioW(40),
    borderRadius: ratioW(20),
  },
  fill: { paddingHorizontal: ratioW(6) },
  label: { fontSize: ratioW(13) },
});
