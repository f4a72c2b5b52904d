import { useEffect, useRef, useState, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';

import type { GlobalLoadingHandle } from '#/components/loaders/GlobalLoadingWithRef';
import { ScreenContent } from '#/components/ScreenContent';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { EmotionTC } from '#/features/course/retention/components/EmotionTC';
import { atHand } from '#/platform/input/at-hand';
import { trackingScreen } from '#/services/tracking';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { CommonSize } from '#/theme/sizes';

import { SituationHomeContext, type SituationHome } from '../context';
import { EntryPopups, type EntryPopupsHandle } from '../popups/EntryPopups';
import type { SituationHomeReply } from '../road';
import { SearchButton } from '../search/SearchButton';
import { CurrentLearningCard, type CurrentLearningHandle } from './CurrentLearningCard';
import { RoadButtons } from './RoadButtons';
import { RoadEnd } from './RoadEnd';
import { MoreRows, RoadHeader } from './RoadHeader';
import { RoadPlaceholders } from './RoadPlaceholders';
import { RoadTopBar } from './RoadTopBar';
import { RoadTopics, type RoadTopicsHandle } from './RoadTopics';
import { useRoad } from './use-road';

export interface SituationHomeProps {
  /**
   * The Learn tab's loading overlay, shown while the learner switches to the other road. Absent when the
   * road is a separate screen.
   */
  loadingRef?: RefObject<GlobalLoadingHandle | null>;
}

/** The communication road, with its buttons and popups. */
export function SituationHomeWithOnboard({ loadingRef }: SituationHomeProps) {
  const topics = useRef<RoadTopicsHandle>(null);
  const buttons = useRef<View>(null);
  const popups = useRef<EntryPopupsHandle>(null);
  const currentLearningRef = useRef<CurrentLearningHandle>(null);
  const [reply, setReply] = useState<SituationHomeReply>();
  const [home, setHome] = useState<SituationHome>({});
  const hasEmotion = useSelector(
    ({ learnfeedLearning }) => !!learnfeedLearning.emotionAnswer?.text,
  );

  /**
   * The height of what covers the bottom of the screen, in points: the tab bar, or without one, the phone's
   * home indicator.
   */
  const covered = loadingRef ? CommonSize.bottomTabHeight : CommonSize.paddingBottom;

  const closeTopics = () => topics.current?.closeAll();
  const { road, goal, hasFailed, isGrowing, load, hold, addBefore, addAfter } = useRoad({
    onSearched: closeTopics,
    onLoaded(loaded) {
      setReply(loaded);
      setHome({
        lesson_suggest_data: loaded.suggest_lesson,
        structure_practice: loaded.structure_practice,
        isShowSwitchClassifyButton: loaded.is_show_switch_classify_button,
        isShowBtnSearchTopic: loaded.is_show_button_search_topic,
        onBoardTopic: loaded.onboard_topic,
      });
      popups.current?.greet(loaded);
    },
  });

  // Defined outside the JSX so that the React compiler caches it separately. Otherwise it would change
  // whenever rows are added, and all rows would render again.
  const onLessonPress = (isOpening: boolean) => {
    popups.current?.holdVideo();
    if (isOpening) requestAnimationFrame(closeTopics);
  };

  useEffect(() => trackingScreen(SCREEN_TRACKING.HOME_SCREEN), []);

  return (
    <SituationHomeContext value={home}>
      <View style={styles.home}>
        <RoadTopBar level={reply?.target_level_progress} hasWayOut={!loadingRef} />
        <View style={styles.road} {...atHand(hold)}>
          {road?.rows.length ? (
            <RoadTopics
              ref={topics}
              road={road}
              buttons={buttons}
              goal={goal}
              isOnboarding={!!home.onBoardTopic}
              header={
                <RoadHeader
                  hasMore={road.start > 0}
                  isGrowing={isGrowing}
                  loadingRef={loadingRef}
                />
              }
              footer={
                road.end < road.rows.length - 1 ? <MoreRows isGrowing={isGrowing} /> : <RoadEnd />
              }
              onNearStart={addBefore}
              onNearEnd={addAfter}
              onSeen={(rows) => currentLearningRef.current?.handleUpdateShow(rows)}
              onLessonPress={onLessonPress}
            />
          ) : (
            <>
              <RoadHeader hasMore={false} isGrowing={false} loadingRef={loadingRef} />
              <ScreenContent
                isFailed={hasFailed}
                isEmpty={!!road}
                emptyText="Lộ trình này chưa có tình huống nào."
                hasWayOut={!loadingRef}
                onReload={load}
              >
                <RoadPlaceholders />
              </ScreenContent>
            </>
          )}
          {home.isShowBtnSearchTopic && <SearchButton handleInActiveAllItem={closeTopics} />}
        </View>
        <CurrentLearningCard ref={currentLearningRef} covered={covered} />
        <RoadButtons
          ref={buttons}
          reply={reply}
          covered={covered}
          setSituationHomeContext={setHome}
        />
        {hasEmotion && <EmotionTC covered={covered} />}
      </View>
      <EntryPopups ref={popups} />
    </SituationHomeContext>
  );
}

const styles = StyleSheet.create({
  home: { flex: 1, backgroundColor: CommonColors.white1 },
  road: { flex: 1 },
});
