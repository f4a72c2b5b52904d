import { GlobalButton } from '#/components/buttons/GlobalButton';
import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';

import { placeQuestions } from '../logic/sections';
import type { ChoiceAnswer } from '../records';
import type { TestModule } from '../requests';
import { asMark, asSelected } from './answers';
import { samples } from './samples';

const answered = samples.map((question) => {
  const [, wrong] = question.answers as [ChoiceAnswer, ChoiceAnswer];
  const save = question.subtype.startsWith('make_sentence') ? asMark : asSelected;
  return { ...question, ...save(question.answers!, wrong).fields };
});

function open(vocabulary: typeof samples, isDetail: boolean) {
  const { module, data_line } = placeQuestions({ vocabulary } as TestModule, isDetail);
  navigate(SCREEN_NAME.FINISH_TEST_SCREEN, { data: { module }, data_line, isDetail });
}

export default function ChoiceStepDemo() {
  return (
    <>
      <GlobalButton isLinear text="Trả lời" onPress={() => open(samples, false)} />
      <GlobalButton isLinear text="Xem lại" onPress={() => open(answered, true)} />
    </>
  );
}
