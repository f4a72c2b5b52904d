import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import { showError } from '#/components/toasts/toast-facade';
import type { DubFinishResult, RerezOzaDetail } from '#/features/films/videos/records';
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
 * Saves a finished dub. One that can't be saved stays with the learner, and so does one of which they have
 * begun to say a line anew meanwhile.
 */
export function useSave(
  { turn_play, video }: RerezOzaDetail,
  { lines, take }: Dub,
  { finishSaves, hasEnds = false, onSaved }: Options,
) {
  const dispatch = useDispatch();
  const isOnItsWay = useRef(false);
  const [isSaving, setSaving] = useState(false);
  const [saved, setSaved] = useState<Parameters<Options['onSaved']>>();
  const [isDue, setDue] = useState(false);

  // The learner may have been asked whether to leave meanwhile, or have followed a push.
  useLeadOn(isDue, () => {
    setDue(false);
    isOnItsWay.current = false;
    if (saved?.[0] === lines && !take) onSaved(...saved);
  });

  async function saveResult() {
    if (isOnItsWay.current) return;
    isOnItsWay.current = true;
    // Nothing has changed since the learner came back from the result.
    if (saved?.[0] === lines) return setDue(true);
    setSaving(true);
    // It may be a mission, also of a learner who leaves meanwhile.
    dispatch(reloadRoad());
    await finishSaves();

    const score = totalOf(lines);
    function goOn(result: unknown = { score }) {
      setSaving(false);
      setSaved([lines, result as DubFinishResult]);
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
          isOnItsWay.current = false;
          if (!isSignedOut(failure)) showError({ title: 'Đã có lỗi xảy ra, bạn thử lại sau nha@' });
        },
      }),
    );
  }
  return [saveResult, isSaving || isDue] as const;
}
