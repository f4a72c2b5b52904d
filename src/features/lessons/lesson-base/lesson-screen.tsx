import { useRoute } from '@react-navigation/native';
import { useEffect, useState, type ComponentType } from 'react';

import { screen, type Needed, type ScreenProps } from '#/components/screen';
import type { RouteName } from '#/constants/route-names';
import { resetSearchStatus } from '#/features/course/learn-feed/store/hand-overs';
import { store } from '#/store/store';

/**
 * Like `screen`, but the screen starts from scratch if it is opened again with new parameters, for example
 * by a push notification for another mission. After it, the road opens at the suggested lesson, even if the
 * learner had picked another topic before.
 */
export function lessonScreen<Name extends RouteName, const Needs extends Needed<Name> = []>(
  name: Name,
  Player: ComponentType<ScreenProps<Name, Needs>>,
  needs?: Needs,
) {
  const Screen = screen(name, Player, needs);
  return function LessonScreen() {
    const { params } = useRoute();
    const [opening, setOpening] = useState({ params, count: 0 });
    if (opening.params !== params) setOpening({ params, count: opening.count + 1 });
    useEffect(() => void store.dispatch(resetSearchStatus()), [params]);
    return <Screen key={opening.count} />;
  };
}
