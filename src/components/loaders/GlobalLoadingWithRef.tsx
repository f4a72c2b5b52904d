import { useImperativeHandle, useState, type Ref } from 'react';

import { Loading, type LoadingProps } from './Loading';

export interface GlobalLoadingHandle {
  handleChangeLoading: (isVisible: boolean) => void;
}

declare module '../overlay-refs' {
  interface OverlayHandles {
    globalLoadingWithRef: GlobalLoadingHandle;
  }
}

/** The spinner layer, switched on and off through its handle. */
export function GlobalLoadingWithRef({
  ref,
  ...props
}: Omit<LoadingProps, 'size'> & { ref?: Ref<GlobalLoadingHandle> }) {
  const [isVisible, setVisible] = useState(false);
  useImperativeHandle(ref, () => ({ handleChangeLoading: setVisible }), []);
  return isVisible && <Loading {...props} />;
}
