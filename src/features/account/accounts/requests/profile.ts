import { deviceFacts, guestDevice, notificationFact } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { api, apiKeepingNulls } from '#/services/http/client';
import type { ApiResponse, Failure } from '#/services/http/types';
import { monitoring } from '#/services/monitoring';
import { isSuccess } from '#/store/answer';
import { request } from '#/store/request';
import { store } from '#/store/store';

import { responseInfoUser, updateStatistic, type ProfileReply } from '../store/actions';
import { fetchStatistic } from './statistics';

export interface InstallAttribution {
  device_id?: string;
  adjust_network?: string;
  adjust_campaign?: string;
  adjust_tracker_name?: string;
  adjust_id?: string;
}

const USER = '/usersv/api/v1/user';

/**
 * Keeps the nulls in replies with a profile. The reply is merged into the stored profile, where a null
 * clears its field.
 */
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

function keepProfile(profile?: ProfileReply) {
  GlobalVariable.app_user_tier = profile?.app_user_tier ?? undefined;
  store.dispatch(responseInfoUser(profile ?? {}));
}

function keepLearner(profile?: ProfileReply) {
  // Without an id, the reply is still about the same learner.
  GlobalVariable.userId = profile?.id ?? GlobalVariable.userId;
  keepProfile(profile);
}

export const getInfo = request('GET_INFO', {
  send: (data: InstallAttribution) => fetchInfo(data),
  tellsOf: 'profile',
  replaces: 'none',
  keep(info) {
    store.dispatch(responseInfoUser({ name: info?.username ?? null }));
  },
});

/** Loads the learner's profile when the app starts, or a guest's info. */
export const initState = request('INIT_STATE', {
  send: () => (GlobalVariable.accessToken ? fetchProfile() : fetchInfo()),
  tellsOf: 'profile',
  replaces: 'all',
  keep: (profile) => (GlobalVariable.accessToken ? keepLearner : keepProfile)(profile),
});

export const getProfileUser = request('GET_PROFILE', {
  send: fetchProfile,
  tellsOf: 'profile',
  replaces: 'all',
  keep(profile) {
    keepLearner(profile);
    monitoring.setUser({ id: profile?.id, device_id: GlobalVariable.deviceId });
    monitoring.setAttribute('userId', profile?.id);
  },
});

async function fetchBoth(data: object) {
  const [profile, statistic] = await Promise.all([fetchProfile(data), fetchStatistic(data)]);
  if (!isSuccess(profile) || !isSuccess(statistic)) throw profile;
  return { ...profile, data: { profile: profile.data, statistic: statistic.data } };
}

/**
 * Loads the profile and the statistics together. If one of them fails, neither is stored, because an old
 * profile wouldn't fit new statistics.
 */
export const getProfileScreenData = request('GET_PROFILE_SCREEN_DATA', {
  send: fetchBoth,
  tellsOf: 'profile',
  replaces: 'all',
  keep({ profile, statistic }) {
    keepLearner(profile);
    store.dispatch(updateStatistic({ data: statistic }));
  },
  give: () => undefined,
});

interface ProfileChange {
  username?: string;
  email?: string;
  old_password?: string;
  new_password?: string;
  re_password?: string;
}

export const updateProfileUser = request('UPDATE_PROFILE', {
  isChange: true,
  changes: 'profile',
  /** A guest has no profile to change, so nothing is sent. */
  send: (data: ProfileChange): Promise<ApiResponse> =>
    GlobalVariable.accessToken ? api.put(USER, data) : Promise.reject({} satisfies Failure),
  keepAfter(_, { data: { username, email } = {} }) {
    // Screens that show the profile get the change at once, before the server returns the new profile.
    if (username !== undefined) store.dispatch(responseInfoUser({ username, email }));
    store.dispatch(getProfileUser({}));
  },
});

/** Uploads a form with the picture as `file`. The reply is the address of the new avatar. */
export const uploadAvatar = request('UPLOAD_AVATAR', {
  isChange: true,
  changes: 'profile',
  send: (form: FormData) => api.authPostLearn<string>('/usersv/api/v1/avatar', form),
  replaces: 'all',
  keep(avatar) {
    store.dispatch(responseInfoUser({ avatar }));
  },
});

/** Marks the account for deletion. This request alone doesn't sign the learner out. */
export const deleteUser = request('DELETE_USER', { send: () => api.authDeleteLearn(USER) });
