/*
 * Connects the weak card's address to `weakCard`, which chooses the sentence.
 */
import type { Routes } from '../../../core/routes';
import { weakCard } from './weak-card';

export const speakingDrills: Routes = {
  'GET /kivo/api/v1/communicate/weak_card_detail': weakCard,
};
