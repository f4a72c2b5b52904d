import { StackActions, useNavigation, useRoute } from '@react-navigation/native';

import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';

import { TransitionCard } from '../components/TransitionCard';
import type { TransitionParams, TransitionTarget } from '../route-params';

/** How long the card's progress bar takes to fill, in milliseconds. */
const FILL = 1300;

/** An introduction before a lesson. The lesson replaces this screen, so going back skips it. */
function TransitionScreen({
  toScreen,
  paramsToScreen,
  ...card
}: TransitionParams & { toScreen: TransitionTarget }) {
  const navigation = useNavigation();
  const { key } = useRoute();

  function moveOn() {
    const { key: target, routes } = navigation.getState() ?? {};
    const isHere = routes?.some((route) => route.key === key);
    if (!isHere) return;
    const replace = StackActions.replace(toScreen, { ...paramsToScreen });
    navigation.dispatch({ ...replace, source: key, target });
  }

  return <TransitionCard {...card} duration={FILL} onDone={moveOn} />;
}

export default screen(SCREEN_NAME.TRANSITION_SCREEN, TransitionScreen, ['toScreen']);
