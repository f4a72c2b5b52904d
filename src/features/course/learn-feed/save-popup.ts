import { guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';

/** The learner has seen a popup of this type, or wants no more of them. */
export const savePopup = (popup_type: string) =>
  api.post('communicate/save_popup', { popup_type, ...guestDevice() });
