import { useRef } from 'react';
import { useDispatch } from 'react-redux';

import type {
  IpaDetailItem,
  IpaDetailResult,
  IpaLessonDetail,
} from '#/features/sounds/pronunciation/newer-course';

import { saveResultIpa } from '../requests';

/** The props that a lesson passes to each of its steps. */
export interface IpaLearnContext {
  data: IpaLessonDetail;
  indexNow: number;
  /** Called when the item has ended. Only the first call counts. */
  handleNext: () => void;
  /** Takes a screenshot of the lesson, then opens the report sheet. */
  handleReport: () => void;
  /** Leaves the lesson, or first opens a survey that asks why. */
  handleBack: () => void;
}

/** `content` is the item's own data. It may lack any field that `playableItems` doesn't check. */
export interface IpaLearnStep<Content = object> extends IpaLearnContext {
  item: Pick<IpaDetailItem, 'lesson_detail_id'>;
  content: Content;
}

/** Returns a function that saves the item's result. */
export function useSaveItem({ item, data }: IpaLearnStep) {
  const dispatch = useDispatch();

  return (take: Pick<IpaDetailResult, 'audio_url' | 'score'> = {}) =>
    void dispatch(
      saveResultIpa({
        data: {
          lesson_detail_id: item.lesson_detail_id,
          lesson_id: data.lesson_id,
          turn_play: data.turn_play,
          ...take,
        },
      }),
    );
}

/**
 * Returns a function that saves the item's result and leads to the next item. Only its first call counts.
 */
export function useFinishItem(step: IpaLearnStep) {
  const save = useSaveItem(step);
  const hasFinished = useRef(false);

  return (take?: Parameters<typeof save>[0]) => {
    if (hasFinished.current) return;
    hasFinished.current = true;
    save(take);
    step.handleNext();
  };
}
