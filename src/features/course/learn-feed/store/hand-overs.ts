import { createAction, createReducer } from '@reduxjs/toolkit';

import { fieldAction, takeFields } from '#/store/fields';
import type { Id } from '#/utils/id';

/**
 * The slices in this file pass information between the Learn tab and other screens. They don't survive a
 * restart.
 */
interface SearchState {
  /**
   * A random number, "_", and the id of the topic that the road jumps to. Thanks to the number, the value
   * changes even if the learner picks the same topic again.
   */
  idSearch?: string | null;
  /**
   * The id of that topic, once the road has opened it. The road returns to it until the learner opens a
   * lesson, opens or closes a topic, or presses the Learn tab.
   */
  openedId?: Id;
}

interface FocusedLesson {
  lessonId?: Id;
  topicId?: Id;
}

interface LearningState {
  /**
   * The lesson that the learner opened last from a topic. When the road reloads, it shows that topic again.
   */
  indexFocusing: FocusedLesson | null;
  /** The tutor's last words about the mood that the learner has picked. The home screen shows them. */
  emotionAnswer: { avatar?: string; text?: string } | null;
}

/**
 * Flags for missions that the learner does outside the road. Each is true while such a mission is under way.
 */
interface ExternalMissions {
  isExternalMissionWordLookupLearnfeed: boolean;
  isExternalMissionVoiceoverLearnfeed: boolean;
  isExternalMissionVideoLibraryLearnfeed: boolean;
}

declare module '#/store/state' {
  interface RootState {
    search: SearchState;
    learnfeedLearning: LearningState;
    externalMissionLearnfeed: ExternalMissions;
  }
}

export const updateSearchStatus = createAction<{ data: SearchState }>('UPDATE_SEARCH_STATUS');
export const resetSearchStatus = createAction('RESET_SEARCH_STATUS');

export const updateIndexFocusing = createAction<{ data: FocusedLesson }>('UPDATE_INDEX_FOCUSING');
export const resetIndexFocusing = createAction('RESET_INDEX_FOCUSING');
export const saveEmotionAnswer =
  createAction<LearningState['emotionAnswer']>('SAVE_EMOTION_ANSWER');

export const actionCheckExternalMissionWordLookupLearnfeed = fieldAction<
  ExternalMissions,
  'isExternalMissionWordLookupLearnfeed'
>('CHECK_EXTERNAL_MISSION_WORD_LOOKUP_LEARNFEED');
export const actionCheckExternalMissionVoiceoverLearnfeed = fieldAction<
  ExternalMissions,
  'isExternalMissionVoiceoverLearnfeed'
>('CHECK_EXTERNAL_MISSION_VOICEOVER_LEARNFEED');
export const actionCheckExternalMissionVideoLibraryLearnfeed = fieldAction<
  ExternalMissions,
  'isExternalMissionVideoLibraryLearnfeed'
>('CHECK_EXTERNAL_MISSION_VIDEO_LIBRARY_LEARNFEED');

const noSearch: SearchState = { idSearch: null };
const nothingOpened: LearningState = { indexFocusing: null, emotionAnswer: null };
const noMissions: ExternalMissions = {
  isExternalMissionWordLookupLearnfeed: false,
  isExternalMissionVoiceoverLearnfeed: false,
  isExternalMissionVideoLibraryLearnfeed: false,
};

export const handOverSlices = {
  search: createReducer(noSearch, (builder) => {
    builder
      .addCase(updateSearchStatus, (_, { payload: { data } }) => ({ ...noSearch, ...data }))
      .addCase(resetSearchStatus, () => noSearch);
  }),

  learnfeedLearning: createReducer(nothingOpened, (builder) => {
    builder
      .addCase(updateIndexFocusing, (state, { payload: { data } }) => {
        state.indexFocusing = { lessonId: data.lessonId, topicId: data.topicId };
      })
      .addCase(resetIndexFocusing, (state) => {
        state.indexFocusing = null;
      })
      .addCase(saveEmotionAnswer, (state, { payload }) => {
        state.emotionAnswer = { ...payload };
      });
  }),

  externalMissionLearnfeed: createReducer(noMissions, (builder) => {
    const take = takeFields(noMissions);
    builder
      .addCase(
        actionCheckExternalMissionWordLookupLearnfeed,
        take('isExternalMissionWordLookupLearnfeed'),
      )
      .addCase(
        actionCheckExternalMissionVoiceoverLearnfeed,
        take('isExternalMissionVoiceoverLearnfeed'),
      )
      .addCase(
        actionCheckExternalMissionVideoLibraryLearnfeed,
        take('isExternalMissionVideoLibraryLearnfeed'),
      );
  }),
};
