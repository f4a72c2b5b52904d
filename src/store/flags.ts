import { createReducer } from '@reduxjs/toolkit';

import { fieldAction, takeFields } from './fields';

/** Flags that unrelated parts of the app share. */
interface AppFlags {
  /** Whether a window is open. The screens below it are at rest meanwhile. */
  isModalShow: boolean;
  /**
   * The id of the video download that started last. The screen that waits for the video stops the download
   * when the learner leaves.
   */
  jobId: number;
  /**
   * Whether the start screen skips its entrance animation. Set when the learner goes from there to the
   * sign-in, and when the server has confirmed a sign-out.
   */
  isFirstLogin: boolean;
}

/** Set by one screen to make another load its data again. The other screen clears the flag. */
interface RenderFlags {
  isRenderLearnFeed: boolean;
  isRenderGym: boolean;
}

/**
 * Set when the learner presses the tab that is already open. The tab's first screen reloads and clears the
 * flag.
 */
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
/**
 * The action that reloads the road: at once if the learner sees it, otherwise when it is next shown.
 * Dispatch it when something on the road has changed, for example after a lesson.
 */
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
