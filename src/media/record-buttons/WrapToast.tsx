import { StyleSheet, View } from 'react-native';

import { Gradient } from '#/components/graphics/Gradient';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

export interface ToastLook {
  /** The colours of the gradient, from top to bottom. */
  colors?: readonly string[];
  colorTextToast?: string;
}

export const SHEEN = ['rgba(255, 255, 255, 0.074)', 'rgba(255, 255, 255, 0.2)'];

/** A bubble above its parent view, with a short message about a record button. */
export const WrapToast = ({
  title,
  colors,
  colorTextToast = CommonColors.orange,
}: ToastLook & { title: string }) => (
  <View style={styles.layer}>
    <Gradient angle={180} colors={colors ?? SHEEN} style={[styles.bubble, !colors && styles.plain]}>
      <Text
        accessibilityLiveRegion="polite"
        size={12}
        weight="semibold"
        style={[styles.title, { color: colorTextToast }]}
      >
        {title}
      </Text>
    </Gradient>
  </View>
);

export const ToastRecording = (look: ToastLook) => <WrapToast {...look} title="Đang thu..." />;
export const ToastWaiting = (look: ToastLook) => (
  <WrapToast {...look} title="Đang xử lý dữ liệu, bạn chờ chút nha ^^" />
);

const WIDTH = ratioW(200);

const styles = StyleSheet.create({
  // As wide as the widest bubble, even if the button is narrower. Centred by `alignSelf` instead of `left:
  // '50%'`, because phones calculate that from the wrong width if the parent is only as wide as its content.
  layer: {
    position: 'absolute',
    top: 0,
    alignSelf: 'center',
    width: WIDTH,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  bubble: {
    position: 'absolute',
    bottom: ratioW(10),
    maxWidth: WIDTH,
    paddingVertical: ratioW(8),
    paddingHorizontal: ratioW(16),
    borderRadius: ratioW(20),
  },
  plain: { backgroundColor: CommonColors.orange5 },
  title: { textAlign: 'center' },
});
