/*
 * Sends a finished dub to the server and moves on to the result screen once that has worked. The
 * hook builds its request from `currentData` and the scripts given to the returned function, and
 * also returns whether a save is running.
 */
import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { saveRerezOzabing } from '#/features/videos/actions';
import type { RerezOzaDetail } from '#/features/videos/records';
import { navigate } from '#/services/navigation';
import { useRequest } from '#/store/use-request';

import { speakDataOf, totalOf, type DubbedLine } from './logic/lines';

/** Saves a finished dub and shows its result. One that can't be saved stays with the learner. */
export function useSave(currentData: RerezOzaDetail, backgroundUri: string) {
  const [save, isSaving] = useRequest(saveRerezOzabing);
  const { turn_play, video } = currentData;

  function saveResult(scripts: readonly DubbedLine[]) {
    // Computed once, so that the score sent and the score handed to the result screen are the
    // same.
    const totalScore = totalOf(scripts);
    save({
      data: {
        video_id: video.id,
        turn_play,
        score: totalScore,
        speak_data: speakDataOf(scripts, false),
        link_background: video.link_background,
      },
      onSuccess: () =>
        navigate(SCREEN_NAME.DUBBING_RESULT, { scripts, backgroundUri, currentData, totalScore }),
      onFail: () => showError({ title: 'Đã có lỗi xảy ra, bạn thử lại sau nha@' }),
    });
  }
  return [saveResult, isSaving] as const;
}
