import { StatusBar } from 'expo-status-bar';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useDispatch } from 'react-redux';

import { screen } from '#/components/screen';
import { MODAL_NAME } from '#/constants/route-names';
import { savePopup } from '#/features/course/learn-feed/save-popup';
import { inviteToSurvey } from '#/features/feedback/reports-and-surveys/hosted-form/invitation';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { updateStatusLearningTrail } from '#/features/study/study-lessons/store/actions';
import { useBlockBack } from '#/hooks/back-press';
import { useLeaveOnce } from '#/hooks/leave-once';
import { goBack, openLearnHome } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';

import { useOnboardStepEvent } from '../../step-event';
import { PromoVideo } from './PromoVideo';

interface MarketingVideo {
  video_url?: string;
  thumbnail?: string;
  popup_timestamp?: number;
  flexible_onboard_popup_survey?: { title?: string; description?: string; url_survey?: string };
}
interface Props extends Partial<
  Pick<StudyStepProps, 'lesson_detail_id' | 'isOnboardFlow' | 'onNext' | 'saveData'>
> {
  data?: MarketingVideo;
}

const SCREEN = 'video_onb';

/**
 * Plays a video about the app. Closing it opens a survey if the server has sent one, otherwise the Learn
 * home.
 */
function MKTVideoScreen({
  data = {},
  lesson_detail_id,
  isOnboardFlow,
  onNext = openLearnHome,
  saveData,
}: Props) {
  const { flexible_onboard_popup_survey: survey = {}, ...video } = data;
  const dispatch = useDispatch();
  useBlockBack();
  useOnboardStepEvent(isOnboardFlow, lesson_detail_id);

  // The step is saved before anything has been watched, so that a learner who closes the app halfway doesn't
  // get the video again.
  const begin = useEffectEvent(() => {
    saveData?.();
    trackingScreen(SCREEN);
  });
  useEffect(() => begin(), []);

  function goOn(way: () => void) {
    way();
    dispatch(updateStatusLearningTrail({ data: { is_learning_trail: false } }));
  }

  const hasAsked = useRef(false);
  const handleClose = useLeaveOnce(() => {
    trackPress(SCREEN, 'exit_video');
    // The learner has come back from the survey, and isn't asked again.
    if (hasAsked.current) return goOn(onNext);

    hasAsked.current = inviteToSurvey({
      title: survey.title,
      description: survey.description,
      link: survey.url_survey,
      onBack() {
        goBack();
        goOn(onNext);
      },
    });
    if (!hasAsked.current) return goOn(openLearnHome);
    return void savePopup('ONBOARD_FLEXIBLE_OPTIMIZATION_SURVEY').catch(() => {});
  });

  return (
    <>
      <StatusBar style="light" />
      <PromoVideo {...video} onClose={handleClose} />
    </>
  );
}

export default screen(MODAL_NAME.MKT_VIDEO_SCREEN, MKTVideoScreen);
