import type { Routes } from '../../../core/routes';

export const guidedPractice: Routes = {};
