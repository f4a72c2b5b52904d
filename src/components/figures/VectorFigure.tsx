import { useEffect, useEffectEvent } from 'react';

import { useLoadedComponent } from '#/hooks/loaded-component';

import type { PlayerProps } from './Figure';

const load = () => import('#/platform/drawing/vector-figure');

/** A figure of another maker's kind. What plays it is large, and comes with the first one. */
export function VectorFigure(props: PlayerProps) {
  const { Loaded, isFailed } = useLoadedComponent(load);
  const fail = useEffectEvent(props.onFail);
  useEffect(() => {
    if (isFailed) fail();
  }, [isFailed]);

  return Loaded && <Loaded {...props} />;
}
