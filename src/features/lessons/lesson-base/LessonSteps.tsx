import { useIsFocused } from '@react-navigation/native';
import {
  Activity,
  createContext,
  use,
  useEffect,
  useState,
  type ComponentType,
  type ReactNode,
} from 'react';

import { BrokenPart } from '#/components/failures/BrokenPart';
import { GlobalErrorBoundries } from '#/components/failures/GlobalErrorBoundries';
import { TapShield } from '#/components/TapShield';
import { StandsStill } from '#/hooks/timers';
import { reportProblem } from '#/services/problems';

import { HEAD_START } from './prefetch';

interface Props {
  /** Grows with every move of the lesson. */
  stepKey: number;
  /** Of the step that is shown. */
  place: number;
  /** Takes the learner past a step that could not be drawn. */
  onSkip: () => void;
  /** Stands in for such a step. */
  Broken?: ComponentType<{ onNext: () => void }>;
  coming?: ReactNode;
  /** The step stands still. */
  isHeld?: boolean;
  /** `false` where a press too many does no harm. */
  isShielded?: boolean;
  children?: ReactNode;
}

/**
 * The step that is shown, and the one after it. That one is drawn ahead while the learner thinks, out
 * of sight and without its effects: it makes no sound and starts no timer until its turn has come. A
 * move that leads anywhere else drops it.
 */
export function LessonSteps({
  stepKey,
  place,
  onSkip,
  Broken,
  coming,
  isHeld = false,
  isShielded = true,
  children,
}: Props) {
  const isFocused = useIsFocused();
  const [settledKey, setSettledKey] = useState<number>();
  useEffect(() => {
    const timer = setTimeout(() => setSettledKey(stepKey), HEAD_START);
    return () => clearTimeout(timer);
  }, [stepKey]);

  // Under another screen as well: the learner who comes back finds the step as it was.
  const isStill = use(StandsStill) || isHeld || !isFocused;
  const steps = settledKey === stepKey && coming ? [children, coming] : [children];
  return (
    <StandsStill value={isStill}>
      {steps.map((step, ahead) => (
        <Activity key={`${stepKey + ahead}:${place + ahead}`} mode={ahead ? 'hidden' : 'visible'}>
          <WayPast value={Broken ? <Broken onNext={onSkip} /> : <SkipStep onNext={onSkip} />}>
            <GlobalErrorBoundries fallBackComponent={BrokenStep} onFailed={reportStep}>
              {step}
            </GlobalErrorBoundries>
          </WayPast>
        </Activity>
      ))}
      {/* A step ends by a button that often lies where the next one has its answers. */}
      {isShielded && <TapShield key={`shield ${stepKey}`} />}
    </StandsStill>
  );
}

const WayPast = createContext<ReactNode>(null);

const BrokenStep = () => use(WayPast);

/** Drawn again, the same exercise would break again: the lesson goes on without it. */
export const SkipStep = ({ onNext }: { onNext: () => void }) => (
  <BrokenPart text="Câu này đang bị lỗi, bạn bỏ qua nhé." buttonText="Bỏ qua" onRetry={onNext} />
);

const reportStep = (error: unknown) => reportProblem('step', error);
