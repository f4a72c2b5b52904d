import type { ComponentType } from 'react';

import { StandsStill } from '#/hooks/timers';

/**
 * Makes a component that no window holds: the owner of a window whose voices and timers are the window's own,
 * or a room that is shared with others.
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
