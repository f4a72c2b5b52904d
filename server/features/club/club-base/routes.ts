import type { ClubActivityItem } from '../../../../src/features/club/club-base/records';
import { pictureOf } from '../../../core/media';
import { passFor } from '../../../core/passes';
import { Refusal } from '../../../core/refusal';
import type { Routes } from '../../../core/routes';
import { ACTIVITIES } from './activities';
import { noteVisit } from './people';

export const club: Routes = {
  'GET /ovsocket/ovstream/api/v1/club/user': ({ learner }) => ({
    id: learner.id,
    ...noteVisit(learner),
  }),

  'POST /ovsocket/ovstream/api/v1/club/auth': ({ learner, body }) => {
    if (typeof body.room !== 'string' || !body.room) throw new Refusal(400, 'No room is named.');
    return passFor(learner, body.room);
  },

  'GET /ovsocket/ovstream/api/v1/club/activity': (call): ClubActivityItem[] =>
    ACTIVITIES.map(({ picture, ...activity }) => ({
      ...activity,
      thumbnail: pictureOf(call, picture),
    })),
};
