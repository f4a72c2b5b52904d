import type { Routes } from '../routes';

export const translation: Routes = {};
