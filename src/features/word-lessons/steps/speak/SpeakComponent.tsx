import { GlobalButton } from '#/components/GlobalButton';

export interface SpeakComponentProps {
  word?: string;
  /** After each recording that was scored. */
  onSpeakFinish: (isRight: boolean, isOutOfTries?: boolean) => void;
  readyForNext?: boolean;
  handleNext?: () => void;
  /** When a recording starts, and when it ends. */
  onStartRecord?: () => void;
  isMarginBottom?: boolean;
}

export const SpeakComponent = (props: SpeakComponentProps) => (
  <GlobalButton isLinear text="SpeakComponent" onPress={() => props.onSpeakFinish(true)} />
);
