import type { ComponentType } from 'react';

import { StandsStill } from '#/hooks/timers';

/**
 * Keeps a component running while a window is open. This is for the owner of a window whose sounds and
 * timers belong to that window, and for a room that is shared with others.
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
