/*
 * Loads the listening course whenever the screen comes to the front or is given another stage, and
 * hands it to the list. A normal load and a pull to refresh share one request function but show
 * their progress differently: the first covers the body with an overlay, the second leaves that to
 * the list. The list reports through onBusy when its lessons are loading, which keeps the overlay
 * up after the course itself has arrived.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalHeader } from '#/components/headers/GlobalHeader';
import { Loading } from '#/components/loaders/Loading';
import { screen } from '#/components/screen';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { showFailure } from '#/components/toasts/show-failure';
import { SCREEN_NAME } from '#/constants/route-names';
import type { Failure } from '#/services/http/types';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import type { Id } from '#/utils/id';

import type { ListeningCourseReply } from '../records';
import { onRequestGetListening } from '../requests';
import { ListListening } from './ListListening';

/** The listening course: its stages, each with its lessons. */
function LearnListeningScreen({ stageId: stage_id }: { stageId?: Id }) {
  const isInFront = useIsFocused();
  const [request, isAsking] = useRequest(onRequestGetListening);
  const [course, setCourse] = useState<ListeningCourseReply>();
  // Matters only until a course has arrived. Before the first request is sent, nothing is being
  // asked and nothing has failed, and the screen then counts as loading instead of failed.
  const [hasFailed, setFailed] = useState(false);
  const [isPulled, setPulled] = useState(false);
  /** Whether the lessons of a stage are loading, or about to load because the course has just arrived. */
  const [isOpening, setOpening] = useState(false);

  // The callback also tells the two kinds of load apart: only a pull passes one.
  function loadCourse(onFail?: (failure: Failure) => void) {
    request({
      data: { stage_id },
      onSuccess(reply) {
        setCourse(reply);
        // Set together with the course, so the overlay doesn't vanish for a moment between the
        // course's arrival and the request for its lessons. A pull doesn't need it.
        setOpening(!onFail);
        setPulled(false);
      },
      onFail(failure) {
        setFailed(true);
        setOpening(false);
        setPulled(false);
        onFail?.(failure);
      },
    });
  }

  function reload() {
    // Comes before the request, so that the overlay doesn't appear on top of the list. If the
    // reload fails, the old course stays and the learner gets a message.
    setPulled(true);
    loadCourse(showFailure);
  }

  // Drops any arguments, because loadCourse would take whatever a caller passes for its failure
  // callback and treat the load as a pull.
  const load = () => loadCourse();
  // Lets the effect call the latest load without depending on it; as a dependency, this new
  // function would start a request after each render.
  const visit = useEffectEvent(load);
  useEffect(() => {
    if (isInFront) visit();
  }, [isInFront, stage_id]);

  const hasStages = !!course?.stages?.length;

  return (
    <View style={styles.screen}>
      <GlobalHeader
        title="Nghe hiểu"
        isShowLine
        iconLeft={<Icon name="arrow-left" size={ratioW(24)} />}
        onPressLeft={leaveScreen}
      />
      <View style={styles.body}>
        <ScreenContent
          isLoading={!hasStages && (isAsking || (!course && !hasFailed))}
          isFailed={!course}
          isEmpty={!hasStages}
          onReload={load}
          hasWayOut={false}
        >
          {course && (
            <ListListening
              course={course}
              isReloading={isPulled}
              onPull={reload}
              onBusy={setOpening}
            />
          )}
          {((isAsking && !isPulled) || isOpening) && <Loading />}
        </ScreenContent>
      </View>
    </View>
  );
}

export default screen(SCREEN_NAME.LIST_LISTEN_SCREEN, LearnListeningScreen);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  // The loading overlay covers only this view, so the back button in the header still works.
  body: { flex: 1 },
});
