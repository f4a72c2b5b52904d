import { forAnyone, type Routes } from '../../../core/routes';
import { mediaFor } from '../../../course/media-for';
import { clubOf } from '../club-base/clubs';
import { censusOf } from './census';

declare module '../../../core/learner' {
  interface Learner {
    /** Whether the learner has seen the welcome to the club. */
    isWelcomed?: boolean;
  }
}

/** The requests of the lobby. Guests may look around, too. */
export const clubLobby: Routes = {
  'GET /ovsocket/ovstream/api/v1/club/room-census': forAnyone((call) => ({
    rooms: censusOf(clubOf(call), call),
  })),

  'GET /ovsocket/ovstream/api/v1/club/instruction_video': forAnyone((call) =>
    mediaFor(call).clubGuide(),
  ),

  'GET /ovsocket/ovstream/api/v1/club/user/instruction_video': forAnyone(({ learner }) => ({
    is_watch_instruction_video: !!learner.isWelcomed,
  })),

  'PUT /ovsocket/ovstream/api/v1/club/user/instruction_video': forAnyone(({ learner }) => {
    learner.isWelcomed = true;
  }),
};
