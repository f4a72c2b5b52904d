/*
 * Fetches the plans through `useReply` and hands them with the greeting to `PlanChoice`. The
 * `frame` from the same hook goes to `ScreenContent`, which is also told when the list has no
 * plans and gets the way to the Learn home for leaving.
 */
import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';

import { screen } from '#/components/screen';
import { ScreenContent } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { openLearnHome } from '#/services/navigation';
import { trackingScreen } from '#/services/tracking';
import { useReply } from '#/store/use-reply';
import { CommonColors } from '#/theme/colors';

import { requestLearningEnergy } from '../requests';
import { PlanChoice } from './PlanChoice';

/** The choice between plans for low, medium and high energy. */
function StudyPlanScreen() {
  // Reloads the plans when the learner comes back, because a lesson may have changed them.
  const { reply, frame } = useReply(requestLearningEnergy, undefined, useIsFocused());
  // There may be no reply yet, or one without plans. The defaults then give an empty list, so
  // `plans.length` can still be read below.
  const { greeting, plans = [] } = reply ?? {};

  // The empty dependency list keeps the callback the same between renders. With a new function
  // each time, the focus effect would run again at each render and count one visit several times.
  useFocusEffect(useCallback(() => trackingScreen(SCREEN_TRACKING.PLAN_SUGGESTION), []));

  return (
    <View style={styles.screen}>
      <ScreenContent {...frame} isEmpty={!plans.length} onLeave={openLearnHome}>
        <PlanChoice greeting={greeting} plans={plans} />
      </ScreenContent>
    </View>
  );
}

export default screen(SCREEN_NAME.STUDY_PLAN_SCREEN, StudyPlanScreen);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
});
