// All pictures that are packaged with the app: {folder: {name: SVG}}.
import { folders as club } from './club.mjs';
import { folders as faces } from './faces.mjs';
import { folders as interests } from './interests.mjs';
import { folders as league } from './league.mjs';
import { folders as learnFeed } from './learn-feed.mjs';
import { folders as lessons } from './lessons.mjs';
import { folders as letterCards } from './letter-cards.mjs';
import { folders as onboardingLesson } from './onboarding-lesson.mjs';
import { folders as rolePlayWorld } from './role-play-world.mjs';
import { folders as signs } from './signs.mjs';
import { folders as start } from './start.mjs';
import { folders as videoTalk } from './video-talk.mjs';
import { folders as yearReview } from './year-review.mjs';

/**
 * The spread merges only the top level. If two modules export the same folder, the later one
 * replaces that whole folder, without an error, and the earlier one's pictures are lost. Keep each
 * folder in a single module; then the order of this list affects nothing but the order of the
 * keys.
 */
export const folders = {
  ...onboardingLesson,
  ...start,
  ...learnFeed,
  ...lessons,
  ...letterCards,
  ...faces,
  ...interests,
  ...signs,
  ...league,
  ...videoTalk,
  ...rolePlayWorld,
  ...yearReview,
  ...club,
};
