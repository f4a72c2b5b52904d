import type { Counter } from '#/components/steps/counters';
import type { Id } from '#/utils/id';

import { TabArrangeStruct } from '../drills/TabArrangeStruct';
import { TabChooseAllSentenceStruct } from '../drills/TabChooseAllSentenceStruct';
import { TabChoosePictureStruct } from '../drills/TabChoosePictureStruct';
import { TabChooseSentenceStruct } from '../drills/TabChooseSentenceStruct';
import { TabPhraseStruct } from '../introduction/TabPhraseStruct';
import type { StructStep } from '../step';

interface Props {
  record: StructStep;
  onNext: () => void;
  totalCorrect: Counter;
  turnPlay?: number;
  levelMissionUserId?: Id;
}

export function StructureStep({ record, onNext, totalCorrect, ...saves }: Props) {
  const drill = { onNext, totalCorrect };

  switch (record.type) {
    case 'LEARN_INSTRUCTION_STRUCTURE':
      return <TabPhraseStruct data={record} handleNextIndex={onNext} />;
    case 'LEARN_CHOOSE_IMAGE_STRUCTURE':
      return <TabChoosePictureStruct data={record.data} {...drill} />;
    case 'LEARN_CHOOSE_WORD_STRUCTURE':
      return <TabChooseSentenceStruct data={record.data} {...drill} />;
    case 'LEARN_CHOOSE_MULTIPLE_STRUCTURE':
      return <TabChooseAllSentenceStruct data={record.data} {...drill} {...saves} />;
    default:
      return <TabArrangeStruct data={record} handleNext={onNext} totalCorrect={totalCorrect} />;
  }
}
