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
  /** The latest page of topics. Absent until the first page has loaded. */
  latest?: AITopicListReply;
  /** Called with the distance of the search field from the top of the list, each time it changes. */
  onSearchPlace: (top: number) => void;
}

/**
 * The top of the tutor's home: the role-play worlds, the search field, and the banner that invites the
 * learner to create a situation. It scrolls with the topics below.
 */
export function HomeHeader({ latest, onSearchPlace }: Props) {
  const paddingTop = useNavPadding();
  return (
    <View>
      {/* Measures what is above the search field, not the field itself, because browsers call `onLayout`
          when a view's size changes, but not when only its position changes. */}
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
    // Reserves room for the texts, so that nothing moves when they arrive.
    minHeight: ratioW(68),
    marginTop: ratioW(12),
    marginHorizontal: ratioW(16),
  },
  name: { lineHeight: ratioW(28) },
  line: { lineHeight: ratioW(20), color: CommonColors.text8 },
});
