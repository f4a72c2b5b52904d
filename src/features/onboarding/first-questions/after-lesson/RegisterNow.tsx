import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useDispatch } from 'react-redux';

import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { useBlockBack } from '#/hooks/back-press';
import { useLeaveOnce } from '#/hooks/leave-once';
import { navigate, openLearnHome } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { reloadRoad } from '#/store/flags';

import { ProposalPage } from '../components/ProposalPage';

const SCREEN = SCREEN_TRACKING.REGISTER_ONBOARD;

/** Invites a guest to register after their first word lesson. */
export default function RegisterNow() {
  const dispatch = useDispatch();
  const leave = useLeaveOnce((way: () => void) => way());
  useBlockBack();
  useFocusEffect(useCallback(() => trackingScreen(SCREEN), []));

  const signUp = () => {
    navigate(SCREEN_NAME.REGISTER_SCREEN);
    trackPress(SCREEN, 'dang_ky');
  };
  const goHome = () => {
    dispatch(reloadRoad());
    openLearnHome();
    trackPress(SCREEN, 'de_sau');
  };

  return (
    <ProposalPage
      title="Đã đến lúc tạo tài khoản"
      description="Tạo tài khoản để lưu lại tiến trình học tập và trải nghiệm nhiều tính năng hấp dẫn."
      button="Đăng ký"
      onPress={() => leave(signUp)}
      onClose={() => leave(goHome)}
    />
  );
}
