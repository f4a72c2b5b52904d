import type { HomePopup } from '../../../../src/features/course/learn-feed/topics';
import type { GiftTopicPopupData } from '../../../../src/features/profile/year-review/records';
import type { DeliberatePracticeInvitation } from '../../../../src/features/talks/ai-tutor/situations';
import type { Call } from '../../../core/call';
import { isGuest, type Learner } from '../../../core/learner';
import { pictureOf, type Asker } from '../../../core/media';
import { isLessonDone, progressOf } from '../../../core/progress';
import { talkStages, topicsOf } from '../../../course/topics';
import { isArriving } from '../../account/accounts/arrival';
import { endPopup, isGreeted, noteGreeting } from '../../course/learn-feed/popups';
import { roadOf } from '../../course/learn-feed/road';
import { firstTopic } from '../../onboarding/onboarding-lesson/first-lesson';
import { nextLesson } from '../../study/study-lessons/next-lesson';
import { firstTalkPopup } from '../../talks/video-talk/first-talk';
import { levelPopups } from '../../tests/certificates/popups';
import { isNudgeDue, meetNudge } from '../friend-nudge/nudge';

/** The name under which a popup is marked as done. Popups about a level are marked for each level. */
const nameOf = ({ type, level }: HomePopup) => [type, level].filter(Boolean).join('_');

const isDue = ({ donePopups = [] }: Learner, popup: HomePopup) =>
  !donePopups.includes(nameOf(popup));

const hasLearned = (learner: Learner) => progressOf(learner).lessons.length > 0;

// Whether the learner has had no lesson yet, not even in the onboarding.
const isNew = (learner: Learner) => !hasLearned(learner) && !learner.onboarding?.isBegun;

const levelNews = (asker: Asker): HomePopup | undefined =>
  levelPopups(asker).find((popup) => isDue(asker.learner, popup));

function welcome({ learner }: Asker): HomePopup | undefined {
  const popup = { type: 'COMMUNICATE_FIRST_LESSON' };
  return isNew(learner) && isDue(learner, popup) ? popup : undefined;
}

/** Invites the learner to a guided practice in their current topic or in the next one. */
function practiceInvitation(asker: Asker): HomePopup | undefined {
  const { learner } = asker;
  const type = 'DELIBERATE_PRACTICE';
  if (isGuest(learner) || !isDue(learner, { type })) return undefined;
  const topics = topicsOf(talkStages);
  const place = topics.findIndex(({ id }) => id === nextLesson(learner)?.topic.id);
  const lesson = topics
    .slice(place, place + 2)
    .flatMap(({ lessons }) => lessons)
    .find((each) => each.type === type && !isLessonDone(learner, each.id));
  if (!lesson) return undefined;
  const data = {
    title: lesson.vietnamese,
    description: 'Nghe, phản xạ rồi kể chuyện: ba bước để nói trôi chảy ngoài đời.',
    lesson: { lesson_id: lesson.id, thumbnail: pictureOf(asker, `lesson-${lesson.picture}`) },
  } satisfies DeliberatePracticeInvitation;
  return { type, data };
}

const ownLessons: HomePopup = { type: 'LEARNING_BY_CHOICE' };

const ownLessonsPopup = ({ learner }: Asker) =>
  learner.plans && isDue(learner, ownLessons) ? ownLessons : undefined;

/**
 * Whether the road shows the entry to plans that learners put together themselves. It does once a popup has
 * introduced them.
 */
export const isOwnLessonsOffered = (learner: Learner) =>
  !!learner.plans && !isDue(learner, ownLessons);

const NEW_YEAR_TOPIC = 33;

/** A popup for the season. Each start of the app shows the next one. */
function seasonPopup(asker: Asker): HomePopup | undefined {
  if (!asker.learner.yearReview) return undefined;
  const gift = {
    image: pictureOf(asker, 'new-year-gift'),
    title: 'Quà Tết cho bạn đây!',
    text: 'Chủ đề mới “Ngày Tết” đã mở. Mình cùng học cách chúc Tết bằng tiếng Anh nhé!',
    button: 'Học ngay',
    topic_id: NEW_YEAR_TOPIC,
  } satisfies GiftTopicPopupData;
  const popups: HomePopup[] = [
    { type: 'YEAR_END_REVIEW' },
    { type: 'SUGGEST_DISCOVERY_MISSION', title: 'Làm nhiệm vụ, nhận quà liền tay!' },
    { type: 'COMMUNICATE_NEW_TET_TOPIC', data: gift },
  ];
  return popups.find((popup) => isDue(asker.learner, popup));
}

/** The popup for a learner who has just started the app, if one is due. Each popup comes only once. */
const startNews = (asker: Asker) =>
  welcome(asker) ?? ownLessonsPopup(asker) ?? seasonPopup(asker) ?? practiceInvitation(asker);

function nextLessonPopup(learner: Learner): HomePopup | undefined {
  const popup = { type: 'COMMUNICATE_SUGGEST_LESSON' };
  // Learners with `isAwaited` are welcomed back by `course/retention` instead.
  if (!isDue(learner, popup) || learner.isAwaited || !nextLesson(learner)) return undefined;
  const question = isNew(learner) ? 'Mình bắt đầu nhé?' : 'Mình học tiếp nhé?';
  return {
    ...popup,
    title: hasLearned(learner) ? `Chào mừng ${learner.profile.username} trở lại!` : question,
    description: isNew(learner)
      ? 'Bài học đầu tiên đang đợi bạn.'
      : 'Bài học tiếp theo của bạn đây.',
    info: 'Không hiện thông báo này nữa',
  };
}

/**
 * Returns true only once: when the learner first comes to the road after their first lesson. That lesson has
 * ended with a question, and a popup shouldn't follow right behind it.
 */
function comesFromFirstLesson({ onboarding }: Learner) {
  if (!onboarding?.isBegun || onboarding.isOnRoad) return false;
  onboarding.isOnRoad = true;
  return true;
}

/**
 * The popup that greets the learner on the road, if one is due. News about levels can come whenever they
 * open the road, other popups only when the app has just started.
 */
export function greeting(call: Call): HomePopup | undefined {
  const { learner, query } = call;
  // The onboarding requests the road too, without `is_open_app`, and shows no popup.
  if (!query.is_open_app || comesFromFirstLesson(learner) || isArriving(learner)) return undefined;
  const isStart = query.is_open_app === 'true';
  if (!isStart && isGreeted(learner)) return undefined;
  const news = levelNews(call) ?? (isStart ? startNews(call) : undefined);
  if (news) endPopup(call, nameOf(news));
  const popup = news ?? (isStart ? (meetNudge(call) ?? nextLessonPopup(learner)) : undefined);
  if (popup) noteGreeting(learner);
  return popup;
}

/**
 * Whether the learner is about to be greeted by a popup, which a campaign would cover. The suggestion of the
 * next lesson doesn't count, because it can wait.
 */
export const isGreetingDue = (asker: Asker) =>
  roadOf(asker.learner) === 'GIAO_TIEP' &&
  !!(firstTopic(asker)
    ? firstTalkPopup(asker)
    : (levelNews(asker) ?? startNews(asker) ?? isNudgeDue(asker.learner)));
