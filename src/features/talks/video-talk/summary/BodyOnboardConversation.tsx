import { ScrollView, StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { Text } from '#/components/Text';
import { FeastPicture } from '#/features/lessons/lesson-results/components/FeastPicture';
import { ResultFooter } from '#/features/lessons/lesson-results/components/ResultFooter';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';
import { colorOf } from './bands';
import type { ProduceVideoSummary } from './requests';

interface Props {
  data: ProduceVideoSummary;
  onNext: () => void;
}

/** The result of a talk in an onboarding lesson, with the button that continues the lesson. */
export function BodyOnboardConversation({ data, onNext }: Props) {
  const [sentences, pronunciation, time] = data.elements ?? [];

  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <FeastPicture style={styles.feast}>
          <Image source={Pictures.img_start1} style={[styles.star, styles.left]} aria-hidden />
          <Image source={Pictures.img_start2} style={[styles.star, styles.middle]} aria-hidden />
          <Image source={Pictures.img_start3} style={[styles.star, styles.right]} aria-hidden />
          <Image source={Images.img_welcome} style={styles.welcome} aria-hidden />
        </FeastPicture>
        <Text role="heading" size={26} weight="bold" style={styles.text}>
          Tuyệt vời!
        </Text>
        <Text size={16} weight="medium" style={styles.text}>
          Chúc mừng bạn vừa hoàn thành cuộc hội thoại đầu tiên 😃
        </Text>
        <View style={styles.tiles}>
          <ItemBodyOnboardConversation type="SENTENCE" element={sentences} />
          <ItemBodyOnboardConversation type="PRONUNCIATION" element={pronunciation} />
          <ItemBodyOnboardConversation type="TIME" element={time} />
        </View>
      </ScrollView>
      <ResultFooter text="Tiếp tục" onPress={onNext} />
    </View>
  );
}

interface ItemProps {
  type: Parameters<typeof colorOf>[0];
  element?: NonNullable<ProduceVideoSummary['elements']>[number];
}

/** One of the results. It is left out if the server doesn't send it. */
const ItemBodyOnboardConversation = ({ type, element }: ItemProps) =>
  element && (
    <View accessible style={styles.tile}>
      <Text size={11} weight="semibold" style={styles.category}>
        {element.category}
      </Text>
      <Text size={24} weight="bold" style={{ color: colorOf(type, element.result) }}>
        {element.result}
      </Text>
      <Text size={12} numberOfLines={2} style={styles.text}>
        {element.description}
      </Text>
    </View>
  );

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  content: { gap: ratioW(12), paddingBottom: ratioW(24) },
  feast: { height: ratioW(340), paddingBottom: ratioW(28) },
  welcome: { width: ratioW(228), height: ratioW(165) },
  star: { position: 'absolute' },
  left: { left: ratioW(64), bottom: ratioW(200), width: ratioW(64), height: ratioW(64) },
  middle: { bottom: ratioW(216), width: ratioW(84), height: ratioW(84) },
  right: { right: ratioW(64), bottom: ratioW(200), width: ratioW(64), height: ratioW(64) },
  text: { paddingHorizontal: ratioW(8), textAlign: 'center' },
  tiles: { flexDirection: 'row', gap: ratioW(8), marginTop: ratioW(12), padding: ratioW(16) },
  tile: {
    flex: 1,
    alignItems: 'center',
    gap: ratioW(4),
    paddingVertical: ratioW(14),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.gray3,
  },
  category: { textAlign: 'center', color: CommonColors.text8 },
});
