/*
 * Turns one shared choice step into three variants that differ in wrong-answer toast, pictures,
 * praise and audio help. Props written after the spread override those of the step.
 */
import type { ListenStepProps } from '../step';
import { ChoiceStep, type ChoiceData } from './ChoiceStep';

type Step = ListenStepProps<ChoiceData>;

export const TabAction1 = (step: Step) => (
  <ChoiceStep
    {...step}
    hasPictures
    isPraised={false}
    toWrong="Thử lại bạn nhé!"
    typeToast={3}
    opensAfter={500}
  />
);

export const TabAction2 = (step: Step) => (
  <ChoiceStep {...step} toWrong="Sai rồi, thử lại nào" typeToast={2} />
);

export const TabSummary = (step: Step) => (
  <ChoiceStep {...step} isAudioHelp toWrong="Chưa đúng rồi, thử lại nha" typeToast={3} />
);
