import type { Routes } from './core/routes';
import { accounts } from './features/account/accounts/routes';
import { signIn } from './features/account/accounts/sign-in';
import { campaigns } from './features/account/campaigns/routes';
import { notifications } from './features/account/notifications/routes';
import { learnFeed } from './features/course/learn-feed/routes';
import { retention } from './features/course/retention/routes';
import { problemReports } from './features/feedback/feedback/routes';
import { ratings } from './features/feedback/ratings/routes';
import { videos } from './features/films/videos/routes';
import { dictionary } from './features/gym/dictionary/routes';
import { gym } from './features/gym/gym/routes';
import { lessonSets } from './features/gym/lesson-sets/routes';
import { stories } from './features/gym/stories/routes';
import { topicReviews } from './features/gym/topic-review/routes';
import { translator } from './features/gym/translator/routes';
import { translation } from './features/gym/translator/translation';
import { league } from './features/league/league/routes';
import { lessons } from './features/lessons/lessons/routes';
import { listening } from './features/listening/listening-lessons/routes';
import { onboarding } from './features/onboarding/onboarding/routes';
import { statistics } from './features/profile/profile/routes';
import { chatGuide } from './features/roads/chat-guide/routes';
import { study } from './features/roads/communication-road/routes';
import { branches } from './features/roads/road-lists/routes';
import { sounds } from './features/sounds/sound-lessons/routes';
import { studyLessons } from './features/study/study/routes';
import { ownSituations } from './features/talks/ai-tutor/own-situations';
import { aiTutor } from './features/talks/ai-tutor/routes';
import { rolePlays } from './features/talks/chunking-steps/routes';
import { freeTalk } from './features/talks/free-talk/routes';
import { salesTalk } from './features/talks/sales-talk/routes';
import { roadStages } from './features/tests/stage-end/routes';
import { stageTests } from './features/tests/stage-test/routes';
import { speech } from './speech/routes';

export const features: readonly Routes[] = [
  accounts,
  aiTutor,
  branches,
  campaigns,
  chatGuide,
  dictionary,
  freeTalk,
  gym,
  league,
  learnFeed,
  lessonSets,
  lessons,
  listening,
  notifications,
  onboarding,
  ownSituations,
  problemReports,
  ratings,
  retention,
  rolePlays,
  salesTalk,
  signIn,
  sounds,
  speech,
  stageTests,
  roadStages,
  statistics,
  stories,
  study,
  studyLessons,
  topicReviews,
  translation,
  translator,
  videos,
];
