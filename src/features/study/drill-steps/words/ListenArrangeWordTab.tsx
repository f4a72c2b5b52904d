import { showError } from '#/components/toasts/toast-facade';
import { canBeArranged } from '#/features/lessons/word-lessons/steps/rearrange/pieces';
import { TabRearrange } from '#/features/lessons/word-lessons/steps/rearrange/TabRearrange';
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';

import type { DrillProps } from './word-drill';

interface ListenArrangeWord {
  video?: string;
  /** The sentence, with underscores in place of the missing word. */
  sentence_en?: string;
  /** The letter groups that the learner can choose from. */
  answers?: string[];
}

/** Milliseconds from the last try until the step fades out. */
const RESULT_STAYS = 1000;

const tellVideoError = () =>
  showError({ title: 'Đã có lỗi xảy ra, bạn vui lòng thử lại sau nhé!' });

/** The learner builds the missing word of a sentence from letter groups. */
export function ListenArrangeWordTab({ data: { data }, onNext }: DrillProps<ListenArrangeWord>) {
  if (!canBeArranged(data)) return <NextQuestion onNext={onNext} />;

  return (
    <TabRearrange
      data={{ ...data, sentence: data.sentence_en }}
      hasToasts
      revealsAnswer={false}
      resultStays={RESULT_STAYS}
      interactionReason="listen_arrange_word"
      onVideoError={tellVideoError}
      onNext={onNext}
    />
  );
}
