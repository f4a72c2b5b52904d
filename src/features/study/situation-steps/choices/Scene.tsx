import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { GlobalImage } from '#/components/loaders/GlobalImage';
import { showError } from '#/components/toasts/toast-facade';
import { LessonVideoView, type VideoViewHandle } from '#/media/players/LessonVideoView';
import { CommonColors } from '#/theme/colors';
import { ratioBelow189, ratioW } from '#/theme/scale';

/** Plays once by itself, and again at a tap. */
function Film({ uri }: { uri: string }) {
  const film = useRef<VideoViewHandle>(null);
  const hasFailed = useRef(false);
  const [retries, setRetries] = useState(0);
  return (
    <LessonVideoView
      // A player tells of the same error only once.
      key={retries}
      autoPlay
      ref={film}
      source={{ uri }}
      resizeMode="contain"
      style={styles.film}
      onChangePause={() => {
        if (hasFailed.current) setRetries(retries + 1);
        hasFailed.current = false;
      }}
      onError={() => {
        hasFailed.current = true;
        film.current?.handleChangePause(true);
        if (retries) showError({});
      }}
    />
  );
}

/** What the sentence is about: a picture or a film. */
export const Scene = ({ media }: { media: string }) =>
  media.endsWith('.mp4') ? (
    <Film uri={media} />
  ) : (
    <GlobalImage source={{ uri: media }} alt="" contentFit="contain" style={styles.picture} />
  );

const styles = StyleSheet.create({
  film: { height: ratioW(200), backgroundColor: CommonColors.white },
  picture: { height: ratioW(ratioBelow189 ? 200 : 250) },
});
