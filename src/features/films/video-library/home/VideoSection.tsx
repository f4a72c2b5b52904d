import { StyleSheet, View } from 'react-native';

import { PagedRow } from '#/components/paged-list/PagedRow';
import type { Pages } from '#/components/paged-list/use-pages';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { CardPlaceholder, VideoCard } from '../components/VideoCard';
import type { LibraryVideoEntry } from '../requests';
import { sectionStyles } from './look';

interface Props {
  title?: string;
  /** The path from which all videos of the section can be loaded. */
  link: string;
  pages: Pages<LibraryVideoEntry>;
}

/** A row of videos. Its title leads to the list of all videos in the section. */
export const VideoSection = ({ title = '', link, pages }: Props) => (
  <View style={sectionStyles.section}>
    <Pressable
      activeOpacity={0.7}
      style={styles.titles}
      onPress={() => navigate(SCREEN_NAME.DETAIL_TOPIC_SCREEN, { link, title })}
    >
      <Text size={16} weight="bold" style={[sectionStyles.title, styles.title]}>
        {title}
      </Text>
      <Text size={14} style={styles.all}>
        Xem tất cả
      </Text>
    </Pressable>
    <PagedRow pages={pages} placeholder={<CardPlaceholder style={styles.card} />}>
      {pages.items.map((video) => (
        <VideoCard key={video.id} video={video} style={styles.card} />
      ))}
    </PagedRow>
  </View>
);

/** Shown in place of the sections while their topics are loading. */
export const SectionPlaceholder = () => (
  <View style={[sectionStyles.section, styles.placeholders]}>
    <CardPlaceholder style={styles.card} />
    <CardPlaceholder style={styles.card} />
  </View>
);

const styles = StyleSheet.create({
  titles: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    paddingHorizontal: ratioW(16),
  },
  title: { flex: 1 },
  all: { textDecorationLine: 'underline', color: CommonColors.jade_green },
  card: { width: ratioW(220) },
  placeholders: {
    flexDirection: 'row',
    gap: ratioW(12),
    paddingHorizontal: ratioW(16),
    overflow: 'hidden',
  },
});
