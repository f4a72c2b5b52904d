import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Continue } from '#/components/steps/Continue';
import { Instruction } from '#/components/steps/Instruction';
import { StepFrame } from '#/components/steps/StepFrame';
import { ratioH } from '#/theme/scale';

import type { RepeatSentenceData } from '../content';
import { DrillMic, type DrillMicProps } from '../mic/DrillMic';
import type { Drill, DrillEvent } from './drill';

/** The props that both speaking stages, `StepTwo` and `StepThree`, get. */
export interface SpeakingStage extends Pick<DrillMicProps, 'lessonDetailId' | 'turnPlay'> {
  data: RepeatSentenceData;
  drill: Drill;
  send: (event: DrillEvent) => void;
}

interface Props extends Omit<SpeakingStage, 'data'> {
  title?: string;
  /** The text that the learner has to say. */
  text?: string;
  isDisable?: boolean;
  isHidden?: boolean;
  children: ReactNode;
}

export const SpeakingPage = ({ drill, send, title, text = '', children, ...mic }: Props) => (
  <StepFrame
    footer={
      <DrillMic
        {...mic}
        text={text}
        onMicPressCustom={() => send({ type: 'speak' })}
        handleSend={({ total_score }) => send({ type: 'score', total: total_score })}
        onAttemptEnd={() => send({ type: 'silent' })}
      >
        {drill.mayGoOn && (
          <Continue disable={drill.isSpeaking} onPress={() => send({ type: 'goOn' })} />
        )}
      </DrillMic>
    }
  >
    <View style={styles.page}>
      <Instruction text={title || 'Luyện nói câu sau'} />
      {children}
    </View>
  </StepFrame>
);

const styles = StyleSheet.create({
  // Leaves room for the bubbles of the microphone, which float over the bottom of the page.
  page: { gap: ratioH(24), paddingTop: ratioH(16), paddingBottom: ratioH(56) },
});
