import type { StackCardInterpolationProps } from '@react-navigation/stack';

/** The card fades in and out in place. */
export const forFade = ({ current }: StackCardInterpolationProps) => ({
  cardStyle: { opacity: current.progress },
});
