import { all, call, put } from 'redux-saga/effects';

import { deviceFacts, guestDevice, notificationFact } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { api, apiKeepingNulls } from '#/services/http/client';
import type { ApiResponse, Failure } from '#/services/http/types';
import { monitoring } from '#/services/monitoring';
import { isSuccess, toFailure, type RequestPayload } from '#/store/answer';
import { request } from '#/store/request';

import { responseInfoUser, updateStatistic, type ProfileReply } from '../store/actions';
import type { ProfileStatistic } from '../store/statistic';
import { fetchStatistic } from './statistics';

export interface InstallAttribution {
  device_id?: string;
  adjust_network?: string;
  adjust_campaign?: string;
  adjust_tracker_name?: string;
  adjust_id?: string;
}

const USER = '/usersv/api/v1/user';

/** A profile is laid over the one that is kept: a null clears its field. */
const profileApi = apiKeepingNulls('data.*');

const fetchInfo = (data?: object) =>
  profileApi.get<ProfileReply>('/learnfeed/personal', {
    ...data,
    ...notificationFact(),
    ...guestDevice(),
  });

const fetchProfile = (data?: object) =>
  profileApi.authGetLearn<ProfileReply>(USER, {
    ...data,
    ...deviceFacts,
    ...notificationFact(),
    ...guestDevice(),
  });

/** What was asked as a guest says nothing about the learner who has signed in since. */
const aboutSameLearner =
  <Data, Reply>(send: (data: Data) => Promise<Reply>) =>
  async (data: Data) => {
    const { accessToken } = GlobalVariable;
    const reply = await send(data);
    if (accessToken !== GlobalVariable.accessToken) {
      throw { problem: 'SESSION_ENDED' } satisfies Failure;
    }
    return reply;
  };

function* keepProfile(profile?: ProfileReply) {
  GlobalVariable.app_user_tier = profile?.app_user_tier ?? undefined;
  yield put(responseInfoUser(profile ?? {}));
}

function* keepLearner(profile?: ProfileReply) {
  GlobalVariable.userId = profile?.id;
  yield* keepProfile(profile);
}

const sendAttribution = aboutSameLearner((data: InstallAttribution) => fetchInfo(data));

export const getInfo = request('GET_INFO', {
  send: sendAttribution,
  replaces: 'none',
  *keep(info) {
    yield put(responseInfoUser({ name: info?.username ?? null }));
  },
});

/** The start-up's profile, or the guest's. */
export const initState = request('INIT_STATE', {
  send: aboutSameLearner(() => (GlobalVariable.accessToken ? fetchProfile() : fetchInfo())),
  replaces: 'all',
  keep: keepProfile,
});

export const getProfileUser = request('GET_PROFILE', {
  send: fetchProfile,
  replaces: 'all',
  *keep(profile) {
    yield* keepLearner(profile);
    monitoring.setUser({ id: profile?.id, device_id: GlobalVariable.deviceId });
    monitoring.setAttribute('userId', profile?.id);
  },
});

/**
 * Profile and statistics together. Both or nothing: numbers of one moment beside a profile of
 * another would not fit.
 */
export const getProfileScreenData = request<RequestPayload<object>>('GET_PROFILE_SCREEN_DATA', {
  replaces: 'all',
  *run({ data, onSuccess, onFail }) {
    try {
      const [profile, statistic] = (yield all([
        call(fetchProfile, data),
        call(fetchStatistic, data),
      ])) as [ApiResponse<ProfileReply>, ApiResponse<ProfileStatistic>];
      if (!isSuccess(profile) || !isSuccess(statistic)) {
        onFail?.(profile);
        return;
      }
      yield* keepLearner(profile.data);
      yield put(updateStatistic({ data: statistic.data }));
      onSuccess?.(undefined);
    } catch (error) {
      onFail?.(toFailure(error));
    }
  },
});

export const updateProfileUser = request('UPDATE_PROFILE', {
  isChange: true,
  /** A guest has no profile to change. */
  send: (data: object): Promise<ApiResponse> =>
    GlobalVariable.accessToken ? api.put(USER, data) : Promise.reject({} satisfies Failure),
  *keep() {
    yield put(getProfileUser({}));
  },
});

/** A form with the picture as "file"; answered with the new avatar. */
export const uploadAvatar = request('UPLOAD_AVATAR', {
  isChange: true,
  send: (form: FormData) => api.authPostLearn<string>('/usersv/api/v1/avatar', form),
  replaces: 'all',
  *keep(avatar) {
    yield put(responseInfoUser({ avatar }));
  },
});

/** Marks the account for deletion; the learner is still signed in. */
export const deleteUser = request('DELETE_USER', { send: () => api.authDeleteLearn(USER) });
