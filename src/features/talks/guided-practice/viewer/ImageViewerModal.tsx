import { useImperativeHandle, useState, type Ref } from 'react';

import { ModalWindow } from '#/components/windows/ModalWindow';

import type { ShownImages } from '../page';
import { ImagePager } from './ImagePager';

export interface ImageViewerModalHandle {
  handleShow: (images: ShownImages) => void;
}

/** Shows the pictures of a chat message in full screen, one at a time. */
export function ImageViewerModal({ ref }: { ref?: Ref<ImageViewerModalHandle> }) {
  // The pictures stay while the window fades out.
  const [shown, setShown] = useState<ShownImages & { count: number }>();
  const [isVisible, setVisible] = useState(false);
  const close = () => setVisible(false);

  useImperativeHandle(ref, () => ({
    handleShow(images) {
      setShown((last) => ({ ...images, count: (last?.count ?? 0) + 1 }));
      setVisible(true);
    },
  }));

  return (
    <ModalWindow
      isVisible={isVisible}
      place="fill"
      animation="fade"
      backdropOpacity={1}
      onBack={close}
    >
      {shown && <ImagePager key={shown.count} {...shown} onClose={close} />}
    </ModalWindow>
  );
}
