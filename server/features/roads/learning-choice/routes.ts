import type { Routes } from '../../../core/routes';

export const learningChoice: Routes = {};
