import { guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';

/** Tells the server that the learner has seen a popup of this type, or doesn't want to see it again. */
export const savePopup = (popup_type: string) =>
  api.post('communicate/save_popup', { popup_type, ...guestDevice() });
