import { SCREEN_NAME, STACK_NAME } from '#/constants/route-names';
import { navigationRef, type ParamsOf } from '#/services/navigation';

type PracticeParams = ParamsOf<typeof SCREEN_NAME.PRACTICE_STACK>;

/** Nothing else may lie beneath a guided practice: it leads back to the tabs. */
export function openGuidedPractice(
  data: PracticeParams['data'],
  plan: Omit<PracticeParams, 'data'> = {},
) {
  if (!navigationRef.isReady()) return;
  navigationRef.reset({
    index: 1,
    routes: [
      { name: STACK_NAME.BOTTOM_TAB },
      { name: SCREEN_NAME.PRACTICE_STACK, params: { data, ...plan } },
    ],
  });
}
