import { leaveScreen } from '#/components/ScreenContent';
import type { StepRecord } from '#/features/study/study-lessons/records';
import { useLeaveOnce } from '#/hooks/leave-once';

import { useOnboardStepEvent } from './step-event';

/** What a step's own screen is opened with. A campaign opens it with nothing. */
export interface StepScreenParams<Content> {
  data?: StepRecord<Partial<Content>>;
  isOnboardFlow?: boolean;
  onNext?: () => void;
}

/** The content of a step on a screen of its own, and the way on: it closes, and the lesson goes on. */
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
