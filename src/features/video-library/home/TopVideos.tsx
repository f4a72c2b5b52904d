/*
 * Shows recommended video topics as a row of cards, with a shimmer as the placeholder. The paging
 * hook fetches the topics and supplies the row with its items, and a tap on a card opens the topic
 * by its link.
 */
import { StyleSheet, View } from 'react-native';

import { GlobalImage } from '#/components/loaders/GlobalImage';
import { Shimmer } from '#/components/loaders/Shimmer';
import { usePictureWatch } from '#/components/loaders/use-picture-watch';
import { PagedRow } from '#/components/paged-list/PagedRow';
import { usePages } from '#/components/paged-list/use-pages';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { requestTopVideo } from '#/features/videos/actions';
import type { RecommendedTopic } from '#/features/videos/records';
import { navigate } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** The topics that the server recommends. */
export function TopVideos() {
  const pages = usePages(requestTopVideo, {
    // The braces are a function body, not an object, so this returns undefined and the request
    // carries no data.
    dataOf: () => {},
    // An empty reply becomes an empty list, so the mapping below always has an array to work on.
    read: (reply) => ({ items: reply ?? [] }),
    // The link identifies a topic, both for the paging and as the React key of its card, so it has
    // to be unique within the row.
    idOf: ({ link }) => link,
  });
  return (
    <PagedRow pages={pages} placeholder={<Shimmer style={styles.placeholder} />}>
      {pages.items.map((topic) => (
        <TopicCard key={topic.link} topic={topic} />
      ))}
    </PagedRow>
  );
}

/**
 * The title falls back to an empty string, since it is also passed on to the topic's screen.
 * Subtitle and thumbnail are tested with `!!`, because an empty string left over from `&&` would
 * be a bare text inside a view, which React Native doesn't allow. Without a thumbnail the
 * picture's box keeps its height and background, so all cards stay equally tall there.
 */
function TopicCard({
  topic: { link, title = '', sub_title, thumbnail },
}: {
  topic: RecommendedTopic;
}) {
  return (
    <Pressable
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
      <View style={styles.picture}>{!!thumbnail && <WatchedPicture uri={thumbnail} />}</View>
    </Pressable>
  );
}

/**
 * A component of its own, because a hook can't be called conditionally: this way the watch exists
 * only for cards that have a thumbnail.
 */
function WatchedPicture({ uri }: { uri: string }) {
  const watch = usePictureWatch('loading_image_top_library_video_screen', uri);
  return <GlobalImage source={{ uri }} alt="" contentFit="cover" style={styles.fill} {...watch} />;
}

/**
 * Shared by card and placeholder, so the width stays the same when the topics replace the shimmer.
 */
const CARD = { width: ratioW(300) };
const PICTURE = { height: ratioW(169), borderRadius: ratioW(16) };

const styles = StyleSheet.create({
  card: { ...CARD, gap: ratioW(2) },
  subTitle: { color: CommonColors.jade_green },
  title: { color: CommonColors.text1 },
  picture: {
    ...PICTURE,
    marginTop: ratioW(6),
    backgroundColor: CommonColors.bg1,
    overflow: 'hidden',
  },
  fill: { flex: 1 },
  placeholder: { ...CARD, flexGrow: 0, height: ratioW(220) },
});
