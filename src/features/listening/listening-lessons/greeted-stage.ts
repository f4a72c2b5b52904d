import { fieldAction } from '#/store/fields';

export interface ListenState {
  /** Of the stage that was greeted last as newly opened, in the list of stages. */
  lastIndex: number | null;
}

export const onUpdateLastIndex = fieldAction<ListenState, 'lastIndex'>('UPDATE_LAST_INDEX');
