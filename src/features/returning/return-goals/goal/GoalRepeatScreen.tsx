/*
 * Lets the learner repeat the promise for a goal that arrives as a parameter, while the bubble's
 * text comes from the summary. Each swipe in the box makes the bird jump, and the last one leads
 * to the offer of notifications, or straight on if they are already allowed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalHeader } from '#/components/headers/GlobalHeader';
import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';
import type { GoalOption } from '#/features/course/retention/records';
import type { ReturnFlowParams } from '#/features/course/retention/route-params';
import { useSummary, useWayOn } from '#/features/course/retention/way-on';
import { GlobalVariable } from '#/services/global-variable';
import { goBack, replace } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { AvtTalking } from './AvtTalking';
import { GoalScene } from './GoalScene';
import { SwipeBox } from './SwipeBox';

/** The learner promises again to keep a goal that they have set before. */
function GoalRepeatScreen({ goal, onNext }: ReturnFlowParams & { goal: GoalOption }) {
  // The summary may lack a goal or its description. The bubble then has no lines and draws
  // nothing.
  const { returnGoal } = useSummary();
  // Only ever grows, because `GoalScene` starts a jump when this exceeds the number at which the
  // last jump ended.
  const [jumps, setJumps] = useState(0);
  const goOn = useWayOn({ onNext });

  // Replaces this screen instead of adding one, so that going back doesn't return to a finished
  // promise.
  function leave() {
    if (GlobalVariable.isGrantPermissionNoti) goOn();
    else replace(SCREEN_NAME.RENTENTION_NOTIFICATION_SCREEN);
  }

  // With these times a swipe counts after 2000 ms and the box is done right after the third,
  // whereas the defaults split the same 2000 ms into 1000 ms for counting and 1000 ms for leaving.
  return (
    <View style={styles.screen}>
      <GoalScene jumps={jumps} />
      <GlobalHeader
        iconLeft={<Icon name="left" />}
        containerStyle={styles.header}
        onPressLeft={goBack}
      />
      <AvtTalking birdSaid={returnGoal?.target_repetition?.description} />
      <View style={styles.card}>
        <SwipeBox
          goal={goal}
          countAfter={2000}
          leaveAfter={0}
          onSwipe={() => setJumps(jumps + 1)}
          onDone={leave}
        />
      </View>
    </View>
  );
}

export default screen(SCREEN_NAME.GOAL_REPEAT_SCREEN, GoalRepeatScreen, ['goal']);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center' },
  header: { alignSelf: 'stretch', backgroundColor: CommonColors.transparent },
  card: {
    position: 'absolute',
    bottom: ratioH(80),
    width: ratioW(331),
    alignItems: 'center',
    gap: ratioW(12),
    paddingVertical: ratioW(24),
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
});
