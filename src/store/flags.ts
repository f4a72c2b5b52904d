import { createReducer } from '@reduxjs/toolkit';

import { fieldAction, takeFields } from './fields';

/** Flags that carry word between parts of the app that don't know each other. */
interface AppFlags {
  /** A blocking window is open: every player of a lesson pauses. */
  isModalShow: boolean;
  /** The download that began last; whoever leaves a screen that shows it may stop it. */
  jobId: number;
  /** The start screen has been left once in this run and needs no entrance any more. */
  isFirstLogin: boolean;
}

/** A screen asks another one to load its data again; that one clears the flag. */
interface RenderFlags {
  isRenderLearnFeed: boolean;
  isRenderGym: boolean;
}

/** The tab was pressed while it was shown: its first screen reloads, then clears the flag. */
interface LoadingFlags {
  isLoadingHome: boolean;
  isLoadingQuiboGPT: boolean;
  isLoadingGym: boolean;
  isLoadingProfile: boolean;
}

declare module './state' {
  interface RootState {
    app: AppFlags;
    render: RenderFlags;
    loading: LoadingFlags;
  }
}

export const updateStatusModalShow = fieldAction<AppFlags, 'isModalShow'>(
  'UPDATE_STATUS_MODAL_SHOW',
);
export const updateJobIdDownload = fieldAction<AppFlags, 'jobId'>('UPDATE_JOB_ID_DOWNLOAD');
export const updateStatusFirstLogin = fieldAction<AppFlags, 'isFirstLogin'>('STATUS_FIRST_LOGIN');

export const actionRenderLearnfeed = fieldAction<RenderFlags, 'isRenderLearnFeed'>(
  'RENDER_LEARNFEED',
);
/** The road shows what the lesson has changed when it is next seen. */
export const reloadRoad = () => actionRenderLearnfeed({ data: { isRenderLearnFeed: true } });
export const actionRenderGym = fieldAction<RenderFlags, 'isRenderGym'>('RENDER_GYM');

export const onUpdateLoadingHome = fieldAction<LoadingFlags, 'isLoadingHome'>(
  'UPDATE_LOADING_HOME',
);
export const onUpdateLoadingQuiboGPT = fieldAction<LoadingFlags, 'isLoadingQuiboGPT'>(
  'UPDATE_LOADING_QUIBO_GPT',
);
export const onUpdateLoadingGym = fieldAction<LoadingFlags, 'isLoadingGym'>('UPDATE_LOADING_GYM');
export const onUpdateLoadingProfile = fieldAction<LoadingFlags, 'isLoadingProfile'>(
  'UPDATE_LOADING_PROFILE',
);

const noAppFlags: AppFlags = { isModalShow: false, jobId: 0, isFirstLogin: false };
const noRenderFlags: RenderFlags = { isRenderLearnFeed: false, isRenderGym: false };
const noLoadingFlags: LoadingFlags = {
  isLoadingHome: false,
  isLoadingQuiboGPT: false,
  isLoadingGym: false,
  isLoadingProfile: false,
};

export const flagSlices = {
  app: createReducer(noAppFlags, (builder) => {
    const take = takeFields(noAppFlags);
    builder
      .addCase(updateStatusModalShow, take('isModalShow'))
      .addCase(updateJobIdDownload, take('jobId'))
      .addCase(updateStatusFirstLogin, take('isFirstLogin'));
  }),
  render: createReducer(noRenderFlags, (builder) => {
    const take = takeFields(noRenderFlags);
    builder
      .addCase(actionRenderLearnfeed, take('isRenderLearnFeed'))
      .addCase(actionRenderGym, take('isRenderGym'));
  }),
  loading: createReducer(noLoadingFlags, (builder) => {
    const take = takeFields(noLoadingFlags);
    builder
      .addCase(onUpdateLoadingHome, take('isLoadingHome'))
      .addCase(onUpdateLoadingQuiboGPT, take('isLoadingQuiboGPT'))
      .addCase(onUpdateLoadingGym, take('isLoadingGym'))
      .addCase(onUpdateLoadingProfile, take('isLoadingProfile'));
  }),
};
