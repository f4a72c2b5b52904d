import { fieldAction } from '#/store/fields';

export interface ListenState {
  /**
   * The index of the last stage whose icon has greeted the learner with an animation. Each stage does so
   * once, when it has just been unlocked.
   */
  lastIndex: number | null;
}

export const onUpdateLastIndex = fieldAction<ListenState, 'lastIndex'>('UPDATE_LAST_INDEX');
