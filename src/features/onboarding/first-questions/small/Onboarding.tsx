import { StatusBar } from 'expo-status-bar';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BrokenPage } from '#/components/failures/BrokenPage';
import { GlobalErrorBoundries } from '#/components/failures/GlobalErrorBoundries';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { leaveScreen } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { hitSlop, useSafeAreaPadding } from '#/theme/sizes';

const OPTIONS = 4;

interface SelectionProps {
  element: { selected: boolean };
  index: number;
  callBackSelected: (element: { selected: boolean }, index: number) => void;
}

const Selection = ({ element, index, callBackSelected }: SelectionProps) => (
  <Pressable
    role="radio"
    checked={element.selected}
    style={[styles.card, element.selected && styles.selected]}
    onPress={() => callBackSelected(element, index)}
  >
    <Text size={16} weight="semibold">
      Mới bắt đầu
    </Text>
  </Pressable>
);

/**
 * An early version of the level question. Choosing an answer only highlights it. The learner leaves with the
 * arrow or the phone's Back button.
 */
export default function Onboarding() {
  const [chosen, setChosen] = useState<number>();

  return (
    <View style={[styles.screen, useSafeAreaPadding()]}>
      <StatusBar style="dark" />
      <View style={styles.track}>
        <View style={styles.fill} />
      </View>
      <Pressable label="Quay lại" hitSlop={hitSlop} style={styles.back} onPress={leaveScreen}>
        <Icon name="left" size={ratioW(24)} color={CommonColors.gray12} />
      </Pressable>
      <Text accessibilityRole="header" size={24} weight="bold" style={styles.question}>
        Bạn đang ở trình độ nào?
      </Text>
      <GlobalErrorBoundries fallBackComponent={BrokenPage}>
        <View style={styles.options}>
          {Array.from({ length: OPTIONS }, (_, index) => (
            <Selection
              key={index}
              element={{ selected: index === chosen }}
              index={index}
              callBackSelected={(_element, place) => setChosen(place)}
            />
          ))}
        </View>
      </GlobalErrorBoundries>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  track: { height: 4, backgroundColor: CommonColors.white1 },
  fill: { width: '40%', height: '100%', backgroundColor: CommonColors.jade_green },
  back: { alignSelf: 'flex-start', margin: ratioW(16) },
  question: { paddingHorizontal: ratioW(24), textAlign: 'center' },
  options: {
    flex: 1,
    justifyContent: 'flex-end',
    gap: ratioW(12),
    padding: ratioW(24),
    paddingBottom: ratioH(32),
  },
  card: {
    minHeight: ratioW(64),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: ratioW(16),
    borderColor: CommonColors.white1,
    backgroundColor: CommonColors.white,
  },
  selected: {
    borderColor: CommonColors.B_W,
    backgroundColor: '#F2FBF9',
    boxShadow: '0 4px 12px rgba(37, 50, 85, 0.12)',
  },
});
