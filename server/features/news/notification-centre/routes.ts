import type { Routes } from '../../../core/routes';

export const notificationCentre: Routes = {};
