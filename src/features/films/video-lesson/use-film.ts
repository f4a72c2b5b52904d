import { useEffect, useEffectEvent, useState } from 'react';

import type { DubVideo, RerezOzaDetail } from '#/features/films/videos/records';
import { getRerezOzaDetail } from '#/features/films/videos/requests';
import { cacheVideo } from '#/features/films/videos/video-cache';
import { useRequest } from '#/store/use-request';
import type { Id } from '#/utils/id';

interface LessonFilm {
  videoData: RerezOzaDetail;
  /** Where the film, and its version without voices, are stored on this device. */
  uri: string;
  backgroundUri: string;
}

/** Loads the film of a lesson: its data, the film itself, and its version without voices. */
export function useFilm(id: Id) {
  const [film, setFilm] = useState<LessonFilm>();
  const [isFailed, setFailed] = useState(false);
  const [request] = useRequest(getRerezOzaDetail);

  const fail = () => setFailed(true);
  const isAsked = (video?: DubVideo) => String(video?.id) === String(id);

  const load = () =>
    request({
      data: { video_id: id },
      onSuccess({ data }) {
        if (!data || !isAsked(data.video)) return fail();
        cacheVideo(data.video).then((files) => setFilm({ videoData: data, ...files }), fail);
      },
      onFail: fail,
    });
  const begin = useEffectEvent(load);
  useEffect(() => begin(), []);

  return {
    film,
    isFailed,
    reload() {
      setFailed(false);
      load();
    },
  };
}
