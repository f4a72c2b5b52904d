import type { Routes } from './core/routes';
import { accounts } from './features/account/accounts/routes';
import { signIn } from './features/account/accounts/sign-in';
import { campaigns } from './features/account/campaigns/routes';
import { notifications } from './features/account/notifications/routes';
import { club } from './features/club/club-base/routes';
import { clubChat } from './features/club/club-chat/routes';
import { clubGame } from './features/club/club-game/routes';
import { clubLobby } from './features/club/club-lobby/routes';
import { learnFeed } from './features/course/learn-feed/routes';
import { missions } from './features/course/missions/routes';
import { retention } from './features/course/retention/routes';
import { feedback } from './features/feedback/reports-and-surveys/routes';
import { ratings } from './features/feedback/ratings/routes';
import { satisfactionSurvey } from './features/feedback/satisfaction-survey/routes';
import { dubbing } from './features/films/dubbing/routes';
import { videoLibrary } from './features/films/video-library/routes';
import { dictionary } from './features/gym/dictionary/routes';
import { gym } from './features/gym/gym-tab/routes';
import { lessonSets } from './features/gym/lesson-sets/routes';
import { reviewTalk } from './features/gym/review-talk/routes';
import { stories } from './features/gym/stories/routes';
import { topicReview } from './features/gym/topic-review/routes';
import { translator } from './features/gym/translator/routes';
import { league } from './features/league/weekly-league/routes';
import { lessons } from './features/lessons/lesson-base/routes';
import { wordLessons } from './features/lessons/word-lessons/routes';
import { listening } from './features/listening/listening-lessons/routes';
import { newsPosts } from './features/news/news-posts/routes';
import { notificationCentre } from './features/news/notification-centre/routes';
import { onboardingLesson } from './features/onboarding/onboarding-lesson/routes';
import { onboarding } from './features/onboarding/first-questions/routes';
import { books } from './features/profile/books/routes';
import { profile } from './features/profile/profile-tab/routes';
import { yearReview } from './features/profile/year-review/routes';
import { chatGuide } from './features/roads/chat-guide/routes';
import { communicationRoad } from './features/roads/communication-road/routes';
import { friendNudge } from './features/roads/friend-nudge/routes';
import { learningChoice } from './features/roads/learning-choice/routes';
import { learningEnergy } from './features/roads/learning-energy/routes';
import { roadLists } from './features/roads/road-lists/routes';
import { rolePlayWorld } from './features/roads/role-play-world/routes';
import { soundLessons } from './features/sounds/sound-lessons/routes';
import { mediaSteps } from './features/study/media-steps/routes';
import { speakingDrills } from './features/study/speaking-drills/routes';
import { studyOutline } from './features/study/study-outline/routes';
import { study } from './features/study/study-lessons/routes';
import { aiTutor } from './features/talks/ai-tutor/routes';
import { characterTalk } from './features/talks/character-talk/routes';
import { chunkingSteps } from './features/talks/chunking-steps/routes';
import { freeTalk } from './features/talks/free-talk/routes';
import { guidedPractice } from './features/talks/guided-practice/routes';
import { salesTalk } from './features/talks/sales-talk/routes';
import { videoTalk } from './features/talks/video-talk/routes';
import { voiceChat } from './features/talks/voice-chat/routes';
import { certificates } from './features/tests/certificates/routes';
import { placementTest } from './features/tests/placement-test/routes';
import { spokenTest } from './features/tests/spoken-test/routes';
import { stageEnd } from './features/tests/stage-end/routes';
import { stageTest } from './features/tests/stage-test/routes';
import { speech } from './speech/routes';

/** The routes of all features. The groups have the same order as in `src/app/features.ts`. */
export const features: readonly Routes[] = [
  accounts,
  signIn,
  campaigns,
  notifications,

  learnFeed,
  missions,
  retention,

  feedback,
  ratings,
  satisfactionSurvey,

  lessons,
  wordLessons,

  mediaSteps,
  speakingDrills,
  study,
  studyOutline,

  onboarding,
  onboardingLesson,

  aiTutor,
  characterTalk,
  chunkingSteps,
  freeTalk,
  guidedPractice,
  salesTalk,
  videoTalk,
  voiceChat,

  listening,

  league,

  dictionary,
  gym,
  lessonSets,
  reviewTalk,
  stories,
  topicReview,
  translator,

  certificates,
  placementTest,
  spokenTest,
  stageEnd,
  stageTest,

  soundLessons,

  chatGuide,
  communicationRoad,
  friendNudge,
  learningChoice,
  learningEnergy,
  roadLists,
  rolePlayWorld,

  club,
  clubChat,
  clubGame,
  clubLobby,

  books,
  profile,
  yearReview,

  newsPosts,
  notificationCentre,

  dubbing,
  videoLibrary,

  speech,
];
