import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { GradientText } from '#/components/graphics/GradientText';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { updateSearchStatus } from '#/features/course/learn-feed/store/hand-overs';
import { updateBranchType } from '#/features/course/learn-feed/store/road-actions';
import { Image } from '#/platform/drawing/image';
import { navigate } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { randomNewId } from '#/utils/timing';

import type { SuggestedTopic } from '../requests';

interface Props {
  data: SuggestedTopic;
  /** Closes the window that this row is in. */
  hide: () => void;
}

/** A topic that helps to unlock a test. Its button opens the communication road at this topic. */
export function NeedingTopicItem({ data: { topic_id, name, thumbnail }, hide }: Props) {
  const dispatch = useDispatch();

  function start() {
    hide();
    dispatch(updateBranchType({ branch_type: 'GIAO_TIEP' }));
    dispatch(updateSearchStatus({ data: { idSearch: randomNewId(topic_id) } }));
    // Lets the window begin to close before the screen changes.
    setTimeout(() => navigate(SCREEN_NAME.HOME_SCREEN));
  }

  return (
    <View style={styles.row}>
      <Image source={thumbnail} style={styles.thumbnail} />
      <View style={styles.texts}>
        <Text size={10} weight="medium" style={styles.label}>
          Tình huống
        </Text>
        <Text numberOfLines={2} size={14} weight="semibold" style={styles.name}>
          {name}
        </Text>
      </View>
      <Pressable style={styles.button} onPress={start}>
        <GradientText colors={GREEN} size={12} weight="semibold">
          Bắt đầu
        </GradientText>
      </Pressable>
    </View>
  );
}

const GREEN = [CommonColors.jade_green, CommonColors.jade_green1];

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(8),
    width: ratioW(295),
    height: ratioW(65),
    paddingHorizontal: ratioW(8),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.gray16,
  },
  thumbnail: { width: ratioW(48), height: ratioW(48), borderRadius: ratioW(8) },
  texts: { flex: 1 },
  label: { letterSpacing: 1.5, textTransform: 'uppercase', color: CommonColors.text8 },
  name: { lineHeight: ratioW(18) },
  button: {
    paddingVertical: ratioW(6),
    paddingHorizontal: ratioW(12),
    borderWidth: 1,
    borderColor: CommonColors.jade_green,
    borderRadius: ratioW(16),
  },
});
