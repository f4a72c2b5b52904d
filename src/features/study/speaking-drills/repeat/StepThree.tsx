/*
 * Puts the whole sentence on a card above the microphone and passes on the drill's state only
 * during its own stage.
 */
import { PhraseCard } from './PhraseCard';
import { SpeakingPage, type SpeakingStage } from './SpeakingPage';

/** The learner says the whole sentence. */
export function StepThree({ data, ...stage }: SpeakingStage) {
  const { sentence_en, sentence_vi, sentence_audio } = data;
  const isActive = stage.drill.stage === 'sentence';
  // Outside its stage the card gets no state, so a verdict on a phrase can't colour it.
  const { isSpeaking, verdict } = isActive ? stage.drill : {};

  return (
    <SpeakingPage {...stage} text={sentence_en} isHidden={!isActive || !!verdict}>
      <PhraseCard
        isActive={isActive}
        text={sentence_en}
        translation={sentence_vi}
        audio={sentence_audio}
        isSpeaking={isSpeaking}
        verdict={verdict}
      />
    </SpeakingPage>
  );
}
