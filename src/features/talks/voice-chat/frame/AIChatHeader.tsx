import { BlurView } from 'expo-blur';
import { StatusBar } from 'expo-status-bar';
import { StyleSheet, View } from 'react-native';

import { Gradient } from '#/components/graphics/Gradient';
import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize, useNavPadding } from '#/theme/sizes';

interface Props {
  /** Closes the chat. */
  onPress?: () => void;
  /** Opens the problem report. Without it, the flag button is missing. */
  handleReport?: () => void;
  handleMute?: () => void;
  isMute?: boolean;
  isShowClose?: boolean;
  isShowMute?: boolean;
  isShowBlur?: boolean;
}

/** The header's usual height. On phones with a tall notch, it is a little taller. */
export const AI_HEADER_HEIGHT = ratioW(85) - CommonSize.heightTopWithoutIphoneX;

/** The header of a chat by voice. It covers the top of the chat. */
export function AIChatHeader({
  onPress,
  handleReport,
  handleMute,
  isMute = false,
  isShowClose = true,
  isShowMute = true,
  isShowBlur = true,
}: Props) {
  const height = Math.max(AI_HEADER_HEIGHT, useNavPadding() + ratioW(44));
  return (
    <View style={[styles.header, { height }]} pointerEvents="box-none">
      <StatusBar style="light" />
      {isShowBlur && (
        <BlurView tint="dark" intensity={20} style={StyleSheet.absoluteFill}>
          <Gradient
            angle={180}
            colors={[CommonColors.black, CommonColors.transparent]}
            style={StyleSheet.absoluteFill}
          />
        </BlurView>
      )}
      {isShowClose ? (
        <HeaderIcon icon={<White name="x" />} label="Đóng" onPress={onPress} />
      ) : (
        <View />
      )}
      <View style={styles.group}>
        {isShowMute && (
          <HeaderIcon
            icon={<White name={isMute ? 'volume-off' : 'volume'} />}
            label={isMute ? 'Bật âm thanh nền' : 'Tắt âm thanh nền'}
            onPress={handleMute}
          />
        )}
        {handleReport && (
          <HeaderIcon icon={<White name="flag" />} label="Báo lỗi" onPress={handleReport} />
        )}
      </View>
    </View>
  );
}

const White = ({ name }: { name: 'x' | 'volume' | 'volume-off' | 'flag' }) => (
  <Icon name={name} size={ratioW(24)} color={CommonColors.white} />
);

const styles = StyleSheet.create({
  header: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    paddingHorizontal: ratioW(16),
    paddingBottom: ratioW(10),
  },
  group: { flexDirection: 'row', gap: ratioW(8) },
});
