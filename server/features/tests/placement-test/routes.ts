import type { Routes } from '../../../core/routes';

export const placementTest: Routes = {};
