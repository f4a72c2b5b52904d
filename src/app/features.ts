import type { Feature } from '#/services/feature';

import { accounts } from '#/features/accounts/feature';
import { aiRequests } from '#/features/ai-requests/feature';
import { aiTutor } from '#/features/ai-tutor/feature';
import { books } from '#/features/books/feature';
import { campaigns } from '#/features/campaigns/feature';
import { certificates } from '#/features/certificates/feature';
import { chatGuide } from '#/features/chat-guide/feature';
import { chunkingSteps } from '#/features/chunking-steps/feature';
import { communicationRoad } from '#/features/communication-road/feature';
import { debug } from '#/features/debug/feature';
import { dictionary } from '#/features/dictionary/feature';
import { drillSteps } from '#/features/drill-steps/feature';
import { dubLists } from '#/features/dub-lists/feature';
import { dubResults } from '#/features/dub-results/feature';
import { feedback } from '#/features/feedback/feature';
import { freeTalk } from '#/features/free-talk/feature';
import { gym } from '#/features/gym/feature';
import { league } from '#/features/league/feature';
import { learnFeed } from '#/features/learn-feed/feature';
import { learnTab } from '#/features/learn-tab/feature';
import { lessonResults } from '#/features/lesson-results/feature';
import { lessonSets } from '#/features/lesson-sets/feature';
import { listeningLessons } from '#/features/listening-lessons/feature';
import { listening } from '#/features/listening/feature';
import { mediaSteps } from '#/features/media-steps/feature';
import { missions } from '#/features/missions/feature';
import { newYear } from '#/features/new-year/feature';
import { notifications } from '#/features/notifications/feature';
import { onboardingLesson } from '#/features/onboarding-lesson/feature';
import { onboarding } from '#/features/onboarding/feature';
import { phraseSteps } from '#/features/phrase-steps/feature';
import { practiceRequests } from '#/features/practice-requests/feature';
import { profile } from '#/features/profile/feature';
import { pronunciation } from '#/features/pronunciation/feature';
import { ratings } from '#/features/ratings/feature';
import { retention } from '#/features/retention/feature';
import { roadLists } from '#/features/road-lists/feature';
import { salesTalk } from '#/features/sales-talk/feature';
import { scoredSteps } from '#/features/scored-steps/feature';
import { settings } from '#/features/settings/feature';
import { situationSteps } from '#/features/situation-steps/feature';
import { soundLessons } from '#/features/sound-lessons/feature';
import { speakingDrills } from '#/features/speaking-drills/feature';
import { stageEnd } from '#/features/stage-end/feature';
import { stageMap } from '#/features/stage-map/feature';
import { stageTest } from '#/features/stage-test/feature';
import { stories } from '#/features/stories/feature';
import { structureLessons } from '#/features/structure-lessons/feature';
import { studyOutline } from '#/features/study-outline/feature';
import { studyRequests } from '#/features/study-requests/feature';
import { study } from '#/features/study/feature';
import { testRequests } from '#/features/test-requests/feature';
import { topicReview } from '#/features/topic-review/feature';
import { translator } from '#/features/translator/feature';
import { videoLesson } from '#/features/video-lesson/feature';
import { videoLibrary } from '#/features/video-library/feature';
import { videoTalk } from '#/features/video-talk/feature';
import { videos } from '#/features/videos/feature';
import { vocabularyRoad } from '#/features/vocabulary-road/feature';
import { voiceOver } from '#/features/voice-over/feature';
import { wordCard } from '#/features/word-card/feature';
import { wordLessons } from '#/features/word-lessons/feature';

import { core } from './core';

/** Everything that a learner can do. The shell knows features only through this list. */
export const features: readonly Feature[] = [
  core,
  accounts,
  onboarding,
  onboardingLesson,
  videoTalk,
  learnFeed,
  learnTab,
  vocabularyRoad,
  communicationRoad,
  stageMap,
  chatGuide,
  aiTutor,
  aiRequests,
  wordLessons,
  structureLessons,
  study,
  studyOutline,
  stageTest,
  stageEnd,
  certificates,
  roadLists,
  topicReview,
  scoredSteps,
  phraseSteps,
  freeTalk,
  drillSteps,
  mediaSteps,
  situationSteps,
  speakingDrills,
  chunkingSteps,
  salesTalk,
  gym,
  stories,
  translator,
  videos,
  videoLibrary,
  videoLesson,
  voiceOver,
  dubLists,
  dubResults,
  lessonSets,
  dictionary,
  wordCard,
  profile,
  books,
  settings,
  lessonResults,
  league,
  feedback,
  studyRequests,
  testRequests,
  practiceRequests,
  listening,
  listeningLessons,
  pronunciation,
  soundLessons,
  missions,
  ratings,
  retention,
  campaigns,
  newYear,
  notifications,
  debug,
];
