import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { Text } from '#/components/Text';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import { Pictures } from '../pictures';

interface Props {
  correctAnswerNumber: number;
  totalAnswer: number;
  onClose: () => void;
}

function praiseFor(right: number, total: number) {
  if (!right) return ['Thử lại nhé', 'Cố phát âm to và rõ hơn nha'];
  if (right < total) return ['Chúc mừng bạn', 'trả lời thành công'];
  return ['Thật tuyệt vời', 'Bạn đã trả lời thành công'];
}

/** Shows how many answers were right. The header gets more festive with more right answers. */
export function SummaryHeader({ correctAnswerNumber: right, totalAnswer: total, onClose }: Props) {
  const paddingTop = useNavPadding();
  const [title, subtitle] = praiseFor(right, total);

  return (
    <View style={[styles.header, { paddingTop }]}>
      {useIsFocused() && <StatusBar style="light" />}
      <Image
        source={right > 0 ? Pictures.bg_talk_won : Pictures.bg_talk_end}
        contentFit="cover"
        contentPosition="bottom"
        style={StyleSheet.absoluteFill}
        aria-hidden
      />
      {right > 0 && right >= total && (
        <>
          <Image
            source={Pictures.img_garland}
            style={[styles.garland, { top: paddingTop }]}
            aria-hidden
          />
          <Image
            source={Pictures.img_firework}
            style={[styles.firework, styles.left]}
            aria-hidden
          />
          <Image
            source={Pictures.img_firework}
            style={[styles.firework, styles.right]}
            aria-hidden
          />
        </>
      )}
      <View style={styles.buttons}>
        <HeaderIcon icon={CLOSE} label="Đóng" onPress={onClose} />
      </View>
      <Text role="heading" size={28} weight="bold" style={styles.text}>
        {title}
      </Text>
      <Text size={16} weight="medium" style={styles.text}>
        {subtitle}
      </Text>
      <Text size={20} weight="semibold" style={[styles.text, styles.count]}>
        <Text size={48} weight="bold" style={styles.figures}>
          {`${right}/${total}`}
        </Text>
        {' câu'}
      </Text>
    </View>
  );
}

const CLOSE = <Icon name="x" size={ratioW(24)} color={CommonColors.white} />;

const styles = StyleSheet.create({
  header: { alignItems: 'center', minHeight: ratioW(290), paddingBottom: ratioW(56) },
  garland: { position: 'absolute', width: '100%', height: ratioW(56) },
  firework: { position: 'absolute', width: ratioW(84), height: ratioW(84) },
  left: { left: ratioW(14), bottom: ratioW(72) },
  right: { right: ratioW(14), bottom: ratioW(100) },
  buttons: {
    flexDirection: 'row',
    alignSelf: 'stretch',
    alignItems: 'center',
    height: ratioW(56),
    marginBottom: ratioW(12),
    paddingHorizontal: ratioW(16),
  },
  text: { paddingHorizontal: ratioW(24), textAlign: 'center', color: CommonColors.white },
  count: { marginTop: ratioW(4) },
  figures: { color: CommonColors.yellow },
});
