import { put } from 'redux-saga/effects';

import { updateIdClub } from '#/features/account/accounts/store/actions';
import { api } from '#/services/http/client';
import { answer, type RequestPayload } from '#/store/answer';
import { request } from '#/store/request';
import { store } from '#/store/store';
import type { Id } from '#/utils/id';

import { getActivityFail, getActivitySuccess } from './actions';
import { APP, type ClubActivityItem, type DetailUserClub } from './records';

export const clubPath = (name: string) => `ovsocket/ovstream/api/v1/${name}`;

export const getDetailUserClubAction = request('GET_DETAIL_USER_CLUB_ACTION', {
  replaces: 'none',
  send: (data: { user_id?: number; avatar?: string; name?: string }) =>
    api.club.get<DetailUserClub>(clubPath('club/user'), { user_from: APP, ...data, version: 'v2' }),
  shape: (v) => v.object({ id: v.union([v.number(), v.string()]) }),
  *keep({ id }) {
    yield put(updateIdClub({ data: { id_club: id } }));
  },
});

interface TokenRequest {
  name?: string;
  phone?: string;
  club_user_id: Id;
  /** A room, the code of the activity that a partner is sought for, or "DEFAULT" for the chat. */
  room: string;
  user_from?: string;
  is_playing_channel?: true;
}

/**
 * The token that opens a connection to the broker. Those of the chat and of a room may be on their
 * way together.
 */
export const getTokenJitsi = request('GET_TOKEN_JITSI', {
  replaces: 'none',
  send: (data: TokenRequest) => api.club.post<string>(clubPath('club/auth'), data),
  shape: (v) => v.pipe(v.string(), v.nonEmpty()),
});

const answerActivities = answer(
  (token?: string) => api.club.get<ClubActivityItem[]>(clubPath('club/activity'), {}, token),
  {
    shape: (v) => v.nullish(v.array(v.object({}))),
    *keep(activities) {
      yield put(getActivitySuccess({ data: { activities } }));
    },
  },
);

/** What can be played in the room of that token, or in any. */
export const getActivity = request('GET_ACTIVITY', {
  replaces: 'none',
  run: (payload: RequestPayload<string | void, ClubActivityItem[]>) =>
    answerActivities({
      ...payload,
      data: payload.data ?? undefined,
      onFail(failure) {
        store.dispatch(getActivityFail());
        payload.onFail?.(failure);
      },
    }),
});

export const getCountMessageUser = request('GET_COUNT_MESSAGE_USER', {
  send: () => api.club.get<number>(clubPath('chat/unread_messages'), { user_from: APP }),
  replaces: 'none',
});
