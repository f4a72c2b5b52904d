import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { GlobalButton, type GlobalButtonProps } from './GlobalButton';

interface Props extends GlobalButtonProps {
  /** Grey instead of green, so that the button stands out even less. */
  isGrey?: boolean;
}

/** A pale `GlobalButton`, for example for the less important of two choices. */
export function PaleButton({
  isGrey = false,
  borderRadius = ratioW(12),
  containerStyle,
  textStyle,
  ...props
}: Props) {
  const { backgroundColor, color } = isGrey ? GREY : GREEN;
  return (
    <GlobalButton
      colorLoading={color}
      disabledColor={color}
      {...props}
      containerStyle={[{ borderRadius, backgroundColor }, containerStyle]}
      textStyle={[{ color }, textStyle]}
    />
  );
}

const GREEN = { backgroundColor: CommonColors.theme4, color: CommonColors.jade_green };
const GREY = { backgroundColor: CommonColors.white1, color: CommonColors.text2 };
