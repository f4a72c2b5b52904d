import { useDispatch } from 'react-redux';

import { useLoadingWhile } from '#/components/loaders/use-loading-while';
import { modalAppRef } from '#/components/overlay-refs';
import { showFailure } from '#/components/toasts/show-failure';
import { handleShowPopupRegister } from '#/components/windows/popup-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { openLesson, type NamedLesson } from '#/features/course/learn-feed/open-lesson';
import { updateStatusLearningTrail } from '#/features/study/study-lessons/store/actions';
import { GlobalVariable } from '#/services/global-variable';
import { navigate } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { useSelector } from '#/store/selectors';
import { useOpening } from '#/store/use-opening';

import type { GymCourse } from '../records';
import { comboLockStatus } from '../requests';

/** The names of the courses in analytics. */
const PRESS_NAMES: Partial<Record<string, string>> = {
  NGHE_HIEU: 'hoc_nghe',
  IPA: 'hoc_ipa',
  LONG_TIENG_VIDEO: 'long_tieng',
  TU_VUNG: 'hoc_tu_vung',
  NGU_PHAP: 'hoc_ngu_phap',
};

const LOCKED = {
  tModal: 'Bạn chưa thể học khoá học này',
  cModal: 'Hãy học bài đầu tiên để chúng mình đánh giá trình độ của bạn trước nhé!',
  tSubmit: 'Học ngay',
  tCancel: 'Để sau',
};

const openWords = () => navigate(SCREEN_NAME.HOME_WORD_SCREEN);

/**
 * Returns the function that opens a course. The vocabulary course may be locked until the learner has taken
 * a first lesson. While it is locked, a dialog offers that lesson instead.
 */
export function useOpenCourse() {
  const dispatch = useDispatch();
  const isLocked = useSelector(({ gym }) => gym.combo_lock_status);
  const [askForLock, isAsking] = useOpening(comboLockStatus);

  useLoadingWhile(isAsking);

  function handleTryToLearn(lesson: NamedLesson) {
    modalAppRef.current?.onHide();
    if (!openLesson(lesson)) return;
    dispatch(updateStatusLearningTrail({ data: { is_learning_trail: true } }));
  }

  function openVocabulary({ lock_popup }: GymCourse) {
    if (!isLocked) {
      openWords();
      return;
    }
    const onSubmit = () => handleTryToLearn(lock_popup?.communicate_lesson ?? {});
    askForLock({
      onSuccess(reply) {
        if (reply?.is_lock) modalAppRef.current?.onShow({ ...LOCKED, onSubmit });
        else openWords();
      },
      onFail: showFailure,
    });
  }

  function openCourse(course: GymCourse) {
    const name = PRESS_NAMES[course.type ?? ''];
    if (name) trackPress(SCREEN_TRACKING.GYM_SCREEN, name);
    switch (course.type) {
      case 'NGHE_HIEU':
        return navigate(SCREEN_NAME.LIST_LISTEN_SCREEN);
      case 'IPA':
        return navigate(SCREEN_NAME.LIST_IPA_SCREEN);
      case 'LONG_TIENG_VIDEO':
        if (GlobalVariable.accessToken) return navigate(SCREEN_NAME.LIST_VOICE_OVER_SCREEN);
        return handleShowPopupRegister();
      case 'TU_VUNG':
        return openVocabulary(course);
      case 'NGU_PHAP':
        return undefined;
      default:
        return openWords();
    }
  }

  return openCourse;
}
