import { createAction, createReducer } from '@reduxjs/toolkit';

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

type FlagPayload = { data?: Record<string, boolean | number | undefined> } | undefined;

const flagAction = <Flags>(type: string) =>
  createAction(type, (payload?: { data?: Partial<Flags> }) => ({ payload }));

export const updateStatusModalShow = flagAction<Pick<AppFlags, 'isModalShow'>>(
  'UPDATE_STATUS_MODAL_SHOW',
);
export const updateJobIdDownload = flagAction<Pick<AppFlags, 'jobId'>>('UPDATE_JOB_ID_DOWNLOAD');
export const updateStatusFirstLogin =
  flagAction<Pick<AppFlags, 'isFirstLogin'>>('STATUS_FIRST_LOGIN');
export const actionRenderLearnfeed =
  flagAction<Pick<RenderFlags, 'isRenderLearnFeed'>>('RENDER_LEARNFEED');
export const actionRenderGym = flagAction<Pick<RenderFlags, 'isRenderGym'>>('RENDER_GYM');
export const onUpdateLoadingHome =
  flagAction<Pick<LoadingFlags, 'isLoadingHome'>>('UPDATE_LOADING_HOME');
export const onUpdateLoadingQuiboGPT = flagAction<Pick<LoadingFlags, 'isLoadingQuiboGPT'>>(
  'UPDATE_LOADING_QUIBO_GPT',
);
export const onUpdateLoadingGym =
  flagAction<Pick<LoadingFlags, 'isLoadingGym'>>('UPDATE_LOADING_GYM');
export const onUpdateLoadingProfile =
  flagAction<Pick<LoadingFlags, 'isLoadingProfile'>>('UPDATE_LOADING_PROFILE');

/** Each action sets its one field; a payload without the flag turns it off. */
function flagSlice<Flags extends object>(
  initial: Flags,
  fields: { [Key in keyof Flags]: { type: string } },
) {
  return createReducer(initial, (builder) => {
    for (const field of Object.keys(fields) as (keyof Flags & string)[]) {
      builder.addCase(fields[field].type, (state, action) => {
        const { payload } = action as unknown as { payload: FlagPayload };
        Object.assign(state, { [field]: payload?.data?.[field] ?? false });
      });
    }
  });
}

export const flagSlices = {
  app: flagSlice<AppFlags>(
    { isModalShow: false, jobId: 0, isFirstLogin: false },
    {
      isModalShow: updateStatusModalShow,
      jobId: updateJobIdDownload,
      isFirstLogin: updateStatusFirstLogin,
    },
  ),
  render: flagSlice<RenderFlags>(
    { isRenderLearnFeed: false, isRenderGym: false },
    { isRenderLearnFeed: actionRenderLearnfeed, isRenderGym: actionRenderGym },
  ),
  loading: flagSlice<LoadingFlags>(
    {
      isLoadingHome: false,
      isLoadingQuiboGPT: false,
      isLoadingGym: false,
      isLoadingProfile: false,
    },
    {
      isLoadingHome: onUpdateLoadingHome,
      isLoadingQuiboGPT: onUpdateLoadingQuiboGPT,
      isLoadingGym: onUpdateLoadingGym,
      isLoadingProfile: onUpdateLoadingProfile,
    },
  ),
};
