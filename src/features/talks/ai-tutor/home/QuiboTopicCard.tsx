import { StyleSheet, View } from 'react-native';

import { Gradient } from '#/components/graphics/Gradient';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { DD_RUM_SERVICE } from '#/constants/tracking';
import { monitoring } from '#/services/monitoring';
import { navigate } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { absoluteStyle } from '#/theme/sizes';
import { snakeCaseContent } from '#/utils/texts';

import { DifficultyMarks } from '../DifficultyMarks';
import { VIEW } from '../shared-picture/flight';
import { SharedPicture } from '../shared-picture/SharedPicture';
import type { ListedTopic } from './logic/topic-rows';
import { STATE_ITEM, TagBadge } from './TagBadge';
import { TrackedImage } from './TrackedImage';

const LOADING = 'loading_image_home_ai_screen';
const loading = { service: DD_RUM_SERVICE.IMAGE, interaction_flow: LOADING, source: 'api' };
const CLICK = 'click_quibo_from_list';

interface Props {
  item: ListedTopic;
  onOpen: () => void;
}

/** A situation on the tutor's home. When the learner opens it, its picture moves into the outline. */
export function QuiboTopicCard({ item, onOpen }: Props) {
  const { id, title = '', thumbnail, tag, entry_status } = item;

  function open() {
    onOpen();
    navigate(SCREEN_NAME.SITUATION_OUTLINE, { item });
    trackPress(SCREEN_TRACKING.HOME_AI, snakeCaseContent(title) ?? '');
    monitoring.addAction(CLICK, {
      title,
      id,
      service: DD_RUM_SERVICE.QUIBO_GPT,
      interaction_flow: CLICK,
    });
  }

  return (
    <Pressable
      label={[title, tag && STATE_ITEM[tag]?.title].filter(Boolean).join(', ')}
      activeOpacity={0.8}
      disabled={tag === 'UPCOMING'}
      style={styles.card}
      onPress={open}
    >
      <SharedPicture id={id} stand="card" uri={thumbnail} style={styles.picture}>
        <TrackedImage
          source={thumbnail}
          style={styles.image}
          contentFit="cover"
          contentPosition={VIEW}
          onLoadStart={() => monitoring.startAction(LOADING, loading)}
          onLoadEnd={() => monitoring.stopAction(LOADING, loading)}
          onError={() =>
            monitoring.addError(LOADING, { ...loading, message: 'image_error', url: thumbnail })
          }
        />
      </SharedPicture>
      <Gradient colors={SHADE} locations={[0.4, 0.8]} angle={180} style={styles.texts}>
        <View style={styles.difficulty}>
          <Text size={8} style={styles.text}>
            Độ khó
          </Text>
          <DifficultyMarks {...item} size={9} />
        </View>
        <View style={styles.line} />
        <View style={styles.title}>
          <Text size={12} numberOfLines={2} style={[styles.text, styles.name]}>
            {title}
          </Text>
          {entry_status === 'OPEN' && (
            <Icon name="unlock" size={ratioW(14)} color={CommonColors.white} />
          )}
        </View>
      </Gradient>
      <TagBadge tag={tag} />
    </Pressable>
  );
}

const SHADE = ['rgba(13, 18, 28, 0)', '#0D121C'];

/** The size and shape of a card and of its placeholder. */
export const CARD = {
  width: ratioW(169),
  height: ratioW(200),
  borderRadius: ratioW(12),
} as const;

const styles = StyleSheet.create({
  card: { ...CARD, boxShadow: '5px 6px 14px rgba(255, 168, 0, 0.18)' },
  picture: {
    position: 'absolute',
    ...absoluteStyle,
    borderRadius: CARD.borderRadius,
    backgroundColor: 'rgba(191, 191, 191, 0.8)',
  },
  image: { flex: 1 },
  texts: { flex: 1, justifyContent: 'flex-end', borderRadius: CARD.borderRadius },
  text: { color: CommonColors.white },
  difficulty: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(4),
    paddingHorizontal: ratioW(12),
  },
  line: {
    height: 1,
    marginTop: ratioW(6),
    marginHorizontal: ratioW(12),
    backgroundColor: CommonColors.white_02,
  },
  title: {
    height: ratioW(40),
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(4),
    paddingHorizontal: ratioW(12),
  },
  name: { flexShrink: 1, lineHeight: ratioW(16) },
});
