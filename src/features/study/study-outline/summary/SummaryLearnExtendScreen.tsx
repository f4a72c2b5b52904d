import { Image } from 'expo-image';
import { useEffect } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Images } from '#/assets/images';
import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { screen } from '#/components/screen';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { openGuidedPractice } from '#/features/course/learn-feed/guided-practice';
import { ResultFooter } from '#/features/lessons/lesson-results/components/ResultFooter';
import { WordFinishItem } from '#/features/lessons/lesson-results/components/WordFinishItem';
import type { ExtendedLessonParams } from '#/features/lessons/lesson-results/route-params';
import { useLessonContent } from '#/features/lessons/lessons/lesson-content';
import { useLeaveOnce } from '#/hooks/leave-once';
import { openLearnHome, replace } from '#/services/navigation';
import { reloadRoad } from '#/store/flags';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import type { ComingLesson, ExtendedLessonResult } from '../records';
import { requestLessonExtendResult } from '../requests';

function openNext(next: ComingLesson = {}) {
  const { type, lesson_id, has_outline } = next;
  if (type === 'DELIBERATE_PRACTICE') openGuidedPractice(next);
  else if (!lesson_id) openLearnHome();
  else replace(has_outline ? SCREEN_NAME.OUTLINE_SCREEN : SCREEN_NAME.STUDY_SCREEN, { lesson_id });
}

/** The end of a lesson's extended part: the phrases that it has taught, and the next lesson. */
function Summary({ lesson_id, turn_play }: ExtendedLessonParams) {
  const dispatch = useDispatch();
  const { lesson, isLoading, isFailed, handleInitData } = useLessonContent(
    requestLessonExtendResult,
    { lesson_id, turn_play },
    (reply: ExtendedLessonResult = {}) => reply,
  );
  const close = useLeaveOnce(leaveScreen);
  const goOn = useLeaveOnce(() => openNext(lesson?.next_lesson));

  useEffect(() => void dispatch(reloadRoad()), [dispatch]);

  return (
    <View style={styles.screen}>
      <ScreenContent isLoading={isLoading} isFailed={isFailed} onReload={handleInitData}>
        <GlobalNewHeader iconLeft={<Icon name="x" />} labelLeft="Đóng" onPressLeft={close} />
        {lesson?.phrases?.length ? <Phrases phrases={lesson.phrases} /> : <NoPhrases />}
        <ResultFooter text="Tiếp tục" onPress={goOn} />
      </ScreenContent>
    </View>
  );
}

export default screen(SCREEN_NAME.SUMMARY_LEARN_EXTEND_SCREEN, Summary, ['lesson_id']);

const Phrases = ({ phrases }: Required<Pick<ExtendedLessonResult, 'phrases'>>) => (
  <>
    <Text role="heading" size={22} weight="bold" style={styles.title}>
      Các cụm bạn đã học xong
    </Text>
    <FlatList
      data={phrases}
      renderItem={({ item: { word_data: { word, word_vi, audio } = {} } }) => (
        <WordFinishItem
          data={{ word_data: { word, meaning_vi: word_vi, audio } }}
          right={<Icon name="check-circle" size={ratioW(22)} color={CommonColors.jade_green} />}
        />
      )}
      ItemSeparatorComponent={Rule}
      contentContainerStyle={styles.list}
      bounces={false}
      showsVerticalScrollIndicator={false}
    />
  </>
);

const Rule = () => <View style={styles.rule} />;

const NoPhrases = () => (
  <View style={styles.nothing}>
    <View style={[styles.disc, styles.outer]}>
      <View style={[styles.disc, styles.inner]}>
        <Image source={Images.img_words_learned} style={styles.picture} aria-hidden />
      </View>
    </View>
    <Text role="heading" size={22} weight="bold" style={styles.text}>
      Làm tốt lắm bạn ơi
    </Text>
    <Text size={16} style={[styles.text, styles.advice]}>
      Chăm chỉ ôn tập để thành thạo các cụm đã học bạn nha!
    </Text>
  </View>
);

const round = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  title: { marginHorizontal: ratioW(24), marginBottom: ratioH(8), lineHeight: ratioW(32) },
  list: { paddingHorizontal: ratioW(24), paddingBottom: ratioH(16) },
  rule: { height: 1, backgroundColor: CommonColors.gray15 },
  nothing: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioH(8),
    paddingHorizontal: ratioW(32),
  },
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: CommonColors.theme3 },
  outer: { ...round(ratioW(240)), marginBottom: ratioH(16), opacity: 0.9 },
  inner: { ...round(ratioW(184)), backgroundColor: CommonColors.white },
  picture: { width: ratioW(196), height: ratioW(128) },
  text: { textAlign: 'center' },
  advice: { lineHeight: ratioW(24), color: CommonColors.text8 },
});
