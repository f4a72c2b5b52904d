import { useNavigation } from '@react-navigation/native';
import { useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import { useDispatch } from 'react-redux';

import { popupNotificationV2Ref } from '#/components/overlay-refs';
import { takeTurn } from '#/components/windows/turns';
import { MODAL_NAME, SCREEN_NAME } from '#/constants/route-names';
import { updateLevelInfo } from '#/features/account/way-in/actions';
import type { HomePopup } from '#/features/course/learn-feed/topics';
import {
  CreateOwnLessonModal,
  type OwnLessonHandle,
} from '#/features/course/retention/components/CreateOwnLessonModal';
import type { NudgePopup } from '#/features/roads/friend-nudge/records';
import { ModalTest, type ModalTestHandle } from '#/features/tests/spoken-test/outline/ModalTest';
import { loadVideo } from '#/media/files';
import { navigate } from '#/services/navigation';
import { trackingScreen } from '#/services/tracking';

import type { SituationHomeReply } from '../road';
import { ModalLearnContinue, type LearnContinueHandle } from './ModalLearnContinue';
import { PopupFirstLesson, type FirstLessonHandle } from './PopupFirstLesson';

/** How long to wait after a video's download before the video opens, in milliseconds. */
const VIDEO_PAUSE = 250;

export interface EntryPopupsHandle {
  /** Shows the first popup that came with the road, once nothing else is open. */
  greet: (reply: SituationHomeReply) => void;
  /** Call this when the learner presses a lesson. From then on, the video for newcomers won't open. */
  holdVideo: () => void;
}

/** The popups, videos and screens that greet the learner on the road. */
export function EntryPopups({ ref }: { ref?: Ref<EntryPopupsHandle> }) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const firstLesson = useRef<FirstLessonHandle>(null);
  const nextLesson = useRef<LearnContinueHandle>(null);
  const ownLesson = useRef<OwnLessonHandle>(null);
  const levelTest = useRef<ModalTestHandle>(null);
  const video = useRef({ isOffered: false, isHeld: false });

  const callOff = useRef(() => {});
  /**
   * The latest popup that hasn't been shown yet. It is kept for the next load, because the server may not
   * send it again. Once the learner has pressed a lesson, it is no longer kept.
   */
  const unseen = useRef<HomePopup>(undefined);

  /**
   * Waits until nothing else is open, then calls `show`. If the learner has left the road by then, for
   * example for a lesson, it does nothing.
   */
  const greetWith = (show: () => void) => {
    callOff.current();
    callOff.current = takeTurn(show, () => navigation.isFocused());
  };

  const holdVideo = () => {
    video.current.isHeld = true;
    unseen.current = undefined;
  };
  useEffect(
    () => () => {
      holdVideo();
      callOff.current();
    },
    [],
  );

  /** Downloads a video for newcomers in the background, then opens it. */
  async function offerVideo(
    { data }: HomePopup,
    suggest_lesson: SituationHomeReply['suggest_lesson'],
  ) {
    if (video.current.isOffered) return;
    video.current.isOffered = true;
    const { video_url = '' } = (data?.data ?? {}) as { video_url?: string };
    const place = await loadVideo(video_url);
    setTimeout(() => {
      if (video.current.isHeld) return;
      greetWith(() =>
        navigate(SCREEN_NAME.VIDEO_ONBOARD_SCREEN, { data, video: place, suggest_lesson }),
      );
    }, VIDEO_PAUSE);
  }

  function open(popup: HomePopup, { suggest_lesson }: SituationHomeReply) {
    const { type, data } = popup;
    switch (type) {
      case 'COMMUNICATE_FIRST_LESSON':
        return firstLesson.current?.handleUpdateVisible(true);
      case 'COMMUNICATE_ENABLE_NOTI':
        return popupNotificationV2Ref.current?.onShow(
          'Lo lắng vì quên mất những kiến thức vừa học?',
          'Chúng mình sẽ gửi thông báo nhắc nhở học tập mỗi ngày để bạn nhanh chóng cải thiện tiếng Anh.',
        );
      case 'COMMUNICATE_SUGGEST_LESSON':
        nextLesson.current?.setDataModal({ ...suggest_lesson, ...popup });
        return nextLesson.current?.onShow();
      case 'ENABLE_LEVEL_TEST':
        return levelTest.current?.handleShow(popup);
      case 'LEVEL_CERTIFICATE':
        return navigate(SCREEN_NAME.ACTIVE_CERTIFICATE_SCREEN, { data: popup });
      case 'VIDEO_ONBOARD':
        return void offerVideo(popup, suggest_lesson).catch(() => {});
      case 'NUDGE_PARTNER_SUGGEST_LESSON':
        return navigate(MODAL_NAME.MODAL_REMINDER, { data: popup as HomePopup & NudgePopup });
      case 'YEAR_END_REVIEW':
        trackingScreen('tab_learn/tet_review_intro_pu');
        return navigate(MODAL_NAME.MODAL_NEWYEAR, { widget_name: 'explore_tet_review_learn' });
      case 'COMMUNICATE_NEW_TET_TOPIC':
        // Without `data`, the gift's screen would lead back to the road, which might open the gift again, in
        // an endless loop.
        return data && navigate(MODAL_NAME.MODAL_GIFT_NEWYEAR, { data });
      case 'DELIBERATE_PRACTICE':
        return navigate(MODAL_NAME.MODAL_DELIBERATE_PRACTICE, { data });
      case 'LEARNING_BY_CHOICE':
        return ownLesson.current?.show();
      default:
        return undefined;
    }
  }

  function greet(reply: SituationHomeReply) {
    const popups = reply.popups ?? [];
    // `CurrentLearningCard`, the bar with the next lesson, stays hidden until the popup that suggests the
    // same lesson has closed. If there is no such popup, the bar may show at once.
    if (!popups.some(({ type }) => type === 'COMMUNICATE_SUGGEST_LESSON')) {
      dispatch(updateLevelInfo({ is_show_popup_continue: true }));
    }
    const popup = popups[0] ?? unseen.current;
    unseen.current = popup;
    if (!popup) return;
    greetWith(() => {
      unseen.current = undefined;
      open(popup, reply);
    });
  }

  useImperativeHandle(ref, () => ({ greet, holdVideo }));

  return (
    <>
      <PopupFirstLesson ref={firstLesson} />
      <ModalLearnContinue ref={nextLesson} />
      <CreateOwnLessonModal ref={ownLesson} />
      <ModalTest ref={levelTest} />
    </>
  );
}
