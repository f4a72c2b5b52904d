import { DD_RUM_SERVICE } from '#/constants/tracking';
import { monitoring } from '#/services/monitoring';

/** Tells monitoring of a step that the learner has taken in the tutor's part of the app. */
export const noteAction = (name: string, interaction_flow = name) =>
  monitoring.addAction(name, { service: DD_RUM_SERVICE.QUIBO_GPT, interaction_flow });
