import { StyleSheet } from 'react-native';

import { SpeedVoice } from '#/media/SpeedVoice';
import { ratioW } from '#/theme/scale';

import type { ListenStepProps } from '../step';
import { FillStep } from './FillStep';
import { ReplayButton } from './ReplayButton';

interface BankData {
  title?: string;
  question?: string;
  audio?: string;
  /**
   * The first word of the bank. The others follow in `answer_text_2` and so on: first those for the blanks,
   * then some that fit nowhere.
   */
  answer_text_1?: string;
}

/** A sentence with blanks. Some words of its bank fit nowhere. */
export const TabAction4 = (step: ListenStepProps<BankData>) => (
  <FillStep
    {...step}
    words={Object.entries(step.data)
      .filter(([key, word]) => key.includes('answer_text') && word)
      .map(([, word]) => word)}
    sound={<SpeedVoice uri={step.data.audio} />}
    lastText="Tiếp tục"
  />
);

interface ClipData {
  title?: string;
  question?: string;
  /** The words for the blanks, in order. */
  answers?: string[];
  video?: string;
}

export const TabListenAndChooseTheWord = (step: ListenStepProps<ClipData>) => (
  <FillStep
    {...step}
    words={step.data.answers ?? []}
    sound={<ReplayButton uri={step.data.video} />}
    lastText="Câu tiếp theo"
    leavesAfter={2000}
    textStyle={styles.text}
  />
);

const styles = StyleSheet.create({ text: { fontSize: ratioW(16), lineHeight: ratioW(20) } });
