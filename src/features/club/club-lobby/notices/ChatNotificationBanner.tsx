import { useImperativeHandle, useState } from 'react';

import { notificationRef } from '#/components/overlay-refs';
import { Text } from '#/components/Text';
import type { Notice } from '#/features/club/club-base/records';

declare module '#/components/overlay-refs' {
  interface OverlayHandles {
    notificationRef: { onShow: (notice: Partial<Notice>) => void };
  }
}

/** Slides in at the top when a message has come. */
export function ChatNotificationBanner() {
  const [notice, setNotice] = useState<Partial<Notice>>();
  useImperativeHandle(notificationRef, () => ({ onShow: setNotice }), []);
  return notice && <Text size={14}>{`${notice.nickname}: ${notice.content}`}</Text>;
}
