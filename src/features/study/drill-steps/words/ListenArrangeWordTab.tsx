import { showError } from '#/components/toasts/toast-facade';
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
  // A try is judged only when it is as long as the word. If all pieces together had fewer letters, the step
  // could never end. An empty piece stands for a space.
  const letters = (data.answers ?? []).map((piece) => (piece === '' ? ' ' : piece)).join('');
  if (!data.word || letters.length < data.word.length) return <NextQuestion onNext={onNext} />;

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
