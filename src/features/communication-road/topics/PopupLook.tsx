import type { TopicLesson } from '#/features/study/store/topics';

export interface PopupLookHandle {
  onShow: (lesson: Pick<TopicLesson, 'lesson_id' | 'thumbnail'>) => void;
}

declare module '#/components/overlay-refs' {
  interface OverlayHandles {
    popupLookRef: PopupLookHandle;
    popupCantLearnRef: { onShow: () => void };
  }
}

/** How many lessons come before a locked review, and which one is next. */
export function PopupLook() {
  return null;
}
