import { MeaningChoice } from '#/features/study/drill-steps/meaning/MeaningChoice';

import type { ExerciseProps } from './exercise';

export const LearnMeaning = ({
  data: { data = {} },
  toNextModule,
}: ExerciseProps<'LEARNING_MEANING'>) => (
  <MeaningChoice isShowImg data={data} onNext={() => toNextModule()} />
);
