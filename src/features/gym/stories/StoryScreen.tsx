import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { Shimmer } from '#/components/loaders/Shimmer';
import { usePictureWatch } from '#/components/loaders/use-picture-watch';
import { PagedList } from '#/components/paged-list/PagedList';
import { usePages } from '#/components/paged-list/use-pages';
import { leaveScreen } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { GESTURE, WIDGET } from '#/constants/tracking';
import { initStory } from '#/features/study/study-lessons/store/actions';
import type { StorySummary } from '#/features/study/study-lessons/store/slice';
import { navigate } from '#/services/navigation';
import { trackingData, trackingScreen } from '#/services/tracking';
import { useShallowEqualSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';
import type { Id } from '#/utils/id';
import { snakeCaseContent } from '#/utils/texts';

import { requestGetListStory } from './requests';
import { CARD_WIDTH, StoryCard } from './StoryCard';

const PLACEHOLDERS = 6;

function openStory(item: StorySummary) {
  navigate(SCREEN_NAME.STORY_DETAIL_SCREEN, { item });
  trackingData({
    screen_name: SCREEN_TRACKING.LIST_STORY,
    gesture: GESTURE.TAP,
    widget_type: WIDGET.BUTTON,
    widget_name: snakeCaseContent(item.title),
    widget_id: item.id,
  });
}

function ListedStory({ story }: { story: StorySummary }) {
  const watch = usePictureWatch('loading_image_truyen_ngan_screen', story.thumbnail);
  return <StoryCard story={story} watch={watch} onPress={() => openStory(story)} />;
}

/** The list of short stories, in two columns. */
export default function StoryScreen() {
  const dispatch = useDispatch();
  const { paddingBottom } = useSafeAreaPadding();
  const [last, setLast] = useState<Id>();
  const pages = usePages(requestGetListStory, {
    dataOf: (page) => ({ page: page > 1 ? last : undefined }),
    read(reply, page) {
      const { stories: items, has_more } = reply ?? {};
      if (!items) return undefined;
      // If the page is empty or ends with the same story as the one before, there is nothing after it,
      // whatever the server says.
      const end = items.at(-1)?.id ?? last;
      return { items, totalPages: has_more && end !== last ? page + 1 : page };
    },
    idOf: ({ id }) => id,
    onLoaded: (reply) => setLast(reply?.stories?.at(-1)?.id),
  });
  // The store's copies of these stories, whose likes are up to date.
  const known = useShallowEqualSelector(({ gym }) => gym.story);
  const withLikes = (story: StorySummary) => known.find(({ id }) => id === story.id) ?? story;

  useEffect(() => {
    trackingScreen(SCREEN_TRACKING.LIST_STORY);
    return () => void dispatch(initStory());
  }, [dispatch]);

  return (
    <View style={styles.screen}>
      <GlobalNewHeader
        isShowLine
        title="Truyện ngắn"
        iconLeft={<Icon name="arrow-left" />}
        onPressLeft={leaveScreen}
      />
      <PagedList
        pages={pages}
        data={pages.items}
        keyOf={({ id }) => id}
        numColumns={2}
        columnWrapperStyle={styles.row}
        contentContainerStyle={[styles.list, { paddingBottom }]}
        placeholder={
          <View style={styles.waiting}>
            {Array.from({ length: PLACEHOLDERS }, (_, place) => (
              <Shimmer key={place} style={styles.placeholder} />
            ))}
          </View>
        }
        renderItem={({ item }) => <ListedStory story={withLikes(item)} />}
      />
    </View>
  );
}

const GAP = ratioW(16);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  list: { gap: ratioW(24), paddingTop: GAP },
  // Always as wide as two cards, so that a single last story is on the left.
  row: { alignSelf: 'center', width: 2 * CARD_WIDTH + GAP, gap: GAP },
  waiting: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: GAP },
  placeholder: { flex: 0, width: CARD_WIDTH, height: ratioW(120) },
});
