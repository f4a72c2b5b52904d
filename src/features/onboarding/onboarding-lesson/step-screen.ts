import { leaveScreen } from '#/components/ScreenContent';
import type { StepRecord } from '#/features/study/study-lessons/records';
import { useLeaveOnce } from '#/hooks/leave-once';

import { useOnboardStepEvent } from './step-event';

/** The parameters of a step that has a screen of its own. A campaign can open that screen without any. */
export interface StepScreenParams<Content> {
  data?: StepRecord<Partial<Content>>;
  isOnboardFlow?: boolean;
  onNext?: () => void;
}

/**
 * Returns the content of a step that has a screen of its own, and `goOn`, which closes the screen and
 * continues the lesson.
 */
export function useStepScreen<Content extends object>({
  data,
  isOnboardFlow,
  onNext,
}: StepScreenParams<Content>) {
  useOnboardStepEvent(isOnboardFlow, data?.lesson_detail_id);
  const content: Partial<Content> = data?.data ?? {};
  const goOn = useLeaveOnce(() => {
    leaveScreen();
    onNext?.();
  });
  return { content, goOn };
}
