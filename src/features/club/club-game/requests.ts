import type { Role, RoomInfo } from '#/features/club/club-base/records';
import { clubPath } from '#/features/club/club-base/requests';
import type { Origin } from '#/features/feedback/reports-and-surveys/issue-report-form';
import type { Issues } from '#/features/feedback/reports-and-surveys/requests';
import { api } from '#/services/http/client';
import { request } from '#/store/request';
import { progressRequest } from '#/store/saves/save-progress';
import type { Id } from '#/utils/id';
import { localTime } from '#/utils/times';

/** The room's token is sent in place of the learner's own token, not as a field. */
interface InRoom {
  token: string;
}

/** Loads the game's current cards, for a learner who enters or comes back in the middle of it. */
export const getDataClub = request('GET_DATA_CLUB', {
  send: ({ token, ...data }: InRoom & { room_name: string }) =>
    api.club.get<Pick<RoomInfo, 'learn_data' | 'current_learn_index'>>(
      clubPath('club/room_data'),
      data,
      token,
    ),
});

interface WordResult extends InRoom {
  club_learn_data_id: Id;
  role: Role;
  turn_play: Id;
  ip?: string;
}

export const saveResultClub = progressRequest(
  'SAVE_RESULT_CLUB',
  ({ token, ...data }: WordResult) => api.club.post(clubPath('club/save_result'), data, token),
);

/**
 * Gives the partner hearts. No screen sends this request, because hearts are sent over the room's
 * connection. @public
 */
export const sendHeart = request('SEND_HEART', {
  replaces: 'none',
  send: ({ token, ...data }: InRoom & Record<string, unknown>) =>
    api.club.post(clubPath('club/rating_partner'), data, token),
});

/**
 * Milliseconds between two reports that the room is in use. Each report covers the time since the last one.
 */
export const USAGE = 10_000;

interface Usage extends InRoom {
  activity?: string;
  screen_type: string;
  is_playing: boolean;
  start_time?: string;
  end_time?: string;
}

export const usingClub = request('USING_CLUB', {
  replaces: 'none',
  send: ({ token, ...data }: Usage) =>
    api.club.put(
      clubPath('tracking/screen'),
      {
        start_time: localTime(new Date(Date.now() - USAGE)),
        end_time: localTime(),
        version: 'v2',
        ...data,
      },
      token,
    ),
});

const ISSUE = 'learnext/api/v1/kivo-open/issue';

/** This app's name in problem reports. */
const PRODUCT = 'KV';

/** Loads the problems from which the learner can choose in a report. */
export const getReportClub = request('GET_REPORT_CLUB', {
  send: (data: Origin) => api.club.get<Issues>(ISSUE, { ...data, product: PRODUCT }),
});

/** Sends a problem report. Its form consists of `problemParts` and the field `user_id`. */
export const reportClub = request('REPORT_CLUB', {
  replaces: 'none',
  send(form: FormData) {
    form.set('product', PRODUCT);
    return api.club.post(ISSUE, form);
  },
});
