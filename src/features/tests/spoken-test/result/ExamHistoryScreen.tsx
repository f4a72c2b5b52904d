import { useIsFocused } from '@react-navigation/native';
import { FlatList, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { Pressable } from '#/components/Pressable';
import { screen } from '#/components/screen';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { useLeaveOnce } from '#/hooks/leave-once';
import { navigate } from '#/services/navigation';
import { useReply } from '#/store/use-reply';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { getExamHistory, type ExamHistoryItem } from './requests';

/** Lists the spoken tests that the learner has taken. */
function ExamHistory() {
  // Reloads the list when the learner comes back, because they may have taken a test again.
  const { reply, frame } = useReply(getExamHistory, undefined, useIsFocused());
  const { paddingBottom } = useSafeAreaPadding();
  const tests = reply?.tests ?? [];

  const open = useLeaveOnce((summary_id: ExamHistoryItem['summary_id']) =>
    navigate(SCREEN_NAME.EXAM_RESULT_SCREEN, { summary_id }),
  );

  return (
    <View style={styles.screen}>
      <GlobalNewHeader
        title="Lịch sử kiểm tra"
        iconLeft={<Icon name="arrow-left" />}
        onPressLeft={useLeaveOnce(leaveScreen)}
      />
      <ScreenContent
        {...frame}
        isEmpty={!tests.length}
        emptyText="Bạn chưa làm bài kiểm tra nào."
        hasWayOut={false}
      >
        <FlatList
          data={tests}
          keyExtractor={({ summary_id }) => String(summary_id)}
          contentContainerStyle={[styles.list, { paddingBottom: paddingBottom + ratioW(16) }]}
          renderItem={({ item }) => <Test test={item} onPress={() => open(item.summary_id)} />}
        />
      </ScreenContent>
    </View>
  );
}

const Test = ({ test, onPress }: { test: ExamHistoryItem; onPress: () => void }) => (
  <Pressable style={styles.test} onPress={onPress}>
    <View style={styles.icon}>
      <Icon name="medal" color={CommonColors.jade_green} />
    </View>
    <View style={styles.texts}>
      <Text size={16} weight="semibold">
        {test.title}
      </Text>
      <Text size={12} style={styles.date}>
        {test.date}
      </Text>
    </View>
    <Icon name="right" size={ratioW(20)} color={CommonColors.gray4} />
  </Pressable>
);

export default screen(SCREEN_NAME.EXAM_HISTORY_SCREEN, ExamHistory);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white1 },
  list: { gap: ratioW(12), padding: ratioW(16) },
  test: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    padding: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: `0 2px 8px ${CommonColors.shadow4}`,
  },
  icon: {
    padding: ratioW(8),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.theme4,
  },
  texts: { flex: 1, gap: ratioW(2) },
  date: { color: CommonColors.gray4 },
});
