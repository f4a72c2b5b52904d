/*
 * Lists the films that the learner has dubbed, page by page, and opens the result of the one they
 * press. The list arrives through the paged request, while the details of a dub are requested only
 * on a press. Navigation waits for that second reply, because the result screen receives the
 * details as a route parameter. If the request fails, the learner stays on the list and sees a
 * toast.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { Loading } from '#/components/loaders/Loading';
import { PagedList } from '#/components/paged-list/PagedList';
import { usePages } from '#/components/paged-list/use-pages';
import { leaveScreen } from '#/components/ScreenContent';
import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';
import { useOpening } from '#/store/use-opening';
import { CommonColors } from '#/theme/colors';
import { useSafeAreaPadding } from '#/theme/sizes';
import type { Id } from '#/utils/id';

import { useFirstLook } from './parts/first-look';
import { RowPlaceholder, VideoRow } from './parts/VideoRow';
import { dubPages } from './recommended';
import { getListHistoryVideo, requestRerezOzaDetailHistory } from './requests';

/** More rows than the tallest phone shows. */
const PLACEHOLDERS = 9;

/** The films that the learner has dubbed. */
export default function ListWatchedScreen() {
  const { paddingBottom } = useSafeAreaPadding();
  const [loadDub, isOpening] = useOpening(requestRerezOzaDetailHistory);
  const pages = usePages(getListHistoryVideo, dubPages);
  // The list gets its paging state from `shownPages` but its rows straight from `pages.items`. The
  // condition is false as long as no film has arrived, so it stays false for an empty history.
  const shownPages = useFirstLook(pages, pages.items.length > 0);

  function handleClickItem(idVideo: Id) {
    loadDub({
      data: { video_id: idVideo },
      onSuccess(dub) {
        // `idVideo` comes after the spread, so the id of the pressed row wins over a field of the
        // same name in the reply.
        navigate(SCREEN_NAME.VOICE_OVER_FINISH_SCREEN, {
          isHistory: true,
          dataHistory: { ...dub, idVideo },
        });
      },
      onFail: () => showError({ title: 'Đã có lỗi xảy ra, bạn thử lại sau nha' }),
    });
  }

  return (
    <View style={styles.screen}>
      <GlobalNewHeader
        isShowLine
        title="Video của tôi"
        iconLeft={<Icon name="arrow-left" />}
        onPressLeft={leaveScreen}
      />
      <View style={styles.body}>
        <PagedList
          pages={shownPages}
          data={pages.items}
          keyOf={({ id }) => id}
          contentContainerStyle={{ paddingBottom }}
          placeholder={Array.from({ length: PLACEHOLDERS }, (_, place) => (
            <RowPlaceholder key={place} />
          ))}
          // Empty, because the button that leads here is only shown to learners who have dubbed a film.
          emptyView={<View />}
          renderItem={({ item }) => (
            <VideoRow video={item} shade={0.4} onPress={() => handleClickItem(item.id)} />
          )}
        />
        {isOpening && <Loading />}
      </View>
    </View>
  );
}

/**
 * The body takes the height that the header leaves, and holds both the list and the loading
 * indicator.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  body: { flex: 1 },
});
