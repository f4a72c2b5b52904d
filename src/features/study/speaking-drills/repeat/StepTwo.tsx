import { PhraseCard } from './PhraseCard';
import { PhraseSplit } from './PhraseSplit';
import { SpeakingPage, type SpeakingStage } from './SpeakingPage';

/** The learner says the sentence phrase by phrase. */
export function StepTwo({ data, ...stage }: SpeakingStage) {
  const { title, phrases = [], sentence_vi } = data;
  const { stage: now, phrase: place } = stage.drill;
  const phrase = place === undefined ? undefined : phrases[place];
  // The stage stays visible while it slides away, but must no longer react.
  const isActive = now === 'phrases';
  const { isSpeaking, verdict } = isActive ? stage.drill : {};

  return (
    <SpeakingPage
      {...stage}
      title={title}
      text={phrase?.phrase}
      isHidden={!phrase}
      isDisable={!isActive || verdict === 'right'}
    >
      <PhraseSplit data={phrases} current={phrase} subContent={sentence_vi} />
      {phrase && (
        <PhraseCard
          key={place}
          isActive={isActive}
          text={phrase.phrase}
          audio={phrase.phrase_audio}
          isSpeaking={isSpeaking}
          verdict={verdict}
        />
      )}
    </SpeakingPage>
  );
}
