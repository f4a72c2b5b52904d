import { accounts } from '#/features/account/accounts/feature';
import { campaigns } from '#/features/account/campaigns/feature';
import { newYear } from '#/features/account/new-year/feature';
import { notifications } from '#/features/account/notifications/feature';
import { settings } from '#/features/account/settings/feature';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { missions } from '#/features/course/missions/feature';
import { retention } from '#/features/course/retention/feature';
import { debug } from '#/features/debug/feature';
import { feedback } from '#/features/feedback/feedback/feature';
import { ratings } from '#/features/feedback/ratings/feature';
import { dubLists } from '#/features/films/dub-lists/feature';
import { dubResults } from '#/features/films/dub-results/feature';
import { videoLesson } from '#/features/films/video-lesson/feature';
import { videoLibrary } from '#/features/films/video-library/feature';
import { voiceOver } from '#/features/films/voice-over/feature';
import { dictionary } from '#/features/gym/dictionary/feature';
import { gym } from '#/features/gym/gym/feature';
import { lessonSets } from '#/features/gym/lesson-sets/feature';
import { stories } from '#/features/gym/stories/feature';
import { topicReview } from '#/features/gym/topic-review/feature';
import { translator } from '#/features/gym/translator/feature';
import { wordCard } from '#/features/gym/word-card/feature';
import { league } from '#/features/league/league/feature';
import { lessonResults } from '#/features/lessons/lesson-results/feature';
import { structureLessons } from '#/features/lessons/structure-lessons/feature';
import { wordLessons } from '#/features/lessons/word-lessons/feature';
import { listeningLessons } from '#/features/listening/listening-lessons/feature';
import { listening } from '#/features/listening/listening/feature';
import { onboardingLesson } from '#/features/onboarding/onboarding-lesson/feature';
import { onboarding } from '#/features/onboarding/onboarding/feature';
import { books } from '#/features/profile/books/feature';
import { profile } from '#/features/profile/profile/feature';
import { chatGuide } from '#/features/roads/chat-guide/feature';
import { communicationRoad } from '#/features/roads/communication-road/feature';
import { learnTab } from '#/features/roads/learn-tab/feature';
import { roadLists } from '#/features/roads/road-lists/feature';
import { stageMap } from '#/features/roads/stage-map/feature';
import { vocabularyRoad } from '#/features/roads/vocabulary-road/feature';
import { pronunciation } from '#/features/sounds/pronunciation/feature';
import { soundLessons } from '#/features/sounds/sound-lessons/feature';
import { drillSteps } from '#/features/study/drill-steps/feature';
import { mediaSteps } from '#/features/study/media-steps/feature';
import { phraseSteps } from '#/features/study/phrase-steps/feature';
import { scoredSteps } from '#/features/study/scored-steps/feature';
import { situationSteps } from '#/features/study/situation-steps/feature';
import { speakingDrills } from '#/features/study/speaking-drills/feature';
import { studyOutline } from '#/features/study/study-outline/feature';
import { study } from '#/features/study/study/feature';
import { aiTutor } from '#/features/talks/ai-tutor/feature';
import { chunkingSteps } from '#/features/talks/chunking-steps/feature';
import { freeTalk } from '#/features/talks/free-talk/feature';
import { salesTalk } from '#/features/talks/sales-talk/feature';
import { videoTalk } from '#/features/talks/video-talk/feature';
import { certificates } from '#/features/tests/certificates/feature';
import { stageEnd } from '#/features/tests/stage-end/feature';
import { stageTest } from '#/features/tests/stage-test/feature';
import type { Feature } from '#/services/feature';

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
