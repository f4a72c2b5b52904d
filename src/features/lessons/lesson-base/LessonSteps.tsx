import { useIsFocused } from '@react-navigation/native';
import {
  Activity,
  createContext,
  use,
  useEffect,
  useReducer,
  useState,
  type ComponentType,
  type ReactNode,
} from 'react';

import { BrokenPart } from '#/components/failures/BrokenPart';
import { GlobalErrorBoundries } from '#/components/failures/GlobalErrorBoundries';
import { TapShield } from '#/components/TapShield';
import { StandsStill } from '#/hooks/timers';
import { CountRecordButtons } from '#/media/microphone/count-record-buttons';
import { reportProblem } from '#/services/problems';

import { SavesOnPass } from './on-pass';
import { PassUnheard } from './PassUnheard';
import { HEAD_START } from './prefetch';

interface Props {
  /** Increases by one each time a step ends, even if moving on then fails. */
  stepKey: number;
  /** The place of the current step in the lesson. */
  place: number;
  /** Skips a step that failed to render. */
  onSkip: () => void;
  /**
   * Skips a step that has to be spoken, for a learner who can't be heard. Absent if the step can be finished
   * without speaking.
   */
  onPass?: () => void;
  /** Changes a step that has to be spoken to its form for touch, for such a learner. */
  onTouch?: () => void;
  /** Shown instead of a step that failed to render. By default, a message with a skip button. */
  Broken?: ComponentType<{ onNext: () => void }>;
  coming?: ReactNode;
  /** Pauses the step. */
  isHeld?: boolean;
  /**
   * Whether a new step ignores taps for a moment, so that a double tap at the end of the previous step
   * doesn't answer it.
   */
  isShielded?: boolean;
  children?: ReactNode;
}

/**
 * The current step and the next one. The next step is rendered in advance, while the learner thinks. It is
 * hidden and runs no effects, so it makes no sound and starts no timer until it is shown. If the lesson
 * moves to any other step instead, the prepared one is discarded.
 */
export function LessonSteps({
  stepKey,
  place,
  onSkip,
  onPass,
  onTouch,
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

  // The next step runs no effects yet, so its record button isn't counted.
  const [recordButtons, countRecordButtons] = useReducer(
    (count: number, change: 1 | -1) => count + change,
    0,
  );
  const [savesOnPass] = useState(() => new Set<() => void>());
  function pass() {
    for (const save of savesOnPass) save();
    onPass?.();
  }

  // How often the learner has changed to the form for touch with the button below.
  const [touches, countTouch] = useReducer((count: number) => count + 1, 0);
  function touch() {
    countTouch();
    onTouch?.();
  }

  // The step also pauses while another screen covers it, so that the learner finds it as they left it.
  const isStill = use(StandsStill) || isHeld || !isFocused;
  const steps = settledKey === stepKey && coming ? [children, coming] : [children];
  return (
    <StandsStill value={isStill}>
      <CountRecordButtons value={countRecordButtons}>
        {steps.map((step, ahead) => (
          <Activity key={`${stepKey + ahead}:${place + ahead}`} mode={ahead ? 'hidden' : 'visible'}>
            <WayPast value={Broken ? <Broken onNext={onSkip} /> : <SkipStep onNext={onSkip} />}>
              <GlobalErrorBoundries fallBackComponent={BrokenStep} onFailed={reportStep}>
                <SavesOnPass value={savesOnPass}>{step}</SavesOnPass>
              </GlobalErrorBoundries>
            </WayPast>
          </Activity>
        ))}
      </CountRecordButtons>
      {onPass && recordButtons > 0 && <PassUnheard onPress={pass} />}
      {onTouch && recordButtons > 0 && <PassUnheard title="Chế độ bấm" onPress={touch} />}
      {/* The button that ends a step is often where the next step has its answers, so a double tap would
          choose one. The same goes for the button that changes the form. */}
      {isShielded && <TapShield key={`shield ${stepKey} ${touches}`} />}
    </StandsStill>
  );
}

const WayPast = createContext<ReactNode>(null);

const BrokenStep = () => use(WayPast);

/**
 * Lets the learner skip a step that failed to render. Trying again is no use: the same exercise would fail
 * again.
 */
export const SkipStep = ({ onNext }: { onNext: () => void }) => (
  <BrokenPart text="Câu này đang bị lỗi, bạn bỏ qua nhé." buttonText="Bỏ qua" onRetry={onNext} />
);

const reportStep = (error: unknown) => reportProblem('step', error);
