import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { PagedList, type PagedListHandle } from '#/components/paged-list/PagedList';
import { ScreenContent } from '#/components/ScreenContent';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { loadAhead } from '#/hooks/loaded-component';
import { trackingScreen } from '#/services/tracking';
import { onUpdateLoadingQuiboGPT } from '#/store/flags';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { loadOutline } from '../outline/load';
import { HomeHeader } from './HomeHeader';
import { topicRows } from './logic/topic-rows';
import { QuiboTopicRow } from './QuiboTopicRow';
import { SearchFloatButton, useScrolledField } from './SearchFloatButton';
import { TopicPlaceholders } from './TopicPlaceholders';
import { useTopics } from './use-topics';

/** The home of the Quibo tab: a list of situations to talk through with the tutor. */
export default function HomeAIScreen() {
  const list = useRef<PagedListHandle>(null);
  const { pages, latest } = useTopics();
  const { above, isAbove, setTop, onScroll } = useScrolledField();
  const navigation = useNavigation();

  // Lets the situation's picture move into its outline. `openTutorHome` turns this animation off after a
  // talk.
  const onOpen = () => navigation.setParams({ isShowShareElementAnimated: true } as never);

  useEffect(() => trackingScreen(SCREEN_TRACKING.HOME_AI), []);
  // A topic's picture can only move into the outline if the outline's code has already loaded.
  useEffect(() => loadAhead(loadOutline), []);
  useTabReload(() => {
    pages.reload();
    list.current?.scrollToTop();
  });

  return (
    <View style={styles.screen}>
      <PagedList
        ref={list}
        pages={pages}
        data={topicRows(pages.items)}
        keyOf={({ type, id }) => `${type} ${id}`}
        renderItem={({ item }) => <QuiboTopicRow item={item} onOpen={onOpen} />}
        ListHeaderComponent={<HomeHeader latest={latest} onSearchPlace={setTop} />}
        placeholder={<TopicPlaceholders />}
        emptyView={
          <ScreenContent
            isEmpty
            emptyText="Chưa có tình huống nào."
            hasWayOut={false}
            onReload={pages.reload}
          />
        }
        bounces={false}
        showsVerticalScrollIndicator={false}
        onScroll={onScroll}
        contentContainerStyle={styles.content}
      />
      {latest?.is_show_button_search_topic && <SearchFloatButton above={above} isAbove={isAbove} />}
    </View>
  );
}

/** Calls `reload` when the learner presses the tab that is already open. */
function useTabReload(reload: () => void) {
  const dispatch = useDispatch();
  const isAsked = useSelector(({ loading }) => loading.isLoadingQuiboGPT);

  const answer = useEffectEvent(() => {
    reload();
    dispatch(onUpdateLoadingQuiboGPT({ data: { isLoadingQuiboGPT: false } }));
  });
  useEffect(() => {
    if (isAsked) answer();
  }, [isAsked]);
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  content: { gap: ratioW(16), paddingBottom: ratioW(40) + CommonSize.bottomTabHeight },
});
