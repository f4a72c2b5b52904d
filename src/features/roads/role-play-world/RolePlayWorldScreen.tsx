/*
 * Loads the world of a topic and runs it once its figures are ready. The reply's frame drives the
 * loading state of ScreenContent, and the figures' loading is added to it, so the spinner covers
 * both. The world then goes to WorldRun, which holds the state of a single run.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFiguresLoaded } from '#/components/figures/use-figures-loaded';
import { screen, type ScreenProps } from '#/components/screen';
import { ScreenContent } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { trackingScreen } from '#/services/tracking';
import { useReply } from '#/store/use-reply';
import { CommonColors } from '#/theme/colors';

import type { World } from './read-world';
import { getRolePlayAction } from './requests';
import { WorldRun } from './WorldRun';

type Props = ScreenProps<typeof SCREEN_NAME.MINI_GAME_RIVE_SCREEN, ['topic_id']>;

/** The addresses of all figures in the world, without duplicates. */
const figuresOf = ({ scene, player, elements }: World) => [
  ...new Set([scene, player, ...elements].flatMap(({ url }) => url || [])),
];

/** A small world: the learner walks to its people, talks with them and finishes their quests. */
function RiveMiniGame({ topic_id, typeform_url }: Props) {
  const { reply: world, frame } = useReply(getRolePlayAction, { topic_id });
  // A hook has to run on every render, so an empty list stands in until the world has arrived.
  const isDrawn = useFiguresLoaded(world ? figuresOf(world) : []);
  // Serves as WorldRun's key. A replay raises it, say from 0 to 1, and React then mounts a new run
  // with fresh state, while the loaded world stays as it is.
  const [runs, setRuns] = useState(0);
  useEffect(() => trackingScreen(SCREEN_TRACKING.HOME_AI), []);

  return (
    <View style={styles.screen}>
      <ScreenContent {...frame} isLoading={frame.isLoading || !isDrawn}>
        {world && (
          <WorldRun
            key={runs}
            world={world}
            topicId={topic_id}
            typeformUrl={typeform_url}
            replay={() => setRuns(runs + 1)}
          />
        )}
      </ScreenContent>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
});

export default screen(SCREEN_NAME.MINI_GAME_RIVE_SCREEN, RiveMiniGame, ['topic_id']);
