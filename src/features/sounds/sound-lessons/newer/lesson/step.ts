import { useRef } from 'react';
import { useDispatch } from 'react-redux';

import type {
  IpaDetailItem,
  IpaDetailResult,
  IpaLessonDetail,
} from '#/features/sounds/pronunciation/newer-course';

import { saveResultIpa } from '../requests';

/** What a lesson shares with its steps. */
export interface IpaLearnContext {
  data: IpaLessonDetail;
  /** Counted from 0. */
  indexNow: number;
  /** The item has ended: only the first call counts. */
  handleNext: () => void;
  /** Takes a picture of the lesson, then opens the report sheet. */
  handleReport: () => void;
  /** Leaves the lesson, or asks first why. */
  handleBack: () => void;
}

/** `content` is the item's own data, which may lack any field that `playableItems` doesn't ask for. */
export interface IpaLearnStep<Content = object> extends IpaLearnContext {
  item: Pick<IpaDetailItem, 'lesson_detail_id'>;
  content: Content;
}

/** Saves what has become of a step's item. */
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

/** Saves the item and goes on, once. */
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
