import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { useLearnHome } from '#/features/course/learn-feed/learn-home';
import { useBackPress } from '#/hooks/back-press';
import { useLeaveOnce } from '#/hooks/leave-once';
import { reloadRoad } from '#/store/flags';

interface Ways {
  onNext?: () => void;
  toNextModule?: () => void;
}

/** Where the opener of a route wants the learner to go on. */
const nextOf = ({ params = {} }: { params?: Ways }) => params.onNext ?? params.toNextModule;

export const leadsOn = (route: { params?: object }) => !!nextOf(route);

/**
 * The way out of a stand-in that follows a lesson, or is a step of one: on to where its opener has
 * said, or else home, but never back.
 */
export function LeadOn() {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const onNext = nextOf(useRoute());
  const goHome = useLearnHome();

  const leadOn = useLeaveOnce(() => {
    dispatch(reloadRoad());
    (onNext ?? goHome)();
  });

  useBackPress(leadOn);
  useEffect(() => navigation.setOptions({ gestureEnabled: false }), [navigation]);

  return <GlobalButton isLinear text="Tiếp tục" onPress={leadOn} />;
}
