import type { Routes } from '../routes';

export const study: Routes = {};
