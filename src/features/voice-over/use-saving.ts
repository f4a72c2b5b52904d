import { useEffect, useEffectEvent, useState } from 'react';

import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { speakDataOf, totalOf, type DubbedLine } from '#/features/dubbing/logic/lines';
import { saveRerezOzabing } from '#/features/videos/actions';
import { cacheVideo } from '#/features/videos/video-cache';
import { replace, type RouteParams } from '#/services/navigation';
import { useRequest } from '#/store/use-request';

export type VoiceOverParams = RouteParams[typeof SCREEN_NAME.NEW_VOICE_OVER_SCREEN];

/** Loads the film of a dub, and saves the dub once the learner wants to see it. */
export function useSaving({ dataProp, isFromLearnfeed }: VoiceOverParams) {
  const { turn_play, video } = dataProp;
  const [uri, setUri] = useState<string>();
  /** The film without voices; what can't be loaded has no place on the device. */
  const [background, setBackground] = useState<{ uri?: string }>();
  const [toSave, setToSave] = useState<readonly DubbedLine[]>();
  const [save] = useRequest(saveRerezOzabing);

  const load = useEffectEvent(() =>
    cacheVideo(video, setUri).then(
      ({ backgroundUri }) => setBackground({ uri: backgroundUri }),
      () => {
        // The player tries it from the net, and tells when that fails too.
        setUri((loaded) => loaded ?? video.link);
        setBackground({});
      },
    ),
  );
  useEffect(() => void load(), []);

  const finish = useEffectEvent((lines: readonly DubbedLine[], backgroundUri?: string) =>
    save({
      data: {
        video_id: video.id,
        turn_play,
        score: totalOf(lines),
        speak_data: speakDataOf(lines, true),
        link_background: video.link_background,
      },
      onSuccess: ({ data: dataResult }) =>
        replace(SCREEN_NAME.VOICE_OVER_FINISH_SCREEN, {
          dataResult,
          scripts: lines,
          backgroundUri,
          currentData: dataProp,
          isFromLearnfeed,
        }),
      onFail() {
        setToSave(undefined);
        showError({ title: 'Đã có lỗi xảy ra, bạn thử lại sau nha@' });
      },
    }),
  );
  useEffect(() => {
    if (toSave && background) finish(toSave, background.uri);
  }, [toSave, background]);

  return { uri, isSaving: !!toSave, saveResult: setToSave };
}
