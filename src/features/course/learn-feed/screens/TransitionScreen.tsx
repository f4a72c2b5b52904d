import { StackActions, useNavigation, useRoute, type RouteProp } from '@react-navigation/native';

import { TransitionCard } from '../components/TransitionCard';
import type { TransitionParams } from '../route-params';

/** Milliseconds in which the bar fills. */
const FILL = 1300;

/** A word before a lesson, which then takes this screen's place: Back leads past it. */
export default function TransitionScreen() {
  const navigation = useNavigation();
  const { key, params } = useRoute<RouteProp<{ TRANSITION: TransitionParams | undefined }>>();

  function moveOn() {
    const { toScreen, paramsToScreen } = params ?? {};
    const { key: target, routes } = navigation.getState() ?? {};
    const isHere = routes?.some((route) => route.key === key);
    if (!toScreen || !isHere) return;
    const replace = StackActions.replace(toScreen, { ...paramsToScreen });
    navigation.dispatch({ ...replace, source: key, target });
  }

  return <TransitionCard {...params} duration={FILL} onDone={moveOn} />;
}
