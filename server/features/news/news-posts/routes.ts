import type { Routes } from '../../../core/routes';

export const newsPosts: Routes = {};
