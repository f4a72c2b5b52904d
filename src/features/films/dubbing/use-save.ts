import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import { showError } from '#/components/toasts/toast-facade';
import type { DubFinishResult, RerezOzaDetail } from '#/features/films/videos/records';
import { useIsInFront } from '#/hooks/in-front';
import { useLeadOn } from '#/hooks/lead-on';
import { isSignedOut } from '#/services/http/session';
import { reloadRoad } from '#/store/flags';

import type { Dub } from './logic/dub';
import { speakDataOf, totalOf, type DubbedLine } from './logic/lines';
import { saveRerezOzabing } from './requests';

interface Options {
  /** Whether the end times of the lines are saved, too. */
  hasEnds?: boolean;
  onSaved: (scripts: readonly DubbedLine[], result: DubFinishResult) => void;
}

/**
 * Saves a finished dub, then calls `onSaved`, which opens the result. While a window or another screen
 * covers this one, the call waits. If the learner has gone back to a line, `onSaved` isn't called. If saving
 * fails, the dub stays on the screen, so that the learner can try again.
 */
export function useSave(
  { turn_play, video }: RerezOzaDetail,
  dub: Dub,
  { hasEnds = false, onSaved }: Options,
) {
  const { lines, take, place } = dub;
  const dispatch = useDispatch();
  /** Identifies the press that still waits for the result. Absent if there is none. */
  const press = useRef<object>(undefined);
  const [isSaving, setSaving] = useState(false);
  /** The last saved dub, as it was when the learner asked for the result. */
  const [saved, setSaved] = useState<{ dub: Dub; result: DubFinishResult }>();
  const isSaved = saved?.dub.lines === lines;
  const [isDue, setDue] = useState(false);
  const isInFront = useIsInFront();

  // Waits while something covers the screen, such as the question whether to leave, or a screen that a push
  // notification has opened.
  useLeadOn(isDue, () => {
    setDue(false);
    press.current = undefined;
    const isAwaited = isSaved && saved.dub.place === place && !take && isInFront;
    if (isAwaited) onSaved(lines, saved.result);
  });

  function saveResult() {
    if (press.current) return;
    const own = {};
    press.current = own;
    // The learner has come back from the result and changed nothing, so there is nothing to save.
    if (isSaved) return setDue(true);
    setSaving(true);
    // Makes the road reload, because the dub may complete one of its missions. This is done before the
    // reply, because the learner may leave without waiting for it.
    dispatch(reloadRoad());

    const score = totalOf(lines);
    function goOn(result: unknown = { score }) {
      // This is a late reply to an earlier press. The learner has pressed again, and that press opens the
      // result.
      if (press.current && press.current !== own) return;
      setSaving(false);
      setSaved({ dub, result: result as DubFinishResult });
      setDue(true);
    }
    dispatch(
      saveRerezOzabing({
        data: {
          video_id: video.id,
          turn_play,
          score,
          speak_data: speakDataOf(lines, hasEnds),
          link_background: video.link_background,
        },
        thing: `${turn_play}`,
        isQuiet: true,
        onSuccess: goOn,
        onSentLate: goOn,
        onFail(failure) {
          setSaving(false);
          press.current = undefined;
          if (!isSignedOut(failure)) showError({ title: 'Đã có lỗi xảy ra, bạn thử lại sau nha@' });
        },
      }),
    );
  }
  return [saveResult, isSaving || isDue, isSaved] as const;
}
