import type { Feature } from '#/services/feature';

import { accounts } from '#/features/accounts/feature';
import { campaigns } from '#/features/campaigns/feature';
import { debug } from '#/features/debug/feature';
import { communicationRoad } from '#/features/communication-road/feature';
import { learnFeed } from '#/features/learn-feed/feature';
import { listening } from '#/features/listening/feature';
import { missions } from '#/features/missions/feature';
import { newYear } from '#/features/new-year/feature';
import { notifications } from '#/features/notifications/feature';
import { onboarding } from '#/features/onboarding/feature';
import { pronunciation } from '#/features/pronunciation/feature';
import { ratings } from '#/features/ratings/feature';
import { retention } from '#/features/retention/feature';
import { study } from '#/features/study/feature';
import { vocabularyRoad } from '#/features/vocabulary-road/feature';

import { core } from './core';

/** Everything that a learner can do. The shell knows features only through this list. */
export const features: readonly Feature[] = [
  core,
  accounts,
  onboarding,
  learnFeed,
  vocabularyRoad,
  communicationRoad,
  study,
  listening,
  pronunciation,
  missions,
  ratings,
  retention,
  campaigns,
  newYear,
  notifications,
  debug,
];
