import { useRoute } from '@react-navigation/native';
import { useState, type ComponentType } from 'react';

import { screen, type Needed, type ScreenProps } from '#/components/screen';
import type { RouteName } from '#/constants/route-names';

/** Changes with the parameters of the route: a component that has it as its key starts afresh. */
function useOpening() {
  const { params } = useRoute();
  const [opening, setOpening] = useState({ params, count: 0 });
  if (opening.params !== params) setOpening({ params, count: opening.count + 1 });
  return opening;
}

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
    return <Screen key={useOpening().count} />;
  };
}

/** For players that take their parameters as one record. */
export const olderLessonScreen = <Params extends object>(
  Player: ComponentType<{ params: Partial<Params> }>,
) =>
  function LessonScreen() {
    const { params, count } = useOpening();
    return <Player key={count} params={params ?? {}} />;
  };
