import type { StackCardInterpolationProps } from '@react-navigation/stack';

/** Fades a screen in and out without moving it. */
export const forFade = ({ current }: StackCardInterpolationProps) => ({
  cardStyle: { opacity: current.progress },
});
