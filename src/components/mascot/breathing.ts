/** The animation of a figure that stands and waits: it seems to breathe. */
export const breathing = {
  transformOrigin: 'bottom',
  animationName: { to: { transform: [{ scaleX: 0.985 }, { scaleY: 1.03 }] } },
  animationDuration: 1400,
  animationTimingFunction: 'ease-in-out',
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
} as const;
