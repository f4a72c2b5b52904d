import { useRoute } from '@react-navigation/native';
import { useState, type ComponentType } from 'react';

/**
 * The screen of a player. A tapped push can lead back to a lesson's route with another mission: the
 * player then starts afresh.
 */
export const lessonScreen = <Params extends object>(
  Player: ComponentType<{ params: Partial<Params> }>,
) =>
  function LessonScreen() {
    const { params } = useRoute();
    const [opening, setOpening] = useState({ params, count: 0 });
    if (opening.params !== params) setOpening({ params, count: opening.count + 1 });

    return <Player key={opening.count} params={opening.params ?? {}} />;
  };
