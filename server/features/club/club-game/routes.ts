import type { Routes } from '../../../core/routes';
import { clubOf } from '../club-base/clubs';
import { roomWith } from './rooms';

/** The HTTP requests that the app sends from a room, in addition to its messages to the broker. */
export const clubGame: Routes = {
  'GET /ovsocket/ovstream/api/v1/club/room_data': (call) =>
    roomWith(clubOf(call), call.learner.id, call.query.room_name)?.game?.deck() ?? {},

  'POST /ovsocket/ovstream/api/v1/club/save_result': () => {},

  /** Counts each game once, even if its summary is sent again. */
  'POST /ovsocket/ovstream/api/v1/club/save_user_summary': (call) => {
    const { played } = clubOf(call);
    const turnPlay = Number(call.body.turn_play);
    const game = played.get(turnPlay);
    const known = call.learner.club;
    if (game?.id !== call.learner.id || !known) return;
    played.delete(turnPlay);
    known.speaking_time += game.minutes;
    known.number_partners += game.partners;
  },

  'PUT /ovsocket/ovstream/api/v1/tracking/screen': () => {},
};
