import { StyleSheet } from 'react-native';

import { Shimmer } from '#/components/loaders/Shimmer';
import { PagedRow } from '#/components/paged-list/PagedRow';
import { usePages } from '#/components/paged-list/use-pages';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { CardPicture } from '#/features/films/videos/CardPicture';
import { navigate } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { requestTopVideo } from '../requests';

/** The topics that the server recommends, as a row of cards. */
export function TopVideos() {
  const pages = usePages(requestTopVideo, {
    dataOf: () => {},
    read: (reply) => ({ items: reply ?? [] }),
    idOf: ({ link }) => link,
  });
  return (
    <PagedRow pages={pages} placeholder={<Shimmer style={styles.placeholder} />}>
      {pages.items.map(({ link, title = '', sub_title, thumbnail }) => (
        <Pressable
          key={link}
          activeOpacity={0.7}
          style={styles.card}
          onPress={() => navigate(SCREEN_NAME.DETAIL_TOPIC_SCREEN, { link, title })}
        >
          {!!sub_title && (
            <Text size={12} weight="medium" numberOfLines={1} style={styles.subTitle}>
              {sub_title.toLocaleUpperCase()}
            </Text>
          )}
          <Text size={18} weight="bold" numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <CardPicture
            uri={thumbnail}
            watchedAs="loading_image_top_library_video_screen"
            style={styles.picture}
          />
        </Pressable>
      ))}
    </PagedRow>
  );
}

const WIDTH = ratioW(300);

const styles = StyleSheet.create({
  card: { width: WIDTH, gap: ratioW(2), paddingTop: ratioW(4) },
  subTitle: { color: CommonColors.jade_green },
  title: { color: CommonColors.text1 },
  picture: { height: ratioW(169), marginTop: ratioW(6), borderRadius: ratioW(16) },
  placeholder: { flex: 0, width: WIDTH, height: ratioW(220) },
});
