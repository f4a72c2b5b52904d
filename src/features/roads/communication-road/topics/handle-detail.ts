import type { Dispatch } from '@reduxjs/toolkit';

import { popupCantLearnRef, popupLookRef } from '#/components/overlay-refs';
import { STATUS_LEARN } from '#/constants/server-codes';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { mayLearn } from '#/features/course/learn-feed/access';
import { openLesson } from '#/features/course/learn-feed/open-lesson';
import { updateIndexFocusing } from '#/features/course/learn-feed/store/hand-overs';
import type { TopicLesson } from '#/features/course/learn-feed/topics';
import { updateShowToolTipMission } from '#/features/course/missions/store/actions';
import { trackPress } from '#/services/tracking';

import type { TopicRecord } from '../road';

interface Press {
  topicId: TopicRecord['id'];
  /** Whether the learner must do the very first lesson before they can open any other. */
  disable: boolean;
  handlePressItem: (isOpening: boolean) => void;
  dispatch: Dispatch;
}

/** Opens the lesson that was pressed on the road, or says why it can't be opened. */
export function handleDetail(
  lesson: TopicLesson,
  { topicId, disable, handlePressItem, dispatch }: Press,
) {
  if (disable) {
    popupCantLearnRef.current?.onShow();
    return;
  }
  dispatch(updateShowToolTipMission({ data: { showToolTipMission: true } }));
  if (!mayLearn(lesson)) return;
  trackPress(SCREEN_TRACKING.LEARN_FEED, 'start_learn');
  if (lesson.status === STATUS_LEARN.LOCK) {
    popupLookRef.current?.onShow(lesson);
    handlePressItem(false);
    return;
  }
  handlePressItem(true);
  dispatch(updateIndexFocusing({ data: { topicId, lessonId: lesson.lesson_id } }));
  openLesson(lesson);
}
