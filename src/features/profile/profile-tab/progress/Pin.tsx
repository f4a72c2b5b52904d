import Svg, { Circle, Path } from 'react-native-svg';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** A map pin, whose tip marks the learner's place on the road. */
export const Pin = () => (
  <Svg width={ratioW(20)} height={ratioW(25)} viewBox="0 0 20 25">
    <Path
      fill={CommonColors.orange4}
      d="M10 0a10 10 0 0 0-10 10c0 6.4 6.6 10.7 9.2 14.6.4.6 1.2.6 1.6 0C13.4 20.7 20 16.4 20 10A10 10 0 0 0 10 0Z"
    />
    <Circle cx={10} cy={10} r={4} fill={CommonColors.white} />
  </Svg>
);
