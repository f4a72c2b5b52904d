import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { usePages } from '#/components/paged-list/use-pages';
import { screen } from '#/components/screen';
import { leaveScreen } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';

import { useFirstLook } from '../parts/first-look';
import { dubPages } from '../recommended';
import { getListVideoTopic, type DubCategory, type DubVideoPage } from '../requests';
import { CategoryBar } from './CategoryBar';
import { GroupedVideos } from './GroupedVideos';
import { ListVideoByCategory } from './ListVideoByCategory';

/** The category for all films, as the server names it. */
const ALL: DubCategory = { name: 'Tất cả' };

/**
 * Adds the category for all films if the server hasn't sent it. Otherwise the learner couldn't return from
 * another category to the full list. Leaves out categories without a name, which can't be chosen.
 */
function withAll(categories: DubCategory[]) {
  const named = categories.filter(({ name }) => name);
  return named.some(({ name }) => name === ALL.name) ? named : [ALL, ...named];
}

/** The films to dub: all of them, grouped by category, or those of one category. */
function ListRerezOzaScreen({ isFromLearnfeed }: { isFromLearnfeed?: boolean }) {
  const [{ categories = [], has_history_results }, setFirstReply] = useState<DubVideoPage>({});
  const [{ id, name }, setCategory] = useState(ALL);
  const pages = usePages(getListVideoTopic, {
    ...dubPages,
    onLoaded: (reply, page) => page === 1 && setFirstReply(reply ?? {}),
  });
  const shownPages = useFirstLook(pages, true);

  return (
    <View style={styles.screen}>
      <GlobalNewHeader
        isShowLine
        title="Video lồng tiếng"
        iconLeft={<Icon name="arrow-left" />}
        onPressLeft={leaveScreen}
        iconRight={has_history_results && <Icon name="clock" />}
        labelRight="Video của tôi"
        onPressRight={() => navigate(SCREEN_NAME.LIST_WATCHED_SCREEN)}
      />
      {categories.length > 0 && (
        <CategoryBar categories={withAll(categories)} chosen={name} onChoose={setCategory} />
      )}
      {name === ALL.name ? (
        <GroupedVideos pages={shownPages} isFromLearnfeed={isFromLearnfeed} />
      ) : (
        <ListVideoByCategory id={id} />
      )}
    </View>
  );
}

export default screen(SCREEN_NAME.LIST_VOICE_OVER_SCREEN, ListRerezOzaScreen);

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: CommonColors.white } });
