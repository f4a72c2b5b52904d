import { updateIdClub } from '#/features/account/accounts/store/actions';
import { api } from '#/services/http/client';
import { answer, type RequestPayload } from '#/store/answer';
import { request } from '#/store/request';
import { afterSaves } from '#/store/saves/after-saves';
import { progressRequest, type SavePayload } from '#/store/saves/save-progress';
import { store } from '#/store/store';
import { emit, listen } from '#/utils/event-bus';
import type { Id } from '#/utils/id';

import { getActivityFail, getActivitySuccess } from './actions';
import { APP, type ClubActivityItem, type DetailUserClub } from './records';

export const clubPath = (name: string) => `ovsocket/ovstream/api/v1/${name}`;

export const getDetailUserClubAction = request('GET_DETAIL_USER_CLUB_ACTION', {
  replaces: 'none',
  /**
   * Waits for pending saves, so that the profile's figures, such as the speaking time, include the last
   * game.
   */
  send: afterSaves((data: { user_id?: number; avatar?: string; name?: string }) =>
    api.club.get<DetailUserClub>(clubPath('club/user'), { user_from: APP, ...data, version: 'v2' }),
  ),
  shape: (v) => v.object({ id: v.union([v.number(), v.string()]) }),
  keep({ id }) {
    store.dispatch(updateIdClub({ data: { id_club: id } }));
  },
});

interface TokenRequest {
  name?: string;
  phone?: string;
  club_user_id: Id;
  /**
   * What the token is for: a room, the activity for which a partner is wanted, or "DEFAULT" for the chat.
   */
  room: string;
  user_from?: string;
  is_playing_channel?: true;
}

/**
 * Gets the token that opens a connection to the broker. Such requests don't cancel each other, because the
 * chat's token and a room's may be loading at the same time.
 */
export const getTokenJitsi = request('GET_TOKEN_JITSI', {
  replaces: 'none',
  send: (data: TokenRequest) => api.club.post<string>(clubPath('club/auth'), data),
  shape: (v) => v.pipe(v.string(), v.nonEmpty()),
});

const answerActivities = answer(
  (token?: string) => api.club.get<ClubActivityItem[]>(clubPath('club/activity'), {}, token),
  {
    shape: (v) => v.optional(v.array(v.object({}))),
    keep(activities) {
      store.dispatch(getActivitySuccess({ data: { activities } }));
    },
  },
);

/** Loads the activities that can be played in the token's room or, without a token, in any room. */
export const getActivity = request('GET_ACTIVITY', {
  replaces: 'none',
  run: (asked: RequestPayload<string | undefined, ClubActivityItem[]>) =>
    answerActivities({
      ...asked,
      onFail(failure) {
        store.dispatch(getActivityFail());
        asked.onFail?.(failure);
      },
    }),
});

export const getCountMessageUser = request('GET_COUNT_MESSAGE_USER', {
  send: () => api.club.get<number>(clubPath('chat/unread_messages'), { user_from: APP }),
  replaces: 'none',
});

export interface GameSummary {
  /** The room's token. It is sent in place of the learner's own token, not as a field. */
  token: string;
  turn_play?: Id;
  activity?: string;
  partner_id: Id[];
}

const finishTurn = progressRequest('FINISH_TURN', ({ token, ...data }: GameSummary) =>
  api.club.post(clubPath('club/save_user_summary'), data, token),
);

const COUNTED_LATE = 'GAME_COUNTED_LATE';

/**
 * Adds a game to the figures in the learner's club profile. A failure shows no error, because the next game
 * may be on screen.
 */
export const finishClub = (payload: SavePayload<GameSummary>) =>
  finishTurn({ ...payload, isQuiet: true, onSentLate: () => emit(COUNTED_LATE) });

/**
 * Calls `hear` for each game that was saved so late that the club profile may have been loaded without it.
 */
export const listenToLateGames = (hear: () => void) => listen(COUNTED_LATE, hear);
