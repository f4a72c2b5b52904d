import { GlobalButton } from '#/components/buttons/GlobalButton';
import { SCREEN_NAME } from '#/constants/route-names';
import { demoMedia } from '#/media/players/demo-media';
import { navigate } from '#/services/navigation';

const question = {
  text: 'Câu hỏi này rất hay gặp khi làm quen',
  question_en: 'What did you do last weekend?',
  question_vi: 'Cuối tuần trước bạn đã làm gì?',
  audio_vi: demoMedia.missing,
  audio_en: demoMedia.talk,
  lesson_detail_id: 12,
};

export default function SpokenQuestionDemo() {
  return (
    <GlobalButton
      isLinear
      text="Trả lời câu hỏi"
      onPress={() =>
        navigate(SCREEN_NAME.ONBOARD_ANSWER_FLOW_B, { data: question, from_onboard: true })
      }
    />
  );
}
