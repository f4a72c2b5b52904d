import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { Pressable } from '#/components/Pressable';
import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { MODAL_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { ChartReminderFriend } from '#/features/league/weekly-league/nudge/ChartReminderFriend';
import { duelOf } from '#/features/league/weekly-league/nudge/duel';
import { useLeaveOnce } from '#/hooks/leave-once';
import { goBack } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { absoluteStyle } from '#/theme/sizes';

import type { NudgePopup } from './records';
import { startNudgedLesson } from './start-nudged-lesson';

const SCREEN = SCREEN_TRACKING.NUDGE_PU;

/** A popup that compares the learner with a friend, and offers a lesson. */
function ModalReminderFriend({ data: popup }: { data: NudgePopup }) {
  const { lesson = {}, detail = {} } = popup.data ?? {};
  const duel = duelOf(detail, 'partner');

  useEffect(() => trackingScreen(SCREEN), []);

  const leave = useLeaveOnce((isLearning: boolean) => {
    trackPress(SCREEN, isLearning ? 'nudge_start_learn' : 'nudge_pu_close');
    goBack();
    if (isLearning) startNudgedLesson(popup);
  });
  const close = () => leave(false);

  return (
    <View style={styles.screen}>
      <Pressable
        label="Đóng"
        focusable={false}
        activeOpacity={1}
        style={styles.dimmed}
        onPress={close}
      />
      <View accessibilityViewIsModal style={styles.card}>
        <View style={styles.names}>
          <Text size={14} style={styles.name}>
            {lesson.lesson_description}
          </Text>
          <Text accessibilityRole="header" size={20} weight="semibold" style={styles.name}>
            {lesson.lesson_name}
          </Text>
        </View>
        <View style={styles.box}>
          <Text size={14} style={styles.title}>
            {detail.title}
          </Text>
          <ChartReminderFriend userInfor={duel} maxValue={duel[0].percent} />
          <GlobalButton
            isLinear
            arrLinear={['#FB8901', '#FFA800']}
            text="Vào học ngay"
            containerStyle={styles.start}
            onPress={() => leave(true)}
          />
        </View>
        <View style={styles.close}>
          <HeaderIcon icon={CLOSE} label="Đóng" onPress={close} />
        </View>
      </View>
    </View>
  );
}

export default screen(MODAL_NAME.MODAL_REMINDER, ModalReminderFriend, ['data']);

const CLOSE = <Icon name="x" size={ratioW(24)} color={CommonColors.white} />;

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  dimmed: { position: 'absolute', ...absoluteStyle, backgroundColor: CommonColors.peri10 },
  card: {
    width: ratioW(343),
    padding: ratioW(8),
    borderRadius: ratioW(16),
    backgroundColor: '#FB8901',
  },
  // The padding on the right leaves room for the close button.
  names: { gap: ratioW(4), padding: ratioW(12), paddingRight: ratioW(40) },
  name: { color: CommonColors.white },
  box: {
    alignItems: 'center',
    padding: ratioW(16),
    borderRadius: ratioW(12),
    backgroundColor: '#FFF3E0',
  },
  title: { color: CommonColors.text6, textAlign: 'center' },
  start: { width: '100%', marginTop: ratioW(8) },
  close: { position: 'absolute', top: ratioW(16), right: ratioW(16) },
});
