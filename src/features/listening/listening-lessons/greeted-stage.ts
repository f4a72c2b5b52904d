import { fieldAction } from '#/store/fields';

export interface ListenState {
  /** The index of the last stage that greeted the learner because it had just been unlocked. */
  lastIndex: number | null;
}

export const onUpdateLastIndex = fieldAction<ListenState, 'lastIndex'>('UPDATE_LAST_INDEX');
