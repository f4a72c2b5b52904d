/*
 * Draws one button that opens the finish-test screen, with the parameters found in the global
 * testParams when the component renders.
 */
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';

export default function LookTest() {
  const { testParams } = globalThis as unknown as { testParams: never };
  return (
    <GlobalButton
      isLinear
      text="Mở"
      onPress={() => navigate(SCREEN_NAME.FINISH_TEST_SCREEN, testParams)}
    />
  );
}
