import { use, type RefObject } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import type { GlobalLoadingHandle } from '#/components/loaders/GlobalLoadingWithRef';
import { BranchComponent } from '#/features/course/learn-feed/components/BranchComponent';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';

import { SituationHomeContext } from '../context';
import { OnboardCard } from './OnboardCard';

interface Props {
  /** More of the road lies before what shows. */
  hasMore: boolean;
  /** Rows are about to join. */
  isGrowing: boolean;
  loadingRef?: RefObject<GlobalLoadingHandle | null>;
}

/** What stands above the first topic that shows. */
export function RoadHeader({ hasMore, isGrowing, loadingRef }: Props) {
  const { isShowSwitchClassifyButton, onBoardTopic } = use(SituationHomeContext);
  const isOnlyRoad = useSelector(({ ab }) => ab.abTestingTuVung === 'B');

  return (
    <>
      {isShowSwitchClassifyButton && !isOnlyRoad && (
        <BranchComponent isTalking isLoadingContentLevel={false} loadingRef={loadingRef} />
      )}
      {hasMore && <MoreRows isGrowing={isGrowing} />}
      {onBoardTopic && <OnboardCard topic={onBoardTopic} />}
    </>
  );
}

/**
 * Stands where rows are about to join. It turns by itself: the other spinner would have the browser
 * draw the whole road anew with every frame. Out of sight it rests, or the browser never would.
 */
export const MoreRows = ({ isGrowing }: Pick<Props, 'isGrowing'>) => (
  <ActivityIndicator
    animating={isGrowing}
    hidesWhenStopped={false}
    color={CommonColors.jade_green}
    style={styles.spinner}
  />
);

const styles = StyleSheet.create({ spinner: { marginVertical: 16 } });
