import { guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';

const endPoints = { SAVE_POPUP: 'ai_conversation/save_action' } as const;

export const freeTalkEndPoints = {
  /** The learner has done something in an AI feature that is asked of them only once. */
  savePopup: (action_type: string) =>
    api.post(endPoints.SAVE_POPUP, { action_type, ...guestDevice() }),
};
