import { MODAL_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

/** A friend invites the learner to a lesson. */
export const friendNudge: Feature = {
  screens: {
    [MODAL_NAME.MODAL_REMINDER]: () => import('./ModalReminderFriend'),
  },
};
