import { Image, StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { BrokenPage } from '#/components/failures/BrokenPage';
import { GlobalErrorBoundries } from '#/components/failures/GlobalErrorBoundries';
import { Icon } from '#/components/graphics/Icon';
import { GlobalHeader } from '#/components/headers/GlobalHeader';
import { PagedList } from '#/components/paged-list/PagedList';
import { usePages } from '#/components/paged-list/use-pages';
import { screen } from '#/components/screen';
import { leaveScreen } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { videoPages } from '../components/video-pages';
import { CardPlaceholder, VideoCard } from '../components/VideoCard';
import { requestVideoWithTopic } from '../requests';

/** The list of a topic's videos, or of all new videos. */
function DetailTopic({ link, title }: { link: string; title?: string }) {
  return (
    <View style={styles.screen}>
      <GlobalHeader
        title={title}
        numberOfLines={2}
        iconLeft={<Icon name="arrow-left" />}
        onPressLeft={leaveScreen}
      />
      <GlobalErrorBoundries fallBackComponent={BrokenPage}>
        <Videos link={link} />
      </GlobalErrorBoundries>
    </View>
  );
}

export default screen(SCREEN_NAME.DETAIL_TOPIC_SCREEN, DetailTopic, ['link']);

const PLACEHOLDERS = 6;

function Videos({ link }: { link: string }) {
  const pages = usePages(requestVideoWithTopic, {
    dataOf: (page) => ({ link, page }),
    ...videoPages,
  });
  const { paddingBottom } = useSafeAreaPadding();
  return (
    <PagedList
      canPull
      pages={pages}
      data={pages.items}
      keyOf={({ id }) => id}
      renderItem={({ item }) => <VideoCard video={item} />}
      contentContainerStyle={[styles.list, { paddingBottom: paddingBottom + GAP }]}
      placeholder={
        <View style={styles.placeholders}>
          {Array.from({ length: PLACEHOLDERS }, (_, place) => (
            <CardPlaceholder key={place} />
          ))}
        </View>
      }
      emptyText="Hic, chưa có nội dung cho hôm nay rồi. Chờ chút xíu là có nội dung nha bạn ❤️"
      failedView={<Failed onReload={pages.retry} />}
    />
  );
}

const Failed = ({ onReload }: { onReload: () => void }) => (
  <View style={styles.failed}>
    <Image source={Images.failure} style={styles.picture} resizeMode="contain" />
    <Text size={16} style={styles.apology}>
      Ui, có lỗi mất rồi, bạn ấn thử lại giúp mình nha 🙁
    </Text>
    <GlobalButton isLinear text="Tải lại" containerStyle={styles.reload} onPress={onReload} />
  </View>
);

const GAP = ratioW(20);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  list: { gap: GAP, paddingTop: ratioW(16), paddingHorizontal: ratioW(16) },
  placeholders: { gap: GAP },
  failed: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: ratioW(20) },
  picture: { width: ratioW(140), height: ratioW(140) },
  apology: { textAlign: 'center', color: CommonColors.gray1 },
  reload: { width: ratioW(220) },
});
