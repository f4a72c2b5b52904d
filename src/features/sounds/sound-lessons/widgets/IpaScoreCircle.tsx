import type { ComponentProps } from 'react';

import { GlobalCircularProgress } from '#/components/score/GlobalCircularProgress';
import { ratioW } from '#/theme/scale';

type Props = Partial<ComponentProps<typeof GlobalCircularProgress>>;

/** So that "100" fits inside. */
const numberStyle = (score: number) => ({ fontSize: ratioW(score > 99 ? 51 : 59) });

/** How well the sound under study was said. */
export const IpaScoreCircle = ({ fill, ...props }: Props) => (
  <GlobalCircularProgress
    fill={fill}
    size={ratioW(120)}
    strokeWidth={ratioW(3)}
    titleStyle={numberStyle(fill ?? 0)}
    {...props}
  />
);
