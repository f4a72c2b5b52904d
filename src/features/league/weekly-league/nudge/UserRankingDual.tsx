import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { showFailure } from '#/components/toasts/show-failure';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { updateLearnWithModal } from '#/features/course/retention/store/actions';
import { ResultFooter } from '#/features/lessons/lesson-results/components/ResultFooter';
import { Image } from '#/platform/drawing/image';
import { trackingScreen, trackPress } from '#/services/tracking';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioBelow189, ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';
import type { NudgeSummary } from '../records';
import { requestRemindFriend } from '../requests';
import { AvatarRow } from './AvatarRow';
import { ChartReminderFriend } from './ChartReminderFriend';
import { duelOf } from './duel';

interface Props {
  /** Absent until the server has answered. */
  summary?: NudgeSummary;
  onContinue: () => void;
}

/** Shown after a lesson that a friend has suggested. Compares the learner's score with the friend's. */
export function UserRankingDual({ summary, onContinue }: Props) {
  const dispatch = useDispatch();
  const duel = summary ? duelOf(summary, 'user') : [];

  useEffect(() => trackingScreen(SCREEN_TRACKING.NUDGE_FINISH), []);

  // Clears the flag of the friend's suggestion when the learner leaves this screen. Otherwise the next
  // lesson would also end with this comparison.
  useFocusEffect(
    useCallback(
      () => () => void dispatch(updateLearnWithModal({ data: { isLearnWithModal: false } })),
      [dispatch],
    ),
  );

  return (
    <View style={styles.screen}>
      <Image source={Pictures.circle_bg} style={styles.background} aria-hidden />
      <ScrollView bounces={false} contentContainerStyle={styles.upper}>
        <Text accessibilityRole="header" size={22} weight="bold" style={styles.title}>
          {summary?.title}
        </Text>
        {!!summary?.description && (
          <Text size={16} style={styles.lesson}>
            Bạn đã hoàn thành bài{' '}
            <Text size={16} weight="bold" style={styles.lesson}>
              {`"${summary.description}"`}
            </Text>
          </Text>
        )}
        <Text size={13} weight="semibold" style={styles.caption}>
          Điểm phát âm của bạn
        </Text>
        <ChartReminderFriend
          userInfor={duel}
          maxValue={duel[0]?.percent ?? 0}
          width={ratioW(286)}
          columnWidth={COLUMN}
          columnHeight={ratioW(ratioBelow189 ? 150 : 227)}
          isShowAvatar={false}
          lineColor="#CFD8DC"
        />
      </ScrollView>
      <View style={styles.lower}>
        <View style={styles.avatars}>
          <AvatarRow userInfor={duel} columnWidth={COLUMN} />
        </View>
        {summary && <Nudge note={summary.note} />}
        <ResultFooter text="Tiếp tục" onPress={onContinue} />
      </View>
    </View>
  );
}

/** A button that reminds the friend to learn. It can be used once. */
function Nudge({ note }: { note?: string }) {
  const [send, isBusy] = useRequest(requestRemindFriend);
  const [isSent, setSent] = useState(false);

  function getRemind() {
    if (isBusy) return;
    trackPress(SCREEN_TRACKING.NUDGE_FINISH, 'nudge');
    send({ data: { action: 'NUDGE' }, onSuccess: () => setSent(true), onFail: showFailure });
  }

  return (
    <View style={styles.nudge}>
      <Text size={14} style={styles.note}>
        {isSent ? 'Lời nhắc của bạn đã được gửi đi 🥰' : note}
      </Text>
      <Pressable
        label="Nhắc bạn"
        busy={isBusy}
        disabled={isSent}
        style={styles.remind}
        onPress={getRemind}
      >
        {isSent ? (
          <Icon name="check" size={ratioW(20)} color={CommonColors.orange} />
        ) : (
          <Text size={13} weight="bold" style={styles.remindText}>
            Nhắc bạn
          </Text>
        )}
      </Pressable>
    </View>
  );
}

const COLUMN = ratioW(107);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  background: { position: 'absolute', top: 0, width: '100%', height: ratioW(812) },
  upper: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingTop: ratioW(48),
    paddingHorizontal: ratioW(24),
  },
  title: { lineHeight: ratioW(32), textAlign: 'center' },
  lesson: { lineHeight: ratioW(26), textAlign: 'center' },
  caption: {
    marginTop: ratioW(12),
    textTransform: 'uppercase',
    textAlign: 'center',
    color: CommonColors.text2,
  },
  lower: { backgroundColor: CommonColors.white },
  // Cancels the chart's lower margin, so that the row begins at the line on which the columns stand.
  avatars: { alignItems: 'center', minHeight: ratioW(56), marginTop: -ratioW(8) },
  nudge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    marginHorizontal: ratioW(24),
    marginTop: ratioW(8),
    minHeight: ratioW(56),
  },
  note: { flex: 1, lineHeight: ratioW(22) },
  remind: {
    width: ratioW(101),
    height: ratioW(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(20),
    backgroundColor: CommonColors.orange5,
  },
  remindText: { textTransform: 'uppercase', color: CommonColors.orange },
});
