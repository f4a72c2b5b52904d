/*
 * Takes the learner from choosing a goal to promising it on one screen. A choice is highlighted at
 * once and sent to the server; its success sets `isRecorded`, which swaps the choices for the
 * swipe box. Three swipes then lead to the offer of notifications or straight on. The back button
 * undoes these steps one at a time, and both halves share the counter that makes the bird jump.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Icon } from '#/components/graphics/Icon';
import { Staged, useTimeline } from '#/components/graphics/Staged';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import { screen } from '#/components/screen';
import { TapShield } from '#/components/TapShield';
import { showFailure } from '#/components/toasts/show-failure';
import { SCREEN_NAME } from '#/constants/route-names';
import type { GoalOption, ReturnGoal } from '#/features/course/retention/records';
import { postRetentionScreenInteraction, saveGoal } from '#/features/course/retention/requests';
import type { ReturnFlowParams } from '#/features/course/retention/route-params';
import { useSeenRecord, useVisit } from '#/features/course/retention/visit';
import { NothingToShow, useSummary, useWayOn } from '#/features/course/retention/way-on';
import { useBackPress } from '#/hooks/back-press';
import { useLeaveOnce } from '#/hooks/leave-once';
import { GlobalVariable } from '#/services/global-variable';
import { goBack, replace } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { GoalChoices } from './GoalChoices';
import { GoalScene } from './GoalScene';
import { SwipeBox } from './SwipeBox';

/** The learner chooses how many days a week they want to learn, and promises to do so. */
function SetGoalIntroScreen(params: ReturnFlowParams) {
  const { returnGoal } = useSummary();
  // The block below is mounted only when there are goals, so its hooks don't report a visit to a
  // screen without any.
  return returnGoal?.target?.length ? (
    <GoalIntroSelectBlock {...params} returnGoal={returnGoal} />
  ) : (
    <NothingToShow {...params} />
  );
}

export default screen(SCREEN_NAME.SET_GOAL_SCREEN, SetGoalIntroScreen);

const SCREEN = 'reten_goal_pick';
/**
 * Sent alone when the screen opens, and together with the chosen goal when that is saved.
 */
const INTERACTION = { screen_type: 'RETURN_GOAL' };

function GoalIntroSelectBlock({
  returnGoal,
  onNext,
}: ReturnFlowParams & { returnGoal: ReturnGoal }) {
  const dispatch = useDispatch();
  const [record] = useRequest(saveGoal);
  // Set before the server has answered, so a goal can be chosen while `isRecorded` is still false.
  // The title already changes then, but the choices stay.
  const [goal, setGoal] = useState<GoalOption>();
  /** Whether the server has saved the goal. The learner can then promise to keep it. */
  const [isRecorded, setRecorded] = useState(false);
  // Never reset, not even on the way back to the choices. After one choice and three swipes the
  // scene has ended jump 4, so a counter restarted at 0 would show no jump until it reached 5.
  const [jumps, setJumps] = useState(0);
  const jump = () => setJumps((count) => count + 1);
  const goOn = useWayOn({ onNext });
  const giveUp = useLeaveOnce(goBack);

  useSeenRecord(returnGoal);
  useVisit(SCREEN, 'engagement_time_msec_reten_goal_pick');
  useEffect(() => {
    dispatch(postRetentionScreenInteraction({ data: INTERACTION }));
  }, [dispatch]);

  // Can run again before the first answer arrives, since the choices stay enabled. The latest goal
  // is the one that the swipe box will show, whichever save succeeds first.
  function choose(option: GoalOption, index: number) {
    jump();
    setGoal(option);
    // Analytics count from 1, so the second goal, with index 1, is sent as 2.
    trackPress(SCREEN, 'goal_pick', index + 1);
    record({
      data: { ...INTERACTION, goal: option.submit_text },
      thing: 'goal',
      isQuiet: true,
      onSuccess: () => setRecorded(true),
      // A failure can also arrive when the promise is already showing, after an earlier save has
      // succeeded. The screen closes then too, by going back and not through `onNext`.
      onFail(failure) {
        showFailure(failure);
        giveUp();
      },
    });
  }

  // Serves both the button in the header and the system's back action. Before a goal is saved it
  // leads on; afterwards it only returns to the choices.
  function close() {
    trackPress(SCREEN, 'reten_goal_exit');
    if (!isRecorded) {
      goOn();
      return;
    }
    // Both are cleared, so that the choices come back without a highlight and with the first
    // title. The swipe box is unmounted and loses its count.
    setRecorded(false);
    setGoal(undefined);
  }
  useBackPress(close);

  // Passes `onNext` along, because the reminder screen takes over the task of leading on.
  function leave() {
    if (GlobalVariable.isGrantPermissionNoti) goOn();
    else replace(SCREEN_NAME.RENTENTION_NOTIFICATION_SCREEN, { onNext });
  }

  const [time] = useTimeline({ length: 2, duration: 3000 });
  const { paddingTop, paddingBottom } = useSafeAreaPadding();

  // The header's icon, its label, the card's content and its distance from the bottom all follow
  // `isRecorded`. The changing key mounts a new shield at each switch between the two halves.
  return (
    <View style={styles.screen}>
      <GoalScene jumps={jumps} />
      <View style={[styles.header, { paddingTop: paddingTop + ratioW(16) }]}>
        <HeaderIcon
          icon={<Icon name={isRecorded ? 'left' : 'x'} />}
          label={isRecorded ? 'Chọn lại' : 'Đóng'}
          onPress={close}
        />
      </View>
      <GlobalLookupHighlightText
        accessibilityRole="header"
        size={24}
        weight="semibold"
        style={styles.title}
      >
        {goal ? returnGoal.repeating_title : returnGoal.title}
      </GlobalLookupHighlightText>
      <Staged
        time={time}
        from={1}
        to={2}
        y={ratioW(50)}
        style={[styles.card, { bottom: paddingBottom + ratioW(isRecorded ? 140 : 20) }]}
      >
        {goal && isRecorded ? (
          <SwipeBox goal={goal} onSwipe={jump} onDone={leave} />
        ) : (
          <GoalChoices returnGoal={returnGoal} chosen={goal} onChoose={choose} />
        )}
      </Staged>
      {/* Keeps a double tap on the back button from closing the screen, because the close button appears
          in the same place. */}
      <TapShield key={String(isRecorded)} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center' },
  header: { alignSelf: 'flex-start', paddingLeft: ratioW(16) },
  title: {
    width: ratioW(300),
    marginTop: ratioW(8),
    lineHeight: ratioW(34),
    textAlign: 'center',
    color: CommonColors.text9,
  },
  card: {
    position: 'absolute',
    width: ratioW(343),
    alignItems: 'center',
    gap: ratioW(12),
    paddingVertical: ratioW(24),
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
    boxShadow: `0 ${ratioW(8)}px ${ratioW(24)}px ${CommonColors.shadow5}`,
  },
});
