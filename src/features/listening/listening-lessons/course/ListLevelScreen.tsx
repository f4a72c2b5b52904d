/*
 * Loads the stages each time the screen comes to the front and draws them from top to bottom.
 * After a load it works out which stage has newly opened and compares it with the index kept in
 * the store. Only a different one is greeted, and its index is stored at once, so the greeting
 * isn't repeated on the next visit.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Icon } from '#/components/graphics/Icon';
import { GlobalHeader } from '#/components/headers/GlobalHeader';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { useSelector } from '#/store/selectors';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { onUpdateLastIndex } from '../greeted-stage';
import type { ListeningStage } from '../records';
import { onRequestGetListLevel } from '../requests';
import { ItemLevel, LevelPlaceholder } from './ItemLevel';
import { newlyOpened } from './newly-opened';

/** The id of the listening course on the server. */
const LISTENING_COURSE = 1;

/**
 * The stages of the listening course as a path. If a stage has just been unlocked, its icon greets the
 * learner once with an animation.
 */
export default function ListLevelScreen() {
  const dispatch = useDispatch();
  const isInFront = useIsFocused();
  // Kept in the store because it has to outlive this screen.
  const lastIndex = useSelector(({ listen }) => listen.lastIndex);
  const [request, isAsking] = useRequest(onRequestGetListLevel);
  const [stages, setStages] = useState<ListeningStage[]>();
  // Tells a failed load from one that hasn't started yet. In the first render neither stages nor a
  // failure exist, and the placeholders are shown.
  const [hasFailed, setFailed] = useState(false);
  // The index of the stage to greet, or undefined if there is none.
  const [greeting, setGreeting] = useState<number>();

  const load = () =>
    request({
      data: { course_id: LISTENING_COURSE },
      // A reply without stages counts as an empty course, not as a failure.
      onSuccess({ stage_data = [] }) {
        setStages(stage_data);
        const opened = newlyOpened(stage_data);
        // If stage 2 has opened and the store holds 1, stage 2 is greeted and 2 is stored. The
        // next load finds 2 in both places and greets nobody. The greeting has its own state
        // because the stored index changes right away, and comparing during the render would end
        // the greeting before it is seen.
        setGreeting(opened === lastIndex ? undefined : opened);
        if (opened !== undefined) dispatch(onUpdateLastIndex({ data: { lastIndex: opened } }));
      },
      onFail() {
        setFailed(true);
        // The stages of the last visit are shown again. They have already greeted the learner.
        setGreeting(undefined);
      },
    });

  // Reads the stored index of the latest render, although the effect runs only when the focus
  // changes.
  const visit = useEffectEvent(load);
  useEffect(() => {
    if (isInFront) visit();
  }, [isInFront]);

  return (
    <View style={styles.screen}>
      <GlobalHeader
        iconLeft={<Icon name="arrow-left" size={ratioW(24)} />}
        onPressLeft={leaveScreen}
      />
      <ScreenContent
        isLoading={isAsking || (!stages && !hasFailed)}
        isFailed={!stages}
        isEmpty={!stages?.length}
        onReload={load}
        hasWayOut={false}
        waiting={
          <View style={styles.path}>
            <LevelPlaceholder />
            <LevelPlaceholder isLast />
          </View>
        }
      >
        <ScrollView contentContainerStyle={styles.path}>
          {stages?.map((stage, index) => (
            <ItemLevel
              key={stage.id ?? index}
              data={stage}
              isLast={index === stages.length - 1}
              isLastDone={index === greeting}
            />
          ))}
        </ScrollView>
      </ScreenContent>
    </View>
  );
}

/**
 * The placeholders and the real list share the path style, so the rows don't shift when the stages
 * arrive.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  path: { gap: ratioH(12), padding: ratioW(16), paddingBottom: ratioH(40) },
});
