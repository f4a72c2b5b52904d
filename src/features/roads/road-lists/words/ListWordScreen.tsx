import { StatusBar } from 'expo-status-bar';
import { FlatList, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Gradient } from '#/components/graphics/Gradient';
import { Shimmer } from '#/components/loaders/Shimmer';
import { screen } from '#/components/screen';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { WordFinishItem } from '#/features/lessons/lesson-results/components/WordFinishItem';
import { useLessonContent } from '#/features/lessons/lesson-base/lesson-content';
import { BackArrow } from '#/features/study/study-outline/BackArrow';
import { Image } from '#/platform/drawing/image';
import { navigate, type RouteParams } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useNavPadding, useSafeAreaPadding } from '#/theme/sizes';

import { Pictures } from '../pictures';
import { MemoryLabel } from './MemoryLabel';
import { requestVocabOutline, type VocabOutline } from './requests';

type Params = RouteParams[typeof SCREEN_NAME.LIST_WORD_SCREEN];

/** Shows a level's words, and how well each is remembered, before the lesson begins. */
function WordList({ data: { level_id, ...transition } }: Params) {
  const { lesson, isLoading, isFailed, handleInitData } = useLessonContent(
    requestVocabOutline,
    { level_id: level_id || 1 },
    (reply): VocabOutline => reply ?? {},
  );
  const { name, vocabs, is_continue } = lesson ?? {};
  const { paddingBottom } = useSafeAreaPadding();

  return (
    <View style={styles.screen}>
      <StatusBar style="light" />
      <Gradient
        angle={160}
        colors={[CommonColors.jade_green1, CommonColors.jade_green5]}
        style={[styles.header, { paddingTop: useNavPadding() }]}
      >
        <BackArrow onLeave={leaveScreen} />
        <Image
          source={Pictures.img_interest_words}
          contentFit="contain"
          style={styles.character}
          aria-hidden
        />
        <View style={styles.texts}>
          <Text size={12} weight="semibold" style={styles.caption}>
            BÀI HỌC
          </Text>
          {isLoading ? (
            <Shimmer style={styles.nameBone} />
          ) : (
            <Text
              accessibilityRole="header"
              size={20}
              weight="bold"
              numberOfLines={2}
              style={styles.name}
            >
              {lesson && (name || "What's your favorite film?")}
            </Text>
          )}
        </View>
      </Gradient>
      <View style={styles.body}>
        <ScreenContent
          isLoading={isLoading}
          isFailed={isFailed}
          hasWayOut={false}
          waiting={<Bones />}
          onReload={handleInitData}
        >
          <FlatList
            data={vocabs}
            contentContainerStyle={styles.list}
            showsVerticalScrollIndicator={false}
            renderItem={({ item: { word, meaning, audio, status } }) => (
              <View style={styles.row}>
                <WordFinishItem
                  data={{ word_data: { word, meaning_vi: meaning, audio } }}
                  right={<MemoryLabel status={status} />}
                />
              </View>
            )}
          />
        </ScreenContent>
      </View>
      <View style={[styles.footer, { paddingBottom: paddingBottom + ratioW(16) }]}>
        <GlobalButton
          isLinear
          useShadow
          text={is_continue ? 'Tiếp tục' : 'Bắt đầu'}
          onPress={() => navigate(SCREEN_NAME.TRANSITION_SCREEN, transition)}
        />
      </View>
    </View>
  );
}

export default screen(SCREEN_NAME.LIST_WORD_SCREEN, WordList, ['data']);

const BONES = 5;

const Bones = () => (
  <View role="progressbar" aria-label="Đang tải" style={styles.list}>
    {Array.from({ length: BONES }, (_, row) => (
      <View key={row} style={styles.row}>
        <Shimmer style={styles.bone} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  header: { height: ratioH(200) },
  // Puts the name at the bottom of the header. The back arrow is at its top.
  texts: { flex: 1, justifyContent: 'flex-end', padding: ratioW(16), gap: ratioH(4) },
  character: {
    position: 'absolute',
    right: ratioW(8),
    bottom: 0,
    width: ratioW(150),
    height: ratioW(110),
  },
  caption: { color: CommonColors.white, opacity: 0.8 },
  name: { maxWidth: ratioW(200), color: CommonColors.white },
  nameBone: { flex: 0, width: ratioW(180), height: ratioW(24) },
  body: { flex: 1 },
  // The padding lets the last word scroll clear of the button.
  list: { paddingHorizontal: ratioW(16), paddingBottom: 100 },
  row: { minHeight: 80, justifyContent: 'center' },
  bone: { flex: 0, height: 56, backgroundColor: CommonColors.white5 },
  footer: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: 'center',
    paddingTop: ratioW(12),
    backgroundColor: CommonColors.white,
  },
});
