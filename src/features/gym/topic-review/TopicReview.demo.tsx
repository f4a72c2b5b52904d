import { GlobalButton } from '#/components/buttons/GlobalButton';
import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';

/** Opens the screens of the topic reviews. */
export default function TopicReviewDemo() {
  return (
    <>
      <GlobalButton
        isLinear
        text="Ôn một tình huống"
        onPress={() => navigate(SCREEN_NAME.CHOOSE_OPTIONS_PRACTICE_SCREEN)}
      />
      <GlobalButton
        isLinear
        text="Các câu bạn ôn"
        onPress={() => navigate(SCREEN_NAME.LIST_REVIEWED_PHRASE_SCREEN)}
      />
    </>
  );
}
