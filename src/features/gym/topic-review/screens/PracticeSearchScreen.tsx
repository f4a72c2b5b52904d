/*
 * Searches for topics by the typed text and adds the one that the learner presses to their
 * reviews. The text is kept here and feeds the search, and submitting the search bar calls the
 * search's `retry`. A press on a row leads to `add`, which sends the request and opens the choice
 * of how to review once the server has accepted the topic. Until then a spinner is shown.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { Loading } from '#/components/loaders/Loading';
import { usePages } from '#/components/paged-list/use-pages';
import { FoundList } from '#/components/search/FoundList';
import { SearchBar } from '#/components/search/SearchBar';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { useSingleAction as useQuietSingleAction } from '#/hooks/quiet-single-action';
import { navigate } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';

import { BackHeader } from '../components/BackHeader';
import { ItemPractice, ROW } from '../components/ItemPractice';
import { sayFailed } from '../failure';
import { addTopicPractice, requestPracticeListSearch, type PracticeTopic } from '../requests';

/** Searches for topics. The server returns all matches in one page. */
const usePracticeSearch = (keyword: string) =>
  usePages(requestPracticeListSearch, {
    dataOf: () => ({ keyword }),
    // A reply without topics gives an empty list. A topic without an id gets its place as its id,
    // such as "0" for the first. That is unique because there is just one page.
    read: (reply) => ({
      items: (reply?.communicate_topic ?? []).map((topic, place) => ({
        id: topic.topic_id ?? `${place}`,
        topic,
      })),
    }),
    idOf: ({ id }) => id,
    onFail: sayFailed,
  });

/** The learner looks for another topic to review, among those that they have studied. */
export default function PracticeSearchScreen() {
  const [text, setText] = useState('');
  const found = usePracticeSearch(text);
  const [requestAdd, isAdding] = useRequest(addTopicPractice);
  const { singleAction } = useQuietSingleAction();

  // The keyboard closes at once, whatever the server answers. If the request fails, the learner
  // stays on this screen with the same text and results, and can press again.
  function add({ topic_id }: PracticeTopic) {
    Keyboard.dismiss();
    requestAdd({
      data: { topic_id },
      onSuccess() {
        // Tracked on success, so it counts the topics that were added and not the presses.
        trackPress(SCREEN_TRACKING.ADD_SPEAKING_SCREEN, 'select_topic_now');
        navigate(SCREEN_NAME.CHOOSE_OPTIONS_PRACTICE_SCREEN, { data: { topicId: topic_id } });
      },
      onFail: sayFailed,
    });
  }

  return (
    <View style={styles.screen}>
      <BackHeader title="Chọn tình huống ôn tập khác" />
      <SearchBar
        hasWayBack={false}
        isFocusedFirst={false}
        placeholder="Tìm tình huống bạn muốn ôn tập"
        text={text}
        onChangeText={setText}
        onSubmit={found.retry}
      />
      <View style={styles.found}>
        <FoundList
          found={found}
          itemSize={ROW}
          emptyText="Chỉ những tình huống đã học và chưa được đề xuất mới xuất hiện tại đây"
          renderItem={({ topic }) => (
            <ItemPractice topic={topic} onPress={() => singleAction(add, topic)} />
          )}
        />
      </View>
      {isAdding && <Loading />}
    </View>
  );
}

/**
 * `found` fills the height that the header and the search bar leave.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  found: { flex: 1, marginTop: 16 },
});
