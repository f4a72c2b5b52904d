import { appVersion } from '#/platform/device';
import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';

// How much a learner wants to do in a day.

export const requestLearningEnergy = () => api.get('learning_energy/plans');

export const requestSummaryLearningEnergy = () => api.get('learning_energy/summary');

export const requestChangeLearningPlan = (data: { learning_mode: string }) =>
  api.put('learning_energy/switch_plan', { ...data, ...device(), app_v: appVersion });
