import { useRoute } from '@react-navigation/native';
import { useState, type ComponentType } from 'react';

import { screen, type Needed, type ScreenProps } from '#/components/screen';
import type { RouteName } from '#/constants/route-names';

/**
 * The screen of a player. A tapped push can lead back to a lesson's route with another mission: the
 * player then starts afresh.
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
