import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { GlobalScaleItem } from '#/components/answers/GlobalScaleItem';
import { IconSkip } from '#/components/answers/IconSkip';
import { Icon } from '#/components/graphics/Icon';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

export interface SpeedProps {
  /**
   * True while the voice plays slowly, false while it plays at normal speed, undefined while it is silent.
   */
  isSlow?: boolean;
  /**
   * Called when a button is pressed. If the voice is already playing at the button's speed, the caller
   * should stop it.
   */
  soundPress?: (isSlow: boolean) => void;
  isDisableAudio?: boolean;
  /**
   * Set while a step's opening sounds play. The button for normal speed is then highlighted, and presses are
   * ignored.
   */
  isPlayIntro?: boolean;
}

const ACTIVE = [CommonColors.jade_green, CommonColors.jade_green1];

const SIZE = ratioW(24);
const colorOf = (isActive: boolean) => (isActive ? CommonColors.white : CommonColors.jade_green);

/** Two buttons that play a sentence at normal speed or slowly. */
export function SpeedButtons({
  isSlow,
  soundPress,
  isDisableAudio,
  isPlayIntro,
  style,
}: SpeedProps & { style?: StyleProp<ViewStyle> }) {
  const both = { colorsActive: ACTIVE, disable: isDisableAudio, disableTouch: isPlayIntro };
  return (
    <View style={[styles.row, isDisableAudio && styles.disabled, style]}>
      <GlobalScaleItem
        {...both}
        label="Nghe mẫu"
        icon={(isActive) => <Icon name="volume" size={SIZE} color={colorOf(isActive)} />}
        isClick={isPlayIntro || isSlow === false}
        handleClick={() => soundPress?.(false)}
      />
      <GlobalScaleItem
        {...both}
        label="Nghe chậm"
        icon={(isActive) => <IconSkip width={SIZE} height={SIZE} customFill={colorOf(isActive)} />}
        isClick={isSlow}
        handleClick={() => soundPress?.(true)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: ratioW(16), marginBottom: ratioW(12) },
  disabled: { opacity: 0.5 },
});
