import type { Routes } from '../routes';

export const speech: Routes = {};
