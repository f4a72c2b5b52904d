import { useImperativeHandle, useState, type Ref } from 'react';

import type { ShownImages } from '../page';

export interface ImageViewerModalHandle {
  handleShow: (images: ShownImages) => void;
}

/** The pictures of a bubble, one at a time, over the whole screen. */
export function ImageViewerModal({ ref }: { ref?: Ref<ImageViewerModalHandle> }) {
  const [shown, setShown] = useState<ShownImages>();
  useImperativeHandle(ref, () => ({ handleShow: setShown }));
  return shown ? null : null;
}
