/*
 * Types the parameters of the lesson set screens by merging them into the navigation module's
 * `RouteParams`, so that calls such as `navigate` and `replace` can be checked against them.
 */
import type { SCREEN_NAME } from '#/constants/route-names';
import type { GymToolItem } from '#/features/gym/gym-tab/records';
import type { Id } from '#/utils/id';

import type { LessonSet, Phrase } from './records';

/**
 * Just enough to request a set's phrases and show its title. The phrases themselves aren't part of
 * it.
 */
type OfSet = Pick<LessonSet, 'bucket_id' | 'name'>;

/** Each of these screens may get no parameters at all, because a campaign can open it. */
declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.MY_LESSON_SET_SCREEN]: { item?: GymToolItem } | undefined;
    [SCREEN_NAME.CREATE_TOPIC_SCREEN]:
      { from: 'popup'; sentence?: string; action?: string } | undefined;
    /**
     * `isNew` is passed right after a set has been created, and changes where the editor's done
     * button leads.
     */
    [SCREEN_NAME.ADD_ITEM_TOPIC_SCREEN]:
      { data: OfSet & { listDataContent?: Phrase[] }; isNew?: boolean } | undefined;
    [SCREEN_NAME.DETAIL_MY_LESSON_SET_SCREEN]: { data: OfSet } | undefined;
    [SCREEN_NAME.EDIT_MY_LESSON_SET_SCREEN]: { data?: { title?: string } } | undefined;
    [SCREEN_NAME.PRONUNCIATION_PRACTICE_SCREEN]: { bucket_id: Id; sentence_id?: Id } | undefined;
  }
}
