import type { Routes } from '../../../core/routes';

export const friendNudge: Routes = {};
