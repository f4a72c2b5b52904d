import type { Routes } from '../../../core/routes';

export const spokenTest: Routes = {};
