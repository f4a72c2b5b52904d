/*
 * Loads the summary of the current plan and passes it to `PlanProgress`, inside a `ScreenContent`
 * that receives the request's `frame` and leads to the Learn home when left.
 */
import { StyleSheet, View } from 'react-native';

import { screen } from '#/components/screen';
import { ScreenContent } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { openLearnHome } from '#/services/navigation';
import { useReply } from '#/store/use-reply';
import { CommonColors } from '#/theme/colors';

import { requestSummaryLearningEnergy } from '../requests';
import { PlanProgress } from './PlanProgress';

/** Shows the progress of the plan after each of its lessons. */
function FinishPlanScreen() {
  // An answer without data becomes an empty summary below. `PlanProgress` can draw that, and its
  // continue button then leads to the choice of plans.
  const { reply, frame } = useReply(requestSummaryLearningEnergy, undefined);

  return (
    <View style={styles.screen}>
      <ScreenContent {...frame} onLeave={openLearnHome}>
        <PlanProgress summary={reply ?? {}} />
      </ScreenContent>
    </View>
  );
}

export default screen(SCREEN_NAME.FINISH_PLAN_SCREEN, FinishPlanScreen);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
});
