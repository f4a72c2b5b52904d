import { useRef, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import type { AlertModalHandle } from '#/components/modals/AlertModal';
import { trackPress } from '#/services/tracking';
import { useRequest } from '#/store/use-request';
import { ratioW } from '#/theme/scale';
import type { Id } from '#/utils/id';

import { ItemDownload, RoundButton } from '../keep/ItemDownload';
import { shareDub } from '../keep/share-dub';
import { useFilmDownload, type FilmToKeep } from '../keep/use-film-download';
import { useLinks } from '../keep/use-links';
import { usePoll } from '../keep/use-poll';
import { createRerezOza, getRerezOzaDownload, getRerezOzaShare } from '../requests';

/** The name of the result screen in analytics. */
export const DONE = 'tab_learngym/long_tieng/done';

interface Props {
  idVideo: Id;
  name?: string;
  modalRef: RefObject<AlertModalHandle | null>;
  handleRelearn: () => void;
}

/**
 * Returns a function that asks the server to make the dub's film, and gets its address once it is ready. The
 * address is then cached.
 */
function useRenderedFilm(id: Id): FilmToKeep['find'] {
  const [render] = useRequest(createRerezOza);
  const [poll, stop] = usePoll(getRerezOzaDownload);
  const link = useRef<string>(undefined);

  return (attempt, take, fail) => {
    if (link.current) return take(link.current);
    const look = () => {
      if (attempt.isOver) return;
      attempt.stop = stop;
      poll({ id }, ({ data }) => {
        link.current = data?.link_dub_video;
        if (link.current) take(link.current);
        return !!link.current;
      });
    };
    render({ data: { id }, onSuccess: look, onFail: fail });
  };
}

const SHARE_LINK = ['link_share_dub_video'] as const;

/** The buttons for dubbing the film again, and for downloading and sharing the dub. */
export function Sharing({ idVideo, name, modalRef, handleRelearn }: Props) {
  const { link_share_dub_video: page } = useLinks(getRerezOzaShare, idVideo, SHARE_LINK);
  const { status, progress, press } = useFilmDownload({
    title: name,
    album: 'The Lumora',
    alert: modalRef,
    find: useRenderedFilm(idVideo),
  });

  return (
    <View style={styles.row}>
      <GlobalButton isLinear text="Làm lại" containerStyle={styles.again} onPress={handleRelearn} />
      <ItemDownload
        status={status}
        progress={progress}
        onPress={() => {
          trackPress(DONE, 'download_video');
          press();
        }}
      />
      {page && (
        <RoundButton
          icon="share"
          label="Chia sẻ"
          onPress={() => {
            trackPress(DONE, 'share_video');
            void shareDub(name, page);
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: ratioW(12), padding: ratioW(16) },
  again: { flex: 1 },
});
