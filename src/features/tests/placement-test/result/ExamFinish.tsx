import { StatusBar } from 'expo-status-bar';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Gradient } from '#/components/graphics/Gradient';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { screen } from '#/components/screen';
import { ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { answersWith } from '#/features/onboarding/first-questions/legacy/answers';
import { sendOnboardingAnswer } from '#/features/onboarding/first-questions/legacy/requests';
import type { LearningPathResult } from '#/features/onboarding/first-questions/records';
import { saveDataLearningPath } from '#/features/onboarding/first-questions/store/actions';
import { useLeadOn } from '#/hooks/lead-on';
import { device } from '#/services/device-facts';
import { popTo, replace } from '#/services/navigation';
import { trackingScreen } from '#/services/tracking';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { summaryTestLevelAction, type LevelTestSummary, type LevelTestTurn } from '../requests';
import { SkillChart } from './SkillChart';

/**
 * The learner's onboarding answers, with the given level. `answer` is left out where the learner has given
 * none.
 */
const toldWith = (level?: string) =>
  answersWith(level).map(({ question_symbol, answer }) => ({
    question_symbol,
    answer: answer || undefined,
  }));

/** Shows the level that the test has found, then requests the learner's road for it. */
function ExamFinish({ device_id, turn_play, question_code }: LevelTestTurn) {
  const dispatch = useDispatch();
  const [request, isLoading] = useRequest(summaryTestLevelAction);
  const [send, isSending] = useRequest(sendOnboardingAnswer);
  const [summary, setSummary] = useState<LevelTestSummary | 'failed'>();
  const [path, setPath] = useState<{ value: LearningPathResult | null }>();

  const postOnboardingAnswerInfo = (level?: string) =>
    send({
      data: { ...device(), onboarding_answers: toldWith(level) },
      onSuccess: (value) => setPath({ value: value ?? null }),
      onFail: () => setSummary('failed'),
    });

  function load() {
    trackingScreen(SCREEN_TRACKING.TEST_FINISH);
    request({
      data: { device_id, turn_play, question_code },
      onSuccess: setSummary,
      onFail() {
        setSummary('failed');
        // The onboarding continues without a level.
        postOnboardingAnswerInfo();
      },
    });
  }
  const arrive = useEffectEvent(load);
  useEffect(() => arrive(), []);

  useLeadOn(!!path, () => {
    if (path) dispatch(saveDataLearningPath(path));
    replace(SCREEN_NAME.KNOWLEDGE_ASSESSMENT_SCREEN, { knowledge_next_stage: [] });
  });

  return (
    <View style={styles.screen}>
      <ScreenContent
        isLoading={isLoading || isSending || !summary || !!path}
        isFailed={summary === 'failed'}
        onReload={load}
        onLeave={() => popTo(SCREEN_NAME.QUESTION_LEVEL)}
      >
        {summary && summary !== 'failed' && (
          <Result
            summary={summary}
            onContinue={() => postOnboardingAnswerInfo(summary.convert_score?.level_route_symbol)}
          />
        )}
      </ScreenContent>
    </View>
  );
}

export default screen(SCREEN_NAME.EXAM_FINISH, ExamFinish, ['device_id']);

function Result({ summary, onContinue }: { summary: LevelTestSummary; onContinue: () => void }) {
  const { level = 'A1', improve_task: tasks = [] } = summary.convert_score ?? {};

  return (
    <ScrollView bounces={false} contentContainerStyle={useSafeAreaPadding()}>
      <StatusBar style="light" />
      <Gradient
        colors={[CommonColors.jade_green1, CommonColors.jade_green]}
        angle={180}
        style={styles.disc}
      />
      <Text accessibilityRole="header" size={20} weight="semibold" style={styles.title}>
        Bạn đang ở trình độ
      </Text>
      <View style={styles.badge}>
        <Text size={32} weight="bold" style={styles.level}>
          {level}
        </Text>
      </View>
      <View style={styles.card}>
        <Text size={16} weight="bold">
          Chi tiết kỹ năng của bạn
        </Text>
        <SkillChart summary={summary} />
        {tasks.length > 0 && (
          <>
            <View style={styles.separator} />
            <Text size={16} weight="bold">
              Để cải thiện trình độ bạn cần
            </Text>
          </>
        )}
        {tasks.map((task, index) => (
          <View key={index} style={styles.task}>
            <Icon name="check-circle" size={ratioW(20)} color={CommonColors.jade_green} />
            <Text size={14} style={styles.taskText}>
              {task}
            </Text>
          </View>
        ))}
      </View>
      <Pressable style={styles.link} onPress={onContinue}>
        <Text size={16} weight="semibold" style={styles.linkText}>
          Ấn để tiếp tục
        </Text>
      </Pressable>
    </ScrollView>
  );
}

const DISC = ratioW(900);
const BADGE = ratioW(104);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white1 },
  disc: {
    position: 'absolute',
    top: ratioW(300) - DISC,
    alignSelf: 'center',
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
  },
  title: { marginTop: ratioH(24), textAlign: 'center', color: CommonColors.white },
  badge: {
    alignSelf: 'center',
    minWidth: BADGE,
    height: BADGE,
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: ratioH(16),
    paddingHorizontal: ratioW(16),
    borderWidth: ratioW(6),
    borderRadius: BADGE / 2,
    borderColor: CommonColors.yellow2,
    backgroundColor: CommonColors.white,
  },
  level: { color: CommonColors.jade_green },
  card: {
    gap: ratioW(16),
    marginHorizontal: ratioW(16),
    padding: ratioW(16),
    borderRadius: ratioW(20),
    backgroundColor: CommonColors.white,
    boxShadow: `0 4px 16px ${CommonColors.shadow}`,
  },
  separator: { height: StyleSheet.hairlineWidth, backgroundColor: CommonColors.white4 },
  task: { flexDirection: 'row', gap: ratioW(10) },
  taskText: { flex: 1, lineHeight: ratioW(20), color: CommonColors.text2 },
  link: { alignSelf: 'center', marginVertical: ratioH(12), padding: ratioW(12) },
  linkText: { color: CommonColors.jade_green, textDecorationLine: 'underline' },
});
