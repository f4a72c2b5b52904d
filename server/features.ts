import { accounts } from './features/accounts';
import { aiTutor } from './features/ai-tutor';
import { branches } from './features/branches';
import { campaigns } from './features/campaigns';
import { chatGuide } from './features/chat-guide';
import { dictionary } from './features/dictionary';
import { freeTalk } from './features/free-talk';
import { gym } from './features/gym';
import { league } from './features/league';
import { learnFeed } from './features/learn-feed';
import { lessonSets } from './features/lesson-sets';
import { lessons } from './features/lessons';
import { ownSituations } from './features/own-situations';
import { listening } from './features/listening';
import { notifications } from './features/notifications';
import { onboarding } from './features/onboarding';
import { problemReports } from './features/problem-reports';
import { ratings } from './features/ratings';
import { retention } from './features/retention';
import { rolePlays } from './features/role-plays';
import { salesTalk } from './features/sales-talk';
import { signIn } from './features/sign-in';
import { sounds } from './features/sounds';
import { speech } from './features/speech';
import { stageTests } from './features/stage-tests';
import { roadStages } from './features/stages';
import { statistics } from './features/statistics';
import { stories } from './features/stories';
import { study } from './features/study';
import { studyLessons } from './features/study-lessons';
import { topicReviews } from './features/topic-reviews';
import { translation } from './features/translation';
import { translator } from './features/translator';
import { videos } from './features/videos';
import type { Routes } from './routes';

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
