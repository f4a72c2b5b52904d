import { GlobalButton } from '#/components/buttons/GlobalButton';
import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';

/**
 * A button that opens the summary of an invented talk. The journey that presses it fakes the server's reply.
 */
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
