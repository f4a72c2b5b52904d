import { withoutTags } from '#/components/markup/parse-markup';
import { popupAddWordRef, popupChoosePhraseRef } from '#/components/overlay-refs';

export interface Saving {
  /** May hold tags, which the lesson sets don't know. */
  sentence?: string;
  meaning?: string;
  audio?: string | null;
  /** Where the sentence is saved in parts, the learner first picks from these. */
  parts?: string[];
  isSaved?: boolean;
  /** Where it was said, as the server knows it. */
  source: string;
  /** It has got into the learner's lesson sets, or out of the last of them. */
  onChange: (isSaved: boolean) => void;
  /** The sheet is on its way, or no longer. */
  onWaiting?: (isWaiting: boolean) => void;
}

/** Lets the learner put a sentence into their lesson sets, or take it out. */
export function saveSentence({
  sentence,
  meaning,
  audio,
  parts = [],
  isSaved = false,
  source,
  onChange,
  onWaiting,
}: Saving) {
  function openSets(chosen?: string[]) {
    onWaiting?.(true);
    popupAddWordRef.current?.onShow(
      sentence && withoutTags(sentence),
      isSaved ? 'REMOVE_SENTENCE' : 'ADD_SENTENCE',
      meaning,
      audio,
      source,
      (reply) => {
        if (Array.isArray(reply) || !reply?.is_sentence_remained) onChange(!isSaved);
      },
      chosen,
      () => onWaiting?.(false),
    );
  }

  if (parts.length) popupChoosePhraseRef.current?.handleShow({ data: parts, handleNext: openSets });
  else openSets();
}
