import type { ComponentType } from 'react';

import { StandsStill } from '#/hooks/timers';

/**
 * Keeps a component running while a window is open. Use it for a component that plays sounds or sets timers
 * for a window of its own, and for live rooms with other people.
 */
export function goesOn<Props extends object>(Component: ComponentType<Props>) {
  const Going = (props: Props) => (
    <StandsStill value={false}>
      <Component {...props} />
    </StandsStill>
  );
  Going.displayName = Component.displayName ?? Component.name;
  return Going;
}
