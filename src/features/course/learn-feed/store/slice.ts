import { createReducer } from '@reduxjs/toolkit';

import * as wayIn from '#/features/account/way-in/actions';
import type { Group, LevelItem, RoadType } from '#/features/account/way-in/levels';
import { takeFields } from '#/store/fields';
import type { Id } from '#/utils/id';

import * as actions from './actions';
import type { CompleteStageData, StageItem } from './road';
import {
  stageActions,
  stageWordsActions,
  updateBranchType,
  updateObserveData,
  type RoadActions,
} from './road-actions';

/** The state of a road. The server's replies add further fields. */
export interface RoadState {
  stages: StageItem[];
  /** The levels of the selected stage. */
  levels: LevelItem[];
  /** The road that the Learn tab shows. Null until that is known. */
  branch_type: RoadType | null;
  branch_name: string;
  /** The stage summary that was loaded last. */
  completeStage: CompleteStageData | null;
  selectedLevelId: Id | null;
  selectedStageId: Id | null;
  /** The selected stage's place on the road, counted from 1. */
  selectedStageIndex: number | null;
  /** The situation that the levels belong to. */
  situation_id: Id | null;
  current_level_id: Id | null;
  /** How far the learner has come on the road. The indexes count from 0. */
  current_stage_id: Id | null;
  current_stage_index: number | null;
  current_situation_id: Id | null;
  current_situation_index: number | null;
  is_continue_current_situation: boolean | null;
  observeData: { situation_id: Id | null; stage_id?: Id | null; device_id?: string | null } | null;
  navigationToScreen: { is_forward_to_stage_screen?: RoadType | null };
  /**
   * Whether the popup that suggests the next lesson has been closed since the app started, or isn't going to
   * open. Until then, the bar that offers the same lesson stays hidden.
   */
  is_show_popup_continue: boolean;
  communicate_onboard_ab_type: Group;
  course_combo_ab_type?: Group;
  number_practice_word_and_phrase?: number | null;
}

interface AbState {
  abTestingTuVung?: Group;
  isFocusTuVung: boolean;
}

declare module '#/store/state' {
  interface RootState {
    stage: RoadState;
    stageWords: RoadState;
    level: actions.LevelState;
    ab: AbState;
  }
}

const noRoad: RoadState = {
  stages: [],
  levels: [],
  branch_type: null,
  branch_name: 'Lộ trình giao tiếp',
  completeStage: null,
  selectedLevelId: null,
  selectedStageId: null,
  selectedStageIndex: null,
  situation_id: null,
  current_level_id: null,
  current_stage_id: null,
  current_stage_index: null,
  current_situation_id: null,
  current_situation_index: null,
  is_continue_current_situation: false,
  observeData: { situation_id: null, stage_id: null, device_id: null },
  navigationToScreen: {},
  is_show_popup_continue: false,
  communicate_onboard_ab_type: 'A',
};

/**
 * Merges new fields into the road. Null clears a field, but turns the lists of stages and levels into empty
 * lists.
 */
function laidOver(state: RoadState, fields: object): RoadState {
  const road = { ...state, ...fields };
  return { ...road, stages: road.stages ?? [], levels: road.levels ?? [] };
}

const roadReducer = (road: RoadActions, updateLevelInfo: typeof wayIn.updateLevelInfo) =>
  createReducer(noRoad, (builder) => {
    builder
      .addCase(road.responseGetStageInfoAction, (state, { payload }) => ({
        ...laidOver(state, payload.data ?? payload),
        // A list without the type must not clear it: the Learn tab would then look up its road and load the
        // list again, without end.
        branch_type: payload.branch_type ?? state.branch_type,
      }))
      .addCase(updateLevelInfo, (state, { payload }) => laidOver(state, payload))
      .addCase(road.responseGetDataCompleteStageAction, (state, { payload }) => {
        state.completeStage = payload;
      })
      .addCase(road.updateSelectedStageId, (state, { payload: { data } }) => {
        state.selectedStageId = data?.stageId || 1;
        state.selectedStageIndex = data?.indexStage || 1;
      })
      .addCase(road.updateSelectedLevelId, (state, { payload: { data } }) => {
        state.selectedLevelId = data?.levelId || 1;
      })
      .addCase(road.updateNavigationToScreen, ({ navigationToScreen }, { payload }) => {
        Object.assign(navigationToScreen, payload.data);
      });
    if (road !== stageActions) return;
    builder
      .addCase(updateObserveData, (state, { payload }) => {
        state.observeData = payload.data;
      })
      .addCase(updateBranchType, (state, { payload }) => {
        const branch_type = payload.branch_type ?? null;
        // The stored name belongs to the previous road.
        if (branch_type !== state.branch_type) state.branch_name = noRoad.branch_name;
        state.branch_type = branch_type;
      })
      .addCase(wayIn.clearStage, () => noRoad);
  });

const nothingOfLevels: actions.LevelState = {
  haveMissionHidden: false,
  type_learn_symbol: '',
  is_first_situation: false,
  current_level_id: null,
  flexible_onboard_topic_ab_type: 'A',
  learning_energy_ab_type: 'A',
  retention_ab_type: 'A',
  learning_by_choice_ab_type: 'A',
};

export const roadSlices = {
  stage: roadReducer(stageActions, wayIn.updateLevelInfo),
  stageWords: roadReducer(stageWordsActions, wayIn.updateWordsLevelInfo),

  level: createReducer(nothingOfLevels, (builder) => {
    const take = takeFields(nothingOfLevels);
    builder
      .addCase(actions.checkMissionHidden, take('haveMissionHidden', 'type_learn_symbol'))
      .addCase(actions.updateMissionHidden, (state) => {
        state.haveMissionHidden = false;
      })
      .addCase(actions.updateStateLevel, (state, { payload }) => ({ ...state, ...payload }))
      .addCase(
        wayIn.updateFlexibleOnboardTopicABType,
        take('flexible_onboard_topic_ab_type', 'learning_energy_ab_type'),
      )
      .addCase(wayIn.updateRetentionABType, take('retention_ab_type'))
      .addCase(wayIn.updateLearningByChoiceLevel, take('learning_by_choice_ab_type'));
  }),

  ab: createReducer<AbState>({ abTestingTuVung: 'A', isFocusTuVung: false }, (builder) => {
    builder
      .addCase(wayIn.updateStatusAbTestingTuVung, (state, { payload: { data } }) => {
        state.abTestingTuVung = data.abTestingTuVung;
      })
      .addCase(actions.updateFocusTuVung, (state, { payload: { data } }) => {
        state.isFocusTuVung = data.isFocusTuVung;
      });
  }),
};
