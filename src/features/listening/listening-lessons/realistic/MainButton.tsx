import { StyleSheet } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioH } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { StepButton } from '../parts/StepButton';

export interface MainButtonProps {
  text: string;
  /** Called when the button is pressed. Without `onPress`, the button is disabled. */
  onPress?: () => void;
}

/** The button at the bottom of a step. */
export const MainButton = ({ text, onPress }: MainButtonProps) => (
  <StepButton
    text={text}
    disabled={!onPress}
    bgDisable={CommonColors.gray11}
    containerStyle={styles.button}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({
  button: {
    alignSelf: 'center',
    marginTop: ratioH(16),
    marginBottom: ratioH(24) + CommonSize.paddingBottom,
  },
});
