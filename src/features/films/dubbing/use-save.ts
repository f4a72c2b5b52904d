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
  /** The server makes the dub of the lines that it has. */
  finishSaves: () => Promise<unknown>;
  /** What is saved names the lines' ends too. */
  hasEnds?: boolean;
  onSaved: (scripts: readonly DubbedLine[], result: DubFinishResult) => void;
}

/**
 * Saves a finished dub, and leads on those who still wait for that where they have asked for it. A dub that
 * can't be saved stays with the learner, and so does one of which they want to say a line anew.
 */
export function useSave(
  { turn_play, video }: RerezOzaDetail,
  dub: Dub,
  { finishSaves, hasEnds = false, onSaved }: Options,
) {
  const { lines, take, place } = dub;
  const dispatch = useDispatch();
  /** Absent when none is under way. */
  const press = useRef<object>(undefined);
  const [isSaving, setSaving] = useState(false);
  /** The dub as it was when the learner asked for its result. */
  const [saved, setSaved] = useState<{ dub: Dub; result: DubFinishResult }>();
  const isSaved = saved?.dub.lines === lines;
  const [isDue, setDue] = useState(false);
  const isInFront = useIsInFront();

  // The learner may have been asked whether to leave meanwhile, or have followed a push.
  useLeadOn(isDue, () => {
    setDue(false);
    press.current = undefined;
    const isAwaited = isSaved && saved.dub.place === place && !take && isInFront;
    if (isAwaited) onSaved(lines, saved.result);
  });

  async function saveResult() {
    if (press.current) return;
    const own = {};
    press.current = own;
    // Nothing has changed since the learner came back from the result.
    if (isSaved) return setDue(true);
    setSaving(true);
    // It may be a mission, also of a learner who leaves meanwhile.
    dispatch(reloadRoad());
    await finishSaves();

    const score = totalOf(lines);
    function goOn(result: unknown = { score }) {
      // The learner has pressed anew, which leads on by itself.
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
