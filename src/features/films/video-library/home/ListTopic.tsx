import { StyleSheet, View } from 'react-native';

import { Shimmer } from '#/components/loaders/Shimmer';
import { PagedRow } from '#/components/paged-list/PagedRow';
import type { Pages } from '#/components/paged-list/use-pages';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { CardPicture } from '#/features/films/videos/CardPicture';
import { navigate } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { VideoTopic } from '../requests';
import { sectionStyles } from './look';

/** All topics, as a row of cards. */
export const ListTopic = ({ pages }: { pages: Pages<VideoTopic> }) => (
  <View style={sectionStyles.section}>
    <Text role="heading" size={16} weight="bold" style={[sectionStyles.title, styles.heading]}>
      Danh sách chủ đề
    </Text>
    <PagedRow pages={pages} placeholder={<Shimmer style={styles.placeholder} />}>
      {pages.items.map(({ api_link, name = '', thumbnail, total_video = 0 }) => (
        <Pressable
          key={api_link}
          activeOpacity={0.7}
          style={styles.card}
          onPress={() => navigate(SCREEN_NAME.DETAIL_TOPIC_SCREEN, { link: api_link, title: name })}
        >
          <CardPicture uri={thumbnail} style={styles.picture} />
          <Text size={14} weight="semibold" numberOfLines={3} style={styles.name}>
            {name}
          </Text>
          <Text size={12} style={styles.count}>
            {total_video} video
          </Text>
        </Pressable>
      ))}
    </PagedRow>
  </View>
);

const WIDTH = ratioW(132);

const styles = StyleSheet.create({
  heading: { paddingHorizontal: ratioW(16) },
  card: { width: WIDTH, gap: ratioW(4) },
  picture: { height: ratioW(96), marginBottom: ratioW(4), borderRadius: ratioW(12) },
  name: { lineHeight: ratioW(20), color: CommonColors.text1 },
  count: { color: CommonColors.gray4 },
  placeholder: { flex: 0, width: WIDTH, height: ratioW(140) },
});
