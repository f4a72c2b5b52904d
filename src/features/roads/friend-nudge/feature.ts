import { MODAL_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

/** A popup that compares the learner with a friend to nudge them to take a lesson. */
export const friendNudge: Feature = {
  screens: {
    [MODAL_NAME.MODAL_REMINDER]: () => import('./ModalReminderFriend'),
  },
};
