import { GlobalButton } from '#/components/buttons/GlobalButton';
import { SCREEN_NAME } from '#/constants/route-names';
import { demoMedia } from '#/media/players/demo-media';
import { navigate } from '#/services/navigation';

const WORD = { word: 'coffee', ipa: '/ˈkɒfi/', meaning_vi: 'cà phê', video: demoMedia.video };

const WAYS = {
  'Nhiệm vụ học từ': () => navigate(SCREEN_NAME.INTRO_SCREEN, { type: 'hoc_tu' }),
  'Nhiệm vụ phát âm': () => navigate(SCREEN_NAME.INTRO_SCREEN, { type: 'phat_am' }),
  'Phần mở rộng': () => navigate(SCREEN_NAME.SUMMARY_LEARN_EXTEND_SCREEN, { lesson_id: 101 }),
  'Luyện phát âm': () => navigate(SCREEN_NAME.CHECK_PRONUNCIATION_SCREEN, { data: WORD }),
  'Thử thách nhập vai': () => navigate(SCREEN_NAME.FINISH_POINT_SCREEN, { lesson_id: 101 }),
  'Tình huống đầu tiên': () => navigate(SCREEN_NAME.FINISH_STUDY_ROLE_PLAYING_SCREEN),
};

/** What may follow a lesson. No lesson of this course leads to the last two. */
export default function LessonEndsDemo() {
  return Object.entries(WAYS).map(([text, open]) => (
    <GlobalButton key={text} isLinear text={text} onPress={open} />
  ));
}
