import { Path, Svg, type SvgProps } from 'react-native-svg';

import { CommonColors } from '#/theme/colors';

interface Props extends SvgProps {
  strokeColor?: string;
}

/** A shining light bulb. */
export const IconLightClub = ({ strokeColor = CommonColors.B_W, ...props }: Props) => (
  <Svg
    width={25}
    height={24}
    viewBox="0 0 25 24"
    fill="none"
    stroke={strokeColor}
    strokeWidth={2}
    strokeLinecap="round"
    strokeLinejoin="round"
    aria-hidden
    {...props}
  >
    <Path d="M10 18v-1.5c0-.9-.5-1.6-1.1-2.3a5 5 0 1 1 7.2 0c-.6.7-1.1 1.4-1.1 2.3V18z" />
    <Path d="M11 21.5h3" />
    <Path d="M12.5 1.5v1M5.1 4.1l.7.7M19.9 4.1l-.7.7M2.5 11h1M21.5 11h1" />
  </Svg>
);
