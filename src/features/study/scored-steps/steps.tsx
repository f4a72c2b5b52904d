/*
 * Chooses what to render for each type of scored step: its own screen if `plainText` leaves
 * something to say, otherwise just the way on.
 */
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';
import type { StepPlayers, StudyStepProps } from '#/features/study/study-lessons/step';
import { plainText } from '#/utils/texts';

import type { LearningCardData } from './card/card';
import { LearnWordPronounceTab } from './card/LearnWordPronounceTab';
import {
  LearnTranslatePhrase,
  phraseOf,
  type TranslatePhraseData,
} from './prompt/LearnTranslatePhrase';
import { SpeakWord, type SpeakWordData } from './prompt/SpeakWord';

// A step without a text to say only offers the next question. Otherwise the learner would be stuck, because
// no take could be scored.
export default {
  // `onNext` is taken out of the props and handed over as `toNextModule`, so the card receives no
  // prop named `onNext`.
  LEARNING_CARD: ({ onNext, ...step }: StudyStepProps<LearningCardData>) =>
    plainText(step.data.data.sentence_en) ? (
      <LearnWordPronounceTab {...step} toNextModule={onNext} />
    ) : (
      <NextQuestion onNext={onNext} />
    ),

  SPEAKING_PHRASE: (step: StudyStepProps<TranslatePhraseData>) =>
    plainText(phraseOf(step.data.data)) ? (
      <LearnTranslatePhrase {...step} />
    ) : (
      <NextQuestion onNext={step.onNext} />
    ),

  // Passes on only `data` and `onNext`. Other step props, such as `handleUpdateCount`, don't reach
  // this screen.
  SPEAKING_WORD: ({ data, onNext }: StudyStepProps<SpeakWordData>) =>
    plainText(data.data.word) ? (
      <SpeakWord data={data} onNext={onNext} />
    ) : (
      <NextQuestion onNext={onNext} />
    ),
} satisfies StepPlayers;
