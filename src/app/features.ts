// All features. The app takes their screens, popups, links and slices from this list.

export { accounts } from '#/features/account/accounts/feature';
export { campaigns } from '#/features/account/campaigns/feature';
export { newYear } from '#/features/account/new-year/feature';
export { notifications } from '#/features/account/notifications/feature';
export { settings } from '#/features/account/settings/feature';

export { learnFeed } from '#/features/course/learn-feed/feature';
export { learningPlans } from '#/features/course/learning-plans/feature';
export { missions } from '#/features/course/missions/feature';
export { retention } from '#/features/course/retention/feature';

export { ratings } from '#/features/feedback/ratings/feature';
export { feedback } from '#/features/feedback/reports-and-surveys/feature';
export { satisfactionSurvey } from '#/features/feedback/satisfaction-survey/feature';

export { lessonResults } from '#/features/lessons/lesson-results/feature';
export { structureLessons } from '#/features/lessons/structure-lessons/feature';
export { wordLessons } from '#/features/lessons/word-lessons/feature';

export { drillSteps } from '#/features/study/drill-steps/feature';
export { mediaSteps } from '#/features/study/media-steps/feature';
export { phraseSteps } from '#/features/study/phrase-steps/feature';
export { scoredSteps } from '#/features/study/scored-steps/feature';
export { situationSteps } from '#/features/study/situation-steps/feature';
export { speakingDrills } from '#/features/study/speaking-drills/feature';
export { study } from '#/features/study/study-lessons/feature';
export { studyOutline } from '#/features/study/study-outline/feature';

export { onboarding } from '#/features/onboarding/first-questions/feature';
export { onboardingLesson } from '#/features/onboarding/onboarding-lesson/feature';

export { aiTutor } from '#/features/talks/ai-tutor/feature';
export { characterTalk } from '#/features/talks/character-talk/feature';
export { chunkingSteps } from '#/features/talks/chunking-steps/feature';
export { freeTalk } from '#/features/talks/free-talk/feature';
export { guidedPractice } from '#/features/talks/guided-practice/feature';
export { salesTalk } from '#/features/talks/sales-talk/feature';
export { videoTalk } from '#/features/talks/video-talk/feature';

export { listeningLessons } from '#/features/listening/listening-lessons/feature';

export { league } from '#/features/league/weekly-league/feature';

export { dictionary } from '#/features/gym/dictionary/feature';
export { gym } from '#/features/gym/gym-tab/feature';
export { lessonSets } from '#/features/gym/lesson-sets/feature';
export { reviewTalk } from '#/features/gym/review-talk/feature';
export { stories } from '#/features/gym/stories/feature';
export { topicReview } from '#/features/gym/topic-review/feature';
export { translator } from '#/features/gym/translator/feature';
export { wordCard } from '#/features/gym/word-card/feature';

export { certificates } from '#/features/tests/certificates/feature';
export { placementTest } from '#/features/tests/placement-test/feature';
export { spokenTest } from '#/features/tests/spoken-test/feature';
export { stageEnd } from '#/features/tests/stage-end/feature';
export { stageTest } from '#/features/tests/stage-test/feature';

export { pronunciation } from '#/features/sounds/pronunciation/feature';
export { soundLessons } from '#/features/sounds/sound-lessons/feature';

export { chatGuide } from '#/features/roads/chat-guide/feature';
export { communicationRoad } from '#/features/roads/communication-road/feature';
export { friendNudge } from '#/features/roads/friend-nudge/feature';
export { learnTab } from '#/features/roads/learn-tab/feature';
export { learningChoice } from '#/features/roads/learning-choice/feature';
export { learningEnergy } from '#/features/roads/learning-energy/feature';
export { roadLists } from '#/features/roads/road-lists/feature';
export { rolePlayWorld } from '#/features/roads/role-play-world/feature';
export { stageMap } from '#/features/roads/stage-map/feature';
export { vocabularyRoad } from '#/features/roads/vocabulary-road/feature';

export { clubBase } from '#/features/club/club-base/feature';
export { clubChat } from '#/features/club/club-chat/feature';
export { clubLobby } from '#/features/club/club-lobby/feature';
export { clubMatching } from '#/features/club/club-matching/feature';
export { clubRoom } from '#/features/club/club-room/feature';

export { books } from '#/features/profile/books/feature';
export { profile } from '#/features/profile/profile-tab/feature';
export { yearReview } from '#/features/profile/year-review/feature';

export { returnFlow } from '#/features/returning/return-flow/feature';
export { returnGoals } from '#/features/returning/return-goals/feature';

export { notificationCentre } from '#/features/news/notification-centre/feature';

export { dubLists } from '#/features/films/dub-lists/feature';
export { dubResults } from '#/features/films/dub-results/feature';
export { videoLesson } from '#/features/films/video-lesson/feature';
export { videoLibrary } from '#/features/films/video-library/feature';
export { voiceOver } from '#/features/films/voice-over/feature';

export { debug } from '#/features/debug/feature';
