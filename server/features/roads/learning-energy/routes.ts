import type { Routes } from '../../../core/routes';

export const learningEnergy: Routes = {};
