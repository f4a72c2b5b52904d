import { withoutTags } from '#/components/markup/parse-markup';
import { popupAddWordRef, popupChoosePhraseRef } from '#/components/overlay-refs';

export interface Saving {
  /** May contain tags such as `<b>`. They are removed, because the lesson sets don't support them. */
  sentence?: string;
  meaning?: string;
  audio?: string | null;
  /** Parts of the sentence. If given, the learner first chooses which of them to save. */
  parts?: string[];
  isSaved?: boolean;
  /** The server's code for the place in the app where the sentence is shown. */
  source: string;
  /**
   * Called when the sentence has been added to a lesson set, or removed from the last set that contained it.
   */
  onChange: (isSaved: boolean) => void;
  /** Called with true when the sheet starts to load, and with false when it opens or fails to. */
  onWaiting?: (isWaiting: boolean) => void;
}

/** Opens the sheet where the learner adds a sentence to their lesson sets, or removes it. */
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
