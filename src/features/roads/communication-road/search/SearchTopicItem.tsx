/*
 * Draws a found topic as a card and hands the pick over to the road. The hand-over goes through
 * the store: a press dispatches a search id made from the topic's id and then opens the home
 * screen. The press is also reported to analytics, with the typed words if there are any. `CARD`
 * is shared with the result list, so that cards and placeholders have the same size.
 */
import { Keyboard, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Gradient } from '#/components/graphics/Gradient';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { updateSearchStatus } from '#/features/course/learn-feed/store/hand-overs';
import { Ground, Picture } from '#/platform/drawing/picture';
import { navigate } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { randomNewId } from '#/utils/timing';

import { Pictures } from '../pictures';
import type { TopicRecord } from '../road';
import { TopicBadge } from '../topics/TopicBadge';
import { SHADE } from '../topics/TopicHeader';
import { SEARCH_SCREEN, trackWords } from './tracking';

interface Props {
  item: TopicRecord;
  /**
   * The text in the search bar, which is used for analytics and not for marking matches. It may be
   * empty.
   */
  searchText: string;
}

/** A topic that the search has found. A press opens the road, which scrolls to the topic. */
export function SearchTopicItem({ item, searchText }: Props) {
  // `progress` gives one dot for each lesson. The dot is solid if the lesson is done, while false
  // and null both leave it faint. Without `progress` there are no dots.
  const { id, name, stage_name, thumbnail, progress, status } = item;
  const dispatch = useDispatch();

  const choose = () => {
    // Suggestions can be picked without typing, and then there are no words to report.
    if (searchText) trackWords(searchText);
    trackPress(SEARCH_SCREEN, 'situation', id);
    Keyboard.dismiss();
    // A plain id wouldn't change when the same topic is picked twice. The new id differs each time
    // and still ends in the topic's id, such as `_12` for topic 12. The dispatch comes before
    // navigation, so the pick is in place when the road opens.
    dispatch(updateSearchStatus({ data: { idSearch: randomNewId(id) } }));
    // Lets the text field get its blur event before the screen closes.
    setTimeout(() => navigate(SCREEN_NAME.HOME_SCREEN));
  };

  return (
    <Pressable activeOpacity={0.8} style={styles.card} onPress={choose}>
      <Ground source={Pictures.img_bg_item_learn} style={styles.background} />
      <Picture source={thumbnail} style={styles.thumbnail} />
      <Gradient colors={SHADE} style={styles.texts}>
        <Text numberOfLines={1} size={10} weight="medium" style={styles.stage}>
          {stage_name?.trim().toUpperCase()}
        </Text>
        <Text
          numberOfLines={2}
          adjustsFontSizeToFit
          size={15}
          weight="semibold"
          style={styles.name}
        >
          {name}
        </Text>
        <View style={styles.dots}>
          {progress?.map((isDone, index) => (
            <View key={index} style={[styles.dot, isDone && styles.done]} />
          ))}
        </View>
      </Gradient>
      {status === 'UPCOMING' && <TopicBadge status={status} />}
    </Pressable>
  );
}

/** The size of a card, and of its placeholder while the search is loading. */
export const CARD = { width: ratioW(351), height: ratioW(97) } as const;

/**
 * The widths depend on each other: before scaling, the texts take 254 and the thumbnail 97,
 * together the card's 351. The background is 160 high and the card 97, so `overflow` cuts off its
 * lower part as well as the corners of the pictures. `CARD` must be declared above this, because
 * it is spread as the module loads.
 */
const styles = StyleSheet.create({
  card: {
    ...CARD,
    borderRadius: ratioW(16),
    overflow: 'hidden',
    // Keeps the white texts readable until the picture has loaded.
    backgroundColor: CommonColors.jade_green2,
  },
  background: { position: 'absolute', top: 0, width: ratioW(351), height: ratioW(160) },
  thumbnail: { position: 'absolute', right: 0, width: ratioW(97), height: ratioW(97) },
  texts: {
    width: ratioW(254),
    height: '100%',
    justifyContent: 'center',
    paddingHorizontal: ratioW(16),
  },
  stage: { maxWidth: ratioW(180), color: CommonColors.white, opacity: 0.5 },
  name: { color: CommonColors.white },
  dots: { flexDirection: 'row', gap: ratioW(6), marginTop: ratioW(12) },
  dot: {
    width: ratioW(10),
    height: ratioW(10),
    borderRadius: ratioW(5),
    backgroundColor: 'rgba(255, 255, 255, 0.3)',
  },
  done: { backgroundColor: CommonColors.white },
});
