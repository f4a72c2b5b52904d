import { useEffect } from 'react';

import { useStayInApp } from '#/components/stay-in-app';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { navigate } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';

import { ProposalPage } from '../components/ProposalPage';
import { useWaysOn } from './start-learning';

const SCREEN = SCREEN_TRACKING.LESSON_READY;

/** Tells a guest that their first lesson is ready, and suggests creating an account. */
export default function RegistrationProposalScreen() {
  const { startLearning, leave, isBusy } = useWaysOn();
  useStayInApp(startLearning);
  useEffect(() => void trackingScreen(SCREEN), []);

  const signUp = () => {
    trackPress(SCREEN, 'sign_up');
    navigate(SCREEN_NAME.REGISTER_SCREEN);
  };

  return (
    <ProposalPage
      title="Bài học đã sẵn sàng"
      description={'Tình huống của bạn đã sẵn sàng\nTạo tài khoản để bắt đầu học'}
      button="Tạo tài khoản"
      isBusy={isBusy}
      onPress={() => leave(signUp)}
      onClose={startLearning}
    />
  );
}
