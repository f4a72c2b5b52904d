import { useRef, useState } from 'react';

import { showError } from '#/components/toasts/toast-facade';
import type { DubFinishResult, RerezOzaDetail } from '#/features/films/videos/records';
import { useLeadOn } from '#/hooks/lead-on';
import { isSignedOut } from '#/services/http/session';
import { useRequest } from '#/store/use-request';

import type { Dub } from './logic/dub';
import { speakDataOf, totalOf, type DubbedLine } from './logic/lines';
import { saveRerezOzabing } from './requests';

interface Options {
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
  { hasEnds = false, onSaved }: Options,
) {
  const [save, isSaving] = useRequest(saveRerezOzabing);
  const isOnItsWay = useRef(false);
  const [saved, setSaved] = useState<Parameters<Options['onSaved']>>();
  const [isDue, setDue] = useState(false);

  // The learner may have been asked whether to leave meanwhile, or have followed a push.
  useLeadOn(isDue, () => {
    setDue(false);
    isOnItsWay.current = false;
    if (saved?.[0] === lines && !take) onSaved(...saved);
  });

  function saveResult() {
    if (isOnItsWay.current) return;
    isOnItsWay.current = true;
    // Nothing has changed since the learner came back from the result.
    if (saved?.[0] === lines) return setDue(true);
    save({
      data: {
        video_id: video.id,
        turn_play,
        score: totalOf(lines),
        speak_data: speakDataOf(lines, hasEnds),
        link_background: video.link_background,
      },
      onSuccess({ data }) {
        setSaved([lines, data]);
        setDue(true);
      },
      onFail(failure) {
        isOnItsWay.current = false;
        if (!isSignedOut(failure)) showError({ title: 'Đã có lỗi xảy ra, bạn thử lại sau nha@' });
      },
    });
  }
  return [saveResult, isSaving || isDue] as const;
}
