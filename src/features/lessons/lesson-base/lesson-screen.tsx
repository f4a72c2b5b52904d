import { useRoute } from '@react-navigation/native';
import { useState, type ComponentType } from 'react';

import { screen, type Needed, type ScreenProps } from '#/components/screen';
import type { RouteName } from '#/constants/route-names';

/**
 * Like `screen`, but the screen starts from scratch if it is opened again with new parameters, for example
 * by a push notification for another mission.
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
    return <Screen key={opening.count} />;
  };
}
