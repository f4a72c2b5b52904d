import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { TrickComponent } from './TrickComponent';

export interface ChunkingBreak {
  mascot_avatar?: string;
  description?: string;
  tip_title?: string;
  /** May contain markup. */
  tip_content?: string;
}

/** A break between two exercises, with a remark and a tip. */
export function ChunkingBreakScreen({ data, onNext }: { data: ChunkingBreak; onNext: () => void }) {
  useEndStudyView('chunking_break');
  const { paddingBottom } = useSafeAreaPadding();

  return (
    <View style={[styles.screen, { paddingBottom }]}>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <Image source={data.mascot_avatar} style={styles.mascot} contentFit="contain" />
        {!!data.description && (
          <View style={styles.remark}>
            <Text size={16} style={styles.text}>
              {data.description}
            </Text>
          </View>
        )}
        <TrickComponent data={{ title: data.tip_title, description: data.tip_content }} />
      </ScrollView>
      <GlobalButton isLinear text="Tiếp tục" containerStyle={styles.button} onPress={onNext} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  content: { padding: ratioW(16) },
  mascot: { width: ratioW(200), height: ratioW(200) },
  // Overlaps the lower right corner of the mascot.
  remark: {
    alignSelf: 'flex-end',
    width: ratioW(200),
    marginTop: -ratioW(96),
    marginBottom: ratioW(24),
    padding: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: `0 4px 16px ${CommonColors.shadow}`,
  },
  text: { lineHeight: ratioW(24), color: CommonColors.text1 },
  button: { alignSelf: 'stretch', width: 'auto', margin: ratioW(16) },
});
