import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import { OwnSituationBanner } from './OwnSituationBanner';
import { QuiboWorldTab } from './QuiboWorldTab';
import type { AITopicListReply } from './requests';
import { SearchQuiboButton } from './SearchQuiboButton';

interface Props {
  /** Nothing before the first page. */
  latest?: AITopicListReply;
  /** Told again whenever something above the field grows. */
  onSearchPlace: (top: number) => void;
}

/** What stands above the topics, and scrolls with them. */
export function HomeHeader({ latest, onSearchPlace }: Props) {
  const paddingTop = useNavPadding();
  return (
    <View>
      {/* Browsers tell of a new size only: not the field's own place, but what is above it. */}
      <View
        style={[styles.above, { paddingTop }]}
        onLayout={({ nativeEvent }) => onSearchPlace(nativeEvent.layout.height)}
      >
        <QuiboWorldTab latest={latest} />
        <View style={styles.title}>
          {latest && (
            <>
              <Text role="heading" size={24} weight="semibold" style={styles.name}>
                {latest.product_name}
              </Text>
              <Text size={14} style={styles.line}>
                Môi trường giao tiếp đầu tiên thực hành với AI 200+ tình huống nhập vai
              </Text>
            </>
          )}
        </View>
      </View>
      <SearchQuiboButton />
      <OwnSituationBanner texts={latest?.personalized_gpt_topic_block} />
    </View>
  );
}

const styles = StyleSheet.create({
  above: { paddingBottom: 15 },
  title: {
    // As high as its texts, so that nothing moves when they come.
    minHeight: ratioW(68),
    marginTop: ratioW(12),
    marginHorizontal: ratioW(16),
  },
  name: { lineHeight: ratioW(28) },
  line: { lineHeight: ratioW(20), color: CommonColors.text8 },
});
