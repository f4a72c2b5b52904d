/*
 * Connects the account's request actions to the endpoints of the server and stores what the
 * replies say. Most requests are a pair of action and endpoint, and a `keep` generator handles the
 * reply where something has to be remembered. Profile replies end in `responseInfoUser`, which
 * merges fields into the `user` slice, while code outside the store reads the learner's id and
 * tier from `GlobalVariable`. The groups are joined at the end into the single saga that the store
 * runs.
 */
import { all, call, put } from 'redux-saga/effects';

import { updateStatusShowNewYear } from '#/features/account/new-year/store/actions';
import { GlobalVariable } from '#/services/global-variable';
import type { ApiResponse, Failure } from '#/services/http/types';
import { monitoring } from '#/services/monitoring';
import { rememberTopics } from '#/services/push-topics';
import {
  answer,
  every,
  isSuccess,
  latest,
  toFailure,
  worker,
  type RequestPayload,
} from '#/store/requests';

import * as actions from './actions';
import { userEndPoints } from './endpoints';
import { signingInSaga } from './signing-in';
import type { ProfileStatistic } from './statistic';

/** What was asked as a guest says nothing about the learner who has signed in since. */
const aboutSameLearner =
  <Data, Reply>(send: (data: Data) => Promise<Reply>) =>
  async (data: Data) => {
    // The token is read before sending and compared after the reply. For example, a request sent
    // with no token whose reply arrives when the token is "new" ends in the failure below, so its
    // data does not reach `keep`. If `send` itself rejects, that error passes through unchanged.
    const { accessToken } = GlobalVariable;
    const reply = await send(data);
    if (accessToken !== GlobalVariable.accessToken) {
      throw { problem: 'SESSION_ENDED' } satisfies Failure;
    }
    return reply;
  };

/**
 * Also serves `initState`, which may answer for a guest, so it leaves `userId` alone. Without a
 * profile the tier is cleared, but the empty object changes no field in the slice, because the
 * reducer walks over the fields it is given.
 */
function* keepProfile(profile?: actions.ProfileReply) {
  GlobalVariable.app_user_tier = profile?.app_user_tier ?? undefined;
  yield put(actions.responseInfoUser(profile ?? {}));
}

/**
 * For replies about a signed-in learner. The id is set before the action is put, so it is in place
 * when the store changes.
 */
function* keepLearner(profile?: actions.ProfileReply) {
  GlobalVariable.userId = profile?.id;
  yield* keepProfile(profile);
}

/** Both or nothing: numbers of one moment beside a profile of another would not fit. */
function* refreshProfileScreen({ data, onSuccess, onFail }: RequestPayload<object>) {
  try {
    // The two requests run side by side, and nothing is stored until both have passed the check
    // below. A thrown error goes to `catch`, whereas a refusal in the body arrives as a normal
    // reply and has to be tested for.
    const [profile, statistic] = (yield all([
      call(userEndPoints.getProfileUser, data),
      call(userEndPoints.getStatistic, data),
    ])) as [ApiResponse<actions.ProfileReply>, ApiResponse<ProfileStatistic>];
    if (!isSuccess(profile) || !isSuccess(statistic)) {
      onFail?.(profile);
      return;
    }
    yield* keepLearner(profile.data);
    yield put(actions.updateStatistic({ data: statistic.data }));
    onSuccess?.(undefined);
  } catch (error) {
    onFail?.(toFailure(error));
  }
}

/**
 * `initState` chooses its endpoint inside the guarded function, in the same synchronous step in
 * which the guard reads the token, so the choice and the later comparison rest on the same token.
 */
const profileSaga = worker(
  every(
    actions.getInfo,
    answer(aboutSameLearner(userEndPoints.getInfo), {
      *keep(info) {
        // The reply's `username` is stored as `name`: "Bạn" becomes `profile.name`, and
        // `profile.username` stays as it was.
        yield put(actions.responseInfoUser({ name: info?.username ?? null }));
      },
    }),
  ),
  latest(
    actions.initState,
    answer(
      aboutSameLearner(() =>
        GlobalVariable.accessToken ? userEndPoints.getProfileUser() : userEndPoints.getInfo(),
      ),
      { keep: keepProfile },
    ),
  ),
  latest(
    actions.getProfileUser,
    answer(userEndPoints.getProfileUser, {
      *keep(profile) {
        yield* keepLearner(profile);
        monitoring.setUser({ id: profile?.id, device_id: GlobalVariable.deviceId });
        monitoring.setAttribute('userId', profile?.id);
      },
    }),
  ),
  latest(actions.getProfileScreenData, refreshProfileScreen),
  latest(
    actions.updateProfileUser,
    answer(userEndPoints.updateProfileUser, {
      *keep() {
        // The reply to the change is not stored. The profile is fetched again instead, and the
        // caller may be told of success before it arrives.
        yield put(actions.getProfileUser());
      },
    }),
  ),
  latest(actions.deleteUser, answer(userEndPoints.delete)),
  latest(
    actions.uploadAvatar,
    answer(userEndPoints.uploadAvatar, {
      *keep(avatar) {
        // Passing this one field leaves the rest of the profile untouched.
        yield put(actions.responseInfoUser({ avatar }));
      },
    }),
  ),
);

/**
 * None of these has a `keep`, so their replies are left to whoever asked.
 */
const codeSaga = worker(
  latest(actions.searchPhone, answer(userEndPoints.searchPhone)),
  latest(actions.preSignUp, answer(userEndPoints.preSignUp)),
  latest(actions.sendOTP, answer(userEndPoints.sendOTP)),
  latest(actions.sendSmsOTP, answer(userEndPoints.sendOTPSMS)),
  latest(actions.verifyOTPSMS, answer(userEndPoints.verifyOTPSMS)),
  latest(actions.verifyOTPMail, answer(userEndPoints.verifyOTPMail)),
  latest(actions.saveHistory, answer(userEndPoints.saveHistory)),
);

const notificationSaga = worker(
  latest(actions.sendFcmToken, answer(userEndPoints.sendFcmToken)),
  latest(actions.removeFcmToken, answer(userEndPoints.removeFcmToken)),
  latest(actions.removeFcmTokenWithoutLogout, answer(userEndPoints.removeFcmTokenWithoutLogout)),
  latest(
    actions.getListTopics,
    answer(userEndPoints.getListTopic, {
      *keep(data) {
        yield call(rememberTopics, data?.topics ?? []);
      },
    }),
  ),
  every(
    actions.usingApp,
    answer(userEndPoints.usingApp, {
      *keep(data) {
        const isShowIconNoti = data?.is_show_nudge_in_app_signal;
        // A reply without the signal puts nothing, so it leaves an icon that is already shown in
        // place.
        if (isShowIconNoti) yield put(actions.updateShowIconNoti({ data: { isShowIconNoti } }));
      },
    }),
  ),
);

const numbersSaga = worker(
  latest(
    actions.getStatistic,
    answer(userEndPoints.getStatistic, {
      *keep(data) {
        yield put(actions.updateStatistic({ data }));
        const isShowModalNewYear = data?.year_end_review_block;
        // Put even when the block is missing, since that is what withdraws an earlier offer of the
        // review.
        yield put(updateStatusShowNewYear({ data: { isShowModalNewYear } }));
      },
    }),
  ),
  latest(actions.getWordStatistic, answer(userEndPoints.getWordStatistic)),
  latest(actions.getStructureStatistic, answer(userEndPoints.getStructureStatistic)),
  latest(actions.requestLeaderboardMechanism, answer(userEndPoints.requestLeaderboardMechanism)),
  latest(actions.requestLeaderboard, answer(userEndPoints.requestLeaderboard)),
  latest(actions.requestLeaderboardProfile, answer(userEndPoints.requestLeaderboardProfile)),
);

export const userSaga = worker(signingInSaga, profileSaga, codeSaga, notificationSaga, numbersSaga);
