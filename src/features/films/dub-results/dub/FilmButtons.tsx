import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AlertModalHandle } from '#/components/modals/AlertModal';
import type { DubVideo } from '#/features/films/videos/records';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { ItemDownload, RoundButton } from '../keep/ItemDownload';
import { shareDub } from '../keep/share-dub';
import { useFilmDownload } from '../keep/use-film-download';
import { useLinks } from '../keep/use-links';
import { getRerezOzaDownload } from '../requests';

interface Props {
  video: DubVideo;
  alert: RefObject<AlertModalHandle | null>;
}

const BOTH = ['link_dub_video', 'link_share_dub_video'] as const;

/**
 * The buttons for downloading and sharing the dub's film. Each appears when the server has its link ready.
 */
export function FilmButtons({ video: { id, name }, alert }: Props) {
  const { link_dub_video: film, link_share_dub_video: page } = useLinks(
    getRerezOzaDownload,
    id,
    BOTH,
  );
  const { status, progress, press } = useFilmDownload({
    title: name,
    album: 'Orvane',
    alert,
    find: (_attempt, take) => film && take(film),
  });

  return (
    <View style={styles.row}>
      {film && (
        <ItemDownload
          status={status}
          progress={progress}
          color={CommonColors.white}
          onPress={press}
        />
      )}
      {page && (
        <RoundButton
          icon="share"
          label="Chia sẻ"
          color={CommonColors.white}
          onPress={() => void shareDub(name, page)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: ratioW(16) },
});
