import type { ComponentProps } from 'react';

import { GlobalCircularProgress } from '#/components/score/GlobalCircularProgress';
import { ratioW } from '#/theme/scale';

type Props = Partial<ComponentProps<typeof GlobalCircularProgress>>;

/** Makes the number 100 smaller, so that it fits inside the ring. */
const numberStyle = (score: number) => ({ fontSize: ratioW(score > 99 ? 51 : 59) });

/** The score of the sound under study, inside a ring. */
export const IpaScoreCircle = ({ fill, ...props }: Props) => (
  <GlobalCircularProgress
    fill={fill}
    size={ratioW(120)}
    strokeWidth={ratioW(3)}
    titleStyle={numberStyle(fill ?? 0)}
    {...props}
  />
);
