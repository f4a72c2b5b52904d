import { DD_RUM_SERVICE } from '#/constants/tracking';
import { monitoring } from '#/services/monitoring';

/** Reports to monitoring what the learner has done in the tutor's part of the app. */
export const noteAction = (name: string, interaction_flow = name) =>
  monitoring.addAction(name, { service: DD_RUM_SERVICE.QUIBO_GPT, interaction_flow });
