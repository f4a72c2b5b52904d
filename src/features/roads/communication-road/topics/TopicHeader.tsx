import { StyleSheet, View } from 'react-native';

import { Gradient } from '#/components/graphics/Gradient';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { DD_RUM_SERVICE } from '#/constants/tracking';
import { Progress } from '#/features/course/learn-feed/components/Progress';
import { Ground, Picture } from '#/platform/drawing/picture';
import { monitoring } from '#/services/monitoring';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { absoluteStyle } from '#/theme/sizes';
import { twoDigits } from '#/utils/times';

import { Pictures } from '../pictures';
import type { TopicRow } from '../rows';
import { TopicBadge } from './TopicBadge';

const LOADING = 'loading_image_home_screen';
const step = { service: DD_RUM_SERVICE.IMAGE, interaction_flow: LOADING, source: 'api' };

interface Props {
  topic: TopicRow;
  isOpen: boolean;
  /** Whether the panel with the lessons is attached below. The lower corners are square then. */
  isJoined: boolean;
  onPress: () => void;
}

/** A topic's card on the road. Keep it light, because up to a hundred of them are rendered at once. */
export function TopicHeader({ topic, isOpen, isJoined, onPress }: Props) {
  const { name, level, thumbnail, status, progress } = topic;
  return (
    <Pressable
      expanded={isOpen}
      activeOpacity={1}
      style={[styles.card, isJoined && styles.joined]}
      onPress={onPress}
    >
      <Ground source={Pictures.img_bg_item_learn} style={styles.background} />
      <Picture
        source={thumbnail}
        style={styles.thumbnail}
        onLoadStart={() => monitoring.startAction(LOADING, step)}
        onLoad={({ source }) => {
          if (source.width) monitoring.stopAction(LOADING, step);
        }}
        onError={() =>
          monitoring.addError(LOADING, { ...step, message: 'image_error', url: thumbnail })
        }
      />
      <Gradient colors={SHADE} style={styles.texts}>
        <Text numberOfLines={3} size={16} weight="semibold" style={styles.name}>
          {name}
        </Text>
        {level && (
          <Text size={10} weight="semibold" style={styles.level}>
            {level}
          </Text>
        )}
        <TopicProgress flags={progress} />
      </Gradient>
      <TopicBadge status={status} />
    </Pressable>
  );
}

function TopicProgress({ flags = [] }: { flags?: (boolean | null)[] }) {
  const total = flags.length;
  const done = flags.filter(Boolean).length;
  const percent = total && Math.round((done / total) * 100);
  return (
    <View style={styles.progress}>
      {percent > 0 && (
        <Progress
          progress={percent}
          height={5}
          widthProgress={ratioW(104)}
          trackColor={CommonColors.white_02}
        />
      )}
      <Text size={12} weight="medium" style={styles.count}>
        {percent > 0 ? `${twoDigits(done)}/${twoDigits(total)}` : `${total} Bài học`}
      </Text>
    </View>
  );
}

/**
 * The gradient behind a card's white texts. It keeps them readable, and leaves the topic's picture clear.
 */
export const SHADE = [CommonColors.back2, CommonColors.transparent];

export const HEADER_HEIGHT = ratioW(135);

const styles = StyleSheet.create({
  card: {
    width: ratioW(351),
    height: HEADER_HEIGHT,
    borderTopLeftRadius: ratioW(16),
    borderTopRightRadius: ratioW(16),
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    overflow: 'hidden',
    backgroundColor: CommonColors.jade_green2,
  },
  joined: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  background: { position: 'absolute', ...absoluteStyle },
  thumbnail: { position: 'absolute', right: 0, width: ratioW(135), height: ratioW(135) },
  texts: { width: ratioW(300), height: '100%', paddingLeft: ratioW(14), justifyContent: 'center' },
  name: { maxWidth: ratioW(180), lineHeight: ratioW(20), color: CommonColors.white },
  level: {
    position: 'absolute',
    top: ratioW(20),
    left: ratioW(12),
    height: ratioW(18),
    paddingHorizontal: ratioW(6),
    borderRadius: ratioW(6),
    overflow: 'hidden',
    lineHeight: ratioW(18),
    color: CommonColors.white,
    backgroundColor: CommonColors.white_02,
  },
  progress: {
    position: 'absolute',
    left: ratioW(14),
    bottom: 20,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(8),
  },
  count: { lineHeight: ratioW(16), color: CommonColors.white },
});
