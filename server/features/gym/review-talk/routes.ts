import type { Routes } from '../../../core/routes';

export const reviewTalk: Routes = {};
