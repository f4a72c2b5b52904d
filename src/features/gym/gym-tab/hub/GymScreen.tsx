import { ScrollView, StyleSheet, View } from 'react-native';

import { BrokenPage } from '#/components/failures/BrokenPage';
import { GlobalErrorBoundries } from '#/components/failures/GlobalErrorBoundries';
import { ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize, useNavPadding } from '#/theme/sizes';

import { DeepSkills } from '../courses/DeepSkills';
import { Cart } from './Cart';
import { ToolCard } from './ToolCard';
import { useHub } from './use-hub';

/** The Gym tab, with courses and tools for self-study. */
export default function GymScreen() {
  const paddingTop = useNavPadding() + ratioW(16);
  const { hub, isLoading, isFailed, load } = useHub();

  return (
    <View style={styles.screen}>
      <ScreenContent isFailed={isFailed} onReload={load} hasWayOut={false}>
        <ScrollView
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[styles.content, { paddingTop }]}
        >
          <GlobalErrorBoundries fallBackComponent={BrokenPage}>
            <Heading text="Môi trường thực hành" />
            <Cart />
            <DeepSkills data={hub?.course_foundation} isLoading={isLoading} />
            <Heading text="Thư viện kĩ năng" />
          </GlobalErrorBoundries>
          <View style={styles.tools}>
            {hub?.entertainment_library?.data?.map((item, index) => (
              <ToolCard key={`${index} ${item.id}`} item={item} isLoading={isLoading} />
            ))}
          </View>
        </ScrollView>
      </ScreenContent>
    </View>
  );
}

const Heading = ({ text }: { text: string }) => (
  <Text role="heading" size={20} weight="bold" style={styles.heading}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  content: { paddingBottom: CommonSize.bottomTabHeight + ratioW(100) },
  heading: { marginHorizontal: ratioW(16) },
  tools: { gap: ratioW(16), marginTop: ratioW(16) },
});
