import { useNavigation, useRoute, type ParamListBase } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useEffect } from 'react';

import { SCREEN_NAME } from '#/constants/route-names';
import type { Id } from '#/utils/id';

import { flyBack, flyIn, forgetFlight, missFlight } from './flight';

/**
 * Whether a situation's picture moves between its card and its outline. It doesn't when the learner returns
 * to the tutor's home after a talk.
 */
function isAnimated(navigation: StackNavigationProp<ParamListBase>) {
  const { routes } = navigation.getState();
  const home = routes.find(({ name }) => name === SCREEN_NAME.HOME_AI_SCREEN);
  const { isShowShareElementAnimated = true } = (home?.params ?? {}) as {
    isShowShareElementAnimated?: boolean;
  };
  return !!home && isShowShareElementAnimated;
}

/**
 * Moves the picture from its card on the tutor's home into the outline, and back when the outline closes.
 */
export function useOutlineFlight(id?: Id) {
  const navigation = useNavigation<StackNavigationProp<ParamListBase>>();
  const isOverHome = useRoute().name === SCREEN_NAME.SITUATION_OUTLINE;

  useEffect(() => {
    if (!isOverHome || id === undefined) return undefined;
    const removers = [
      navigation.addListener('transitionStart', ({ data: { closing } }) => {
        if (!isAnimated(navigation)) return;
        if (closing) flyBack();
        else flyIn(id);
      }),
      navigation.addListener('transitionEnd', missFlight),
      forgetFlight,
    ];
    return () => removers.forEach((remove) => remove());
  }, [navigation, isOverHome, id]);
}
