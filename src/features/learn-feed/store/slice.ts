import { createReducer } from '@reduxjs/toolkit';

import { takeFields } from '#/store/fields';

import * as actions from './actions';

/** The learner's road; the server's replies bring further fields. */
interface StageState {
  /** A popup has shown over the Learn tab in this run, or its turn has passed. */
  is_show_popup_continue: boolean;
  communicate_onboard_ab_type: actions.Group;
}

/** Experiments that the learner takes part in. */
interface LevelState {
  flexible_onboard_topic_ab_type: actions.Group;
  learning_energy_ab_type: actions.Group;
  retention_ab_type: actions.Group;
  learning_by_choice_ab_type: actions.Group;
}

interface AbState {
  abTestingTuVung?: actions.Group;
  isFocusTuVung: boolean;
}

declare module '#/store/state' {
  interface RootState {
    stage: StageState;
    level: LevelState;
    ab: AbState;
  }
}

const noRoad: StageState = { is_show_popup_continue: false, communicate_onboard_ab_type: 'A' };

export const stageReducer = createReducer(noRoad, (builder) => {
  builder
    .addCase(actions.updateLevelInfo, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(actions.clearStage, () => noRoad);
});

const noExperiments: LevelState = {
  flexible_onboard_topic_ab_type: 'A',
  learning_energy_ab_type: 'A',
  retention_ab_type: 'A',
  learning_by_choice_ab_type: 'A',
};

export const levelReducer = createReducer(noExperiments, (builder) => {
  const take = takeFields(noExperiments);
  builder
    .addCase(
      actions.updateFlexibleOnboardTopicABType,
      take('flexible_onboard_topic_ab_type', 'learning_energy_ab_type'),
    )
    .addCase(actions.updateRetentionABType, take('retention_ab_type'))
    .addCase(actions.updateLearningByChoiceLevel, take('learning_by_choice_ab_type'));
});

export const abReducer = createReducer<AbState>(
  { abTestingTuVung: 'A', isFocusTuVung: false },
  (builder) => {
    builder
      .addCase(actions.updateStatusAbTestingTuVung, (state, { payload: { data } }) => {
        state.abTestingTuVung = data.abTestingTuVung;
      })
      .addCase(actions.updateFocusTuVung, (state, { payload: { data } }) => {
        state.isFocusTuVung = data.isFocusTuVung;
      });
  },
);
