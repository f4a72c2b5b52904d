/*
 * Requests the summary of the talk in the route's params and shows a waiting page until the reply
 * is there and that page has reported its end. The reply then feeds three things: the list of
 * phrases, the buttons that `waysOn` derives for `NextSteps`, and an invitation to a survey. The
 * survey doesn't wait for the waiting page to end. If the request fails, `ScreenContent` gets the
 * failed state and a way to reload.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { screen } from '#/components/screen';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { inviteToSurvey } from '#/features/feedback/reports-and-surveys/hosted-form/invitation';
import { ItemReviewedPhrase } from '#/features/gym/topic-review/components/ItemReviewedPhrase';
import { FinishedPhrases } from '#/features/lessons/lesson-results/components/FinishedPhrases';
import { useLeaveOnce } from '#/hooks/leave-once';
import { trackingScreen } from '#/services/tracking';
import { useReply } from '#/store/use-reply';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { requestSummaryPractice } from '../requests';
import type { SummaryPracticeGptParams } from '../route-params';
import { Gathering } from './Gathering';
import { NextSteps } from './NextSteps';
import { SCREEN, waysOn } from './ways-on';

/** The summary of a review talk: the phrases that it has reviewed, and what the learner can do next. */
function SummaryPracticeGptTab(talk: SummaryPracticeGptParams) {
  const { conversation_id, is_active_ending, topic_id } = talk;
  const { reply: summary, frame } = useReply(requestSummaryPractice, {
    conversation_id,
    is_active_ending,
    topic_id,
  });
  // Set by the waiting page's `onEnd` and not reset afterwards.
  const [isGathered, setGathered] = useState(false);
  // The waiting page and the header get the same callback, so their close buttons share one guard.
  const close = useLeaveOnce(leaveScreen);
  // A reply alone doesn't end the waiting: with `summary` set and `isGathered` false, this stays
  // true until the bar is full. After a failure there is no summary, so the second part is false
  // and the failed state shows at once instead of waiting for a bar that has nothing to fill for.
  const isWaiting = frame.isLoading || (!!summary && !isGathered);
  // Empty until the reply comes, and also if it has no buttons or only unknown ones. In that case
  // the header below must offer the close button, or the page would have no control for leaving.
  const ways = waysOn(summary?.buttons, talk);

  useEffect(() => trackingScreen(SCREEN), []);

  const survey = summary?.popup?.survey_url;
  // Depends on the link and not on the whole summary, so a new reply with the same link doesn't
  // invite again. It also runs before the reply, with an undefined link.
  useEffect(() => {
    inviteToSurvey({ link: survey });
  }, [survey]);

  return (
    <View style={styles.screen}>
      <ScreenContent
        isLoading={isWaiting}
        isFailed={!summary}
        onReload={frame.onReload}
        // The waiting page fills the screen and has its own close button.
        hasWayOut={!isWaiting}
        waiting={<Gathering hasCome={!!summary} onEnd={() => setGathered(true)} onClose={close} />}
      >
        {summary?.is_show_continue_button || !ways.length ? (
          <GlobalNewHeader iconRight={CLOSE} labelRight="Đóng" onPressRight={close} />
        ) : (
          <GlobalNewHeader />
        )}
        <FinishedPhrases
          title="Các cụm bạn đã ôn xong"
          phrases={summary?.questions}
          renderPhrase={(phrase) => (
            <ItemReviewedPhrase
              title={phrase.question_en}
              subTitle={phrase.question_vi}
              audio={phrase.question_audio}
              isRemembered={phrase.is_remember}
              days={phrase.practice_after}
            />
          )}
        />
        <NextSteps ways={ways} />
      </ScreenContent>
    </View>
  );
}

export default screen(SCREEN_NAME.SUMMARY_PRACTICE_GPT_SCREEN, SummaryPracticeGptTab, [
  'conversation_id',
]);

/**
 * Created once, so the header gets the same element on each render. It can stand below the
 * component because it is read only when the component renders.
 */
const CLOSE = <Icon name="x" size={ratioW(24)} />;

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: CommonColors.white } });
