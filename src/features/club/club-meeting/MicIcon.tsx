import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** Shows whether a player's microphone is on. */
export const MicIcon = ({ isOn }: { isOn: boolean }) => (
  <View style={[micDisc, { backgroundColor: isOn ? CommonColors.jade_green : CommonColors.red1 }]}>
    <Icon name={isOn ? 'mic' : 'mic-off'} size={ratioW(16)} color={CommonColors.white} />
  </View>
);

const SIZE = ratioW(30);

export const { micDisc } = StyleSheet.create({
  micDisc: {
    width: SIZE,
    height: SIZE,
    borderWidth: ratioW(2),
    borderColor: CommonColors.white,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.white,
  },
});
