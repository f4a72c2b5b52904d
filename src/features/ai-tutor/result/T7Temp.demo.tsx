import { GlobalButton } from '#/components/buttons/GlobalButton';
import { navigate } from '#/services/navigation';
import { SCREEN_NAME } from '#/constants/route-names';

const open = (params: object) => () =>
  navigate(SCREEN_NAME.RESULT_SCREEN, { conversation_id: 5, id: 7, ...params });
export default function T7Temp() {
  return (
    <>
      <GlobalButton isLinear text="regular" onPress={open({})} />
      <GlobalButton isLinear text="road" onPress={open({ isFromLearnfeed: true })} />
      <GlobalButton isLinear text="plan" onPress={open({ fromLearningPlan: true })} />
      <GlobalButton isLinear text="onboard" onPress={open({ isOnboardFlow: true, lessonId: 3 })} />
      <GlobalButton
        isLinear
        text="bare"
        onPress={() => navigate(SCREEN_NAME.RESULT_SCREEN, undefined as never)}
      />
    </>
  );
}
