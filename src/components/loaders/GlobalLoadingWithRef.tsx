import { useEffect, useImperativeHandle, useState, type Ref } from 'react';

import { holdTouches } from './hold';
import { Loading, type LoadingProps } from './Loading';

export interface GlobalLoadingHandle {
  handleChangeLoading: (isVisible: boolean) => void;
}

declare module '../overlay-refs' {
  interface OverlayHandles {
    globalLoadingWithRef: GlobalLoadingHandle;
  }
}

/** A loading layer that is shown and hidden through its handle. */
export function GlobalLoadingWithRef({
  ref,
  ...props
}: Omit<LoadingProps, 'size'> & { ref?: Ref<GlobalLoadingHandle> }) {
  const [isVisible, setVisible] = useState(false);
  useImperativeHandle(ref, () => ({ handleChangeLoading: setVisible }), []);
  useEffect(() => (isVisible ? holdTouches() : undefined), [isVisible]);
  return isVisible && <Loading {...props} />;
}
