import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { Image } from '#/platform/drawing/image';
import { navigate } from '#/services/navigation';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { CommonSize, useSafeAreaPadding } from '#/theme/sizes';

import { Pictures } from '../pictures';

const TITLES = ['Học thêm cụm từ', 'Học nghe hiểu', 'Học thêm IPA'] as const;
const SUBTITLE = 'Để nhanh chóng nâng cao cấp độ từ vựng, cải thiện kỹ năng nghe đọc';

/** Shows the missions that the next stage adds, one after another. */
export default function StageMission() {
  const insets = useSafeAreaPadding();
  const selectedIndex = useSelector(({ stage }) => stage.selectedStageIndex);
  const titles = selectedIndex === 1 ? TITLES.slice(0, 1) : TITLES;
  const pager = useRef<ScrollView>(null);
  const [count, setCount] = useState(1);

  const goOn = () => {
    if (count === titles.length) {
      navigate(SCREEN_NAME.ROUTE_RATING);
      return;
    }
    pager.current?.scrollTo({ x: CommonSize.srcWidth * count, animated: true });
    setCount(count + 1);
  };

  return (
    <View style={[styles.screen, insets]}>
      <Text accessibilityRole="header" size={24} weight="bold" style={styles.heading}>
        Nhiệm vụ chặng {(selectedIndex ?? 0) + 1}
      </Text>
      <ScrollView
        ref={pager}
        horizontal
        scrollEnabled={false}
        showsHorizontalScrollIndicator={false}
      >
        {titles.map((title) => (
          <View key={title} style={styles.card}>
            <Image source={Pictures.vectorMission} style={styles.picture} contentFit="contain" />
            <Text size={20} weight="semibold" style={styles.title}>
              {title}
            </Text>
            <Text size={16} style={styles.subtitle}>
              {SUBTITLE}
            </Text>
          </View>
        ))}
      </ScrollView>
      <GlobalButton isLinear text="Tiếp tục" containerStyle={styles.button} onPress={goOn} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  heading: { marginTop: ratioH(48), textAlign: 'center' },
  card: {
    width: CommonSize.srcWidth,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: ratioW(32),
  },
  picture: { width: ratioW(280), height: ratioW(206) },
  title: { marginTop: ratioW(24), textAlign: 'center' },
  subtitle: {
    marginTop: ratioW(8),
    lineHeight: ratioW(24),
    color: CommonColors.text2,
    textAlign: 'center',
  },
  button: { alignSelf: 'center', marginBottom: ratioH(48) },
});
