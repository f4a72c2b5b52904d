import type { Dispatch } from '@reduxjs/toolkit';

import { popupCantLearnRef, popupLookRef } from '#/components/overlay-refs';
import { SCREEN_NAME } from '#/constants/route-names';
import { STATUS_LEARN } from '#/constants/server-codes';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { mayLearn } from '#/features/course/learn-feed/access';
import { updateIndexFocusing } from '#/features/course/learn-feed/store/hand-overs';
import type { TopicLesson } from '#/features/course/learn-feed/topics';
import { updateShowToolTipMission } from '#/features/course/missions/store/actions';
import { navigate } from '#/services/navigation';
import { trackPress } from '#/services/tracking';

import type { TopicRecord } from '../road';

function openLesson(lesson: TopicLesson) {
  const { lesson_id, type, has_outline } = lesson;
  if (type === 'GPT_PRODUCE') {
    navigate(SCREEN_NAME.SITUATION_OUTLINE_FROM_LEARNFEED, {
      item: lesson,
      isFromLearnfeed: true,
      lessonId: lesson_id,
    });
  } else if (type === 'DELIBERATE_PRACTICE') {
    navigate(SCREEN_NAME.PRACTICE_STACK, { data: lesson, isFromLearnfeed: true });
  } else if (has_outline) {
    navigate(SCREEN_NAME.OUTLINE_SCREEN, { lesson_id });
  } else {
    navigate(SCREEN_NAME.STUDY_SCREEN, { lesson_id, isFromLearnFeed: false });
  }
}

interface Press {
  topicId: TopicRecord['id'];
  /** The first lesson of all has to be done before any other. */
  disable: boolean;
  handlePressItem: (isOpening: boolean) => void;
  dispatch: Dispatch;
}

/** A press on a lesson of the road opens it, or says what stands in the way. */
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
