import { GlobalButton } from '#/components/buttons/GlobalButton';
import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';

/** Opens the summary of a talk that the server doesn't know. The journey in `e2e` supplies the reply. */
export default function ReviewTalkDemo() {
  return (
    <GlobalButton
      isLinear
      text="Kết quả ôn tập"
      onPress={() =>
        navigate(SCREEN_NAME.SUMMARY_PRACTICE_GPT_SCREEN, {
          conversation_id: 1,
          is_active_ending: false,
          topic_id: 17,
        })
      }
    />
  );
}
