/*
 * Draws a pressable arrow that ButtonNext sways. When `show` is false, only the empty outer View
 * stays, and unmounting ButtonNext cancels its endless animation.
 */
import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { ratioW } from '#/theme/scale';
import { hitSlop } from '#/theme/sizes';

import { Pictures } from '../pictures';
import { ButtonNext } from './ButtonNext';

interface Props {
  style?: StyleProp<ViewStyle>;
  show?: boolean;
  onPress: () => void;
}

/** The swaying arrow to the next card. */
export const AnimatedIconNext = ({ style, show = true, onPress }: Props) => (
  <View style={style}>
    {show && (
      <Pressable label="Câu tiếp theo" hitSlop={hitSlop} onPress={onPress}>
        <ButtonNext>
          <Image source={Pictures.next_step} style={styles.icon} />
        </ButtonNext>
      </Pressable>
    )}
  </View>
);

/**
 * DubCards centres the arrow with half of this height, `ratioW(18)`, so the two have to change
 * together.
 */
const styles = StyleSheet.create({ icon: { width: ratioW(36), height: ratioW(36) } });
