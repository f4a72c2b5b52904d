import { useRoute, type RouteProp } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { usePages } from '#/components/paged-list/use-pages';
import { leaveScreen } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { getListVideoTopic } from '#/features/films/videos/actions';
import type { DubCategory, DubVideoPage } from '#/features/films/videos/records';
import { navigate, type RouteParams } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';

import { useFirstLook } from '../parts/first-look';
import { dubPages } from '../recommended';
import { CategoryBar } from './CategoryBar';
import { GroupedVideos } from './GroupedVideos';
import { ListVideoByCategory } from './ListVideoByCategory';

/** The server's category that stands for all of them. */
const ALL: DubCategory = { name: 'Tất cả' };

/** Without that one, nothing would lead back from the others. */
const withAll = (categories: DubCategory[]) =>
  categories.some(({ name }) => name === ALL.name) ? categories : [ALL, ...categories];

/** The films to dub, below their categories or of one alone. */
export default function ListRerezOzaScreen() {
  const { params } = useRoute<RouteProp<Pick<RouteParams, 'LIST_VOICE_OVER_SCREEN'>>>();
  const [{ categories = [], has_history_results }, setFirstReply] = useState<DubVideoPage>({});
  const [{ id, name }, setCategory] = useState(ALL);
  const pages = usePages(getListVideoTopic, {
    ...dubPages,
    onLoaded: (reply, page) => page === 1 && setFirstReply(reply),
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
        <GroupedVideos pages={shownPages} isFromLearnfeed={params?.isFromLearnfeed} />
      ) : (
        <ListVideoByCategory id={id} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: CommonColors.white } });
