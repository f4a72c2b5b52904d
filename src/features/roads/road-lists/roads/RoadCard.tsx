import { StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Gradient } from '#/components/graphics/Gradient';
import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import type { Branch } from '#/features/course/learn-feed/store/branches';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  /** If the road has no id, the card announces that more roads will follow. */
  road: Partial<Branch>;
  isBusy: boolean;
  onPress: () => void;
}

/** A road with the learner's progress on it, and the button that switches to it. */
export function RoadCard({ road, isBusy, onPress }: Props) {
  const { branch_id, name, description, completed_level = 0, total_level = 0, is_continue } = road;
  if (!branch_id) return <ComingSoon />;
  const isDone = total_level > 0 && completed_level === total_level;

  return (
    <View style={styles.card}>
      <Text
        accessibilityRole="header"
        size={20}
        weight="bold"
        numberOfLines={2}
        style={styles.name}
      >
        {name}
      </Text>
      <Text size={14} weight="semibold" style={styles.count}>
        {`${completed_level}/${total_level} bài`}
      </Text>
      {isDone ? (
        <View style={styles.done}>
          <Icon name="check-circle" size={ratioW(20)} color={CommonColors.green4} />
          <Text size={14} weight="bold" style={styles.doneText}>
            ĐÃ HOÀN THÀNH
          </Text>
        </View>
      ) : (
        <Progress share={total_level && completed_level / total_level} />
      )}
      <View style={styles.about}>
        <Text size={14} numberOfLines={6} style={styles.description}>
          {description}
        </Text>
      </View>
      <GlobalButton
        isLinear
        text={isDone ? 'Học lại' : is_continue === false ? 'Bắt đầu' : 'Tiếp tục'}
        isLoading={isBusy}
        containerStyle={styles.button}
        onPress={onPress}
      />
    </View>
  );
}

const ComingSoon = () => (
  <View style={[styles.card, styles.coming]}>
    <Icon name="clock" size={ratioW(40)} color={CommonColors.gray9} />
    <Text size={20} weight="bold" style={styles.grey}>
      Sắp ra mắt
    </Text>
    <Text size={14} style={[styles.grey, styles.centred]}>
      {'Chờ chúng mình cập nhật thêm những lộ trình mới nhé! '}
    </Text>
  </View>
);

/** A progress bar, with Quibo at the end of the filled part. */
const Progress = ({ share }: { share: number }) => (
  <View style={styles.track}>
    <Gradient
      colors={CommonColors.greenGradient}
      style={[styles.fill, { width: BAR * Math.min(share, 1) }]}
    />
    <Image
      source={Images.img_lumora}
      style={[styles.marker, { left: BAR * Math.min(share, 1) - MARKER / 2 }]}
      aria-hidden
    />
  </View>
);

const BAR = ratioW(256);
const MARKER = ratioW(32);

const styles = StyleSheet.create({
  card: {
    // Makes all cards as tall as the tallest. With `flex` instead, phones would give them no height at all.
    flexGrow: 1,
    alignItems: 'center',
    padding: ratioW(24),
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  coming: { justifyContent: 'center', gap: ratioW(12) },
  grey: { color: CommonColors.gray13 },
  centred: { textAlign: 'center' },
  name: { textAlign: 'center', color: CommonColors.blue1 },
  count: { marginTop: ratioW(4), color: CommonColors.text8 },
  done: { flexDirection: 'row', alignItems: 'center', gap: ratioW(8), marginTop: ratioW(12) },
  doneText: { color: CommonColors.green4 },
  track: {
    width: BAR,
    height: 10,
    marginVertical: ratioW(16),
    borderRadius: 5,
    backgroundColor: CommonColors.white5,
  },
  fill: { height: '100%', borderRadius: 5 },
  marker: { position: 'absolute', top: 5 - MARKER / 2, width: MARKER, height: MARKER },
  about: { flexGrow: 1, marginVertical: ratioW(16) },
  description: { textAlign: 'center', color: CommonColors.text2 },
  button: { width: '100%' },
});
