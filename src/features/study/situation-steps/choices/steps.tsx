/*
 * Maps four step types to their players. Each player passes the step's `data` on unchanged and
 * hands `onNext` to its screen as `toNextModule`, so the screen decides when the lesson moves on.
 * `satisfies` checks the map against `StepPlayers` but keeps the exact keys, so the type stays
 * precise where the map is spread into a larger one.
 */
import type { StepPlayers, StudyStepProps } from '#/features/study/study-lessons/step';

import type {
  ChooseAnswerData,
  ChooseMeaningData,
  PickImageData,
  TranslatePhraseData,
} from '../content';
import { ChooseAIllustrationSentenceTab } from './ChooseAIllustrationSentenceTab';
import { CompoundSentenceScreen } from './CompoundSentenceScreen';
import { LearnMeaningImage } from './LearnMeaningImage';
import { TranslateTheBoldPhrasesTab } from './TranslateTheBoldPhrasesTab';

export default {
  CHOOSE_ANSWER_QNA: ({ data, onNext }: StudyStepProps<ChooseAnswerData>) => (
    <CompoundSentenceScreen data={data} toNextModule={onNext} />
  ),
  TRANSLATE_VA: ({ data, onNext }: StudyStepProps<TranslatePhraseData>) => (
    <TranslateTheBoldPhrasesTab data={data} toNextModule={onNext} />
  ),
  PICK_IMAGE: ({ data, onNext }: StudyStepProps<PickImageData>) => (
    <ChooseAIllustrationSentenceTab data={data} toNextModule={onNext} />
  ),
  CODE_SWITCH_CHOOSE_MEANING: ({ data, onNext }: StudyStepProps<ChooseMeaningData>) => (
    <LearnMeaningImage data={data} toNextModule={onNext} />
  ),
} satisfies StepPlayers;
