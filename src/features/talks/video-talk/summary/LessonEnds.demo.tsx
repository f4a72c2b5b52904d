import { GlobalButton } from '#/components/buttons/GlobalButton';
import { SCREEN_NAME } from '#/constants/route-names';
import { createConverstation } from '#/features/talks/free-talk/requests';
import { demoMedia } from '#/media/players/demo-media';
import { navigate } from '#/services/navigation';
import { useRequest } from '#/store/use-request';

const WORD = { word: 'coffee', ipa: '/ˈkɒfi/', meaning_vi: 'cà phê', video: demoMedia.video };

const WAYS = {
  'Nhiệm vụ học từ': () => navigate(SCREEN_NAME.INTRO_SCREEN, { type: 'hoc_tu' }),
  'Nhiệm vụ phát âm': () => navigate(SCREEN_NAME.INTRO_SCREEN, { type: 'phat_am' }),
  'Phần mở rộng': () => navigate(SCREEN_NAME.SUMMARY_LEARN_EXTEND_SCREEN, { lesson_id: 101 }),
  'Luyện phát âm': () => navigate(SCREEN_NAME.CHECK_PRONUNCIATION_SCREEN, { data: WORD }),
  'Tình huống đầu tiên': () => navigate(SCREEN_NAME.FINISH_STUDY_ROLE_PLAYING_SCREEN),
};

/** A lesson of the local course with a filmed talk, and the talk's step. */
const TALK = { lesson_id: 503, lesson_detail_id: 50313 };

/** Opens the screens that can follow a lesson. */
export default function LessonEndsDemo() {
  const [begin] = useRequest(createConverstation);
  // Only a talk that has begun has a result.
  const endTalk = () =>
    begin({
      data: TALK,
      onSuccess: ({ content }) =>
        navigate(SCREEN_NAME.FINISH_POINT_SCREEN, {
          ...TALK,
          conversation_id: content?.conversation_id,
        }),
    });

  return Object.entries({ ...WAYS, 'Thử thách nhập vai': endTalk }).map(([text, open]) => (
    <GlobalButton key={text} isLinear text={text} onPress={open} />
  ));
}
