import { useEffect, useEffectEvent } from 'react';

import { useLoadedComponent } from '#/hooks/loaded-component';

import type { PlayerProps } from './Figure';

const load = () => import('#/platform/drawing/vector-figure');

/** A figure in a vector format. The player is large, so its code loads with the first such figure. */
export function VectorFigure(props: PlayerProps) {
  const { Loaded, isFailed } = useLoadedComponent(load);
  const fail = useEffectEvent(props.onFail);
  useEffect(() => {
    if (isFailed) fail();
  }, [isFailed]);

  return Loaded && <Loaded {...props} />;
}
