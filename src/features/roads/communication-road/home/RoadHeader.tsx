import { use, type RefObject } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import type { GlobalLoadingHandle } from '#/components/loaders/GlobalLoadingWithRef';
import { BranchComponent } from '#/features/course/learn-feed/components/BranchComponent';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';

import { SituationHomeContext } from '../context';
import { OnboardCard } from './OnboardCard';

interface Props {
  /** Whether the road has more topics above those in the list. */
  hasMore: boolean;
  /** Whether more rows are being added to the list. */
  isGrowing: boolean;
  loadingRef?: RefObject<GlobalLoadingHandle | null>;
}

/** What the road shows above its first topic. */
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
 * The spinner at an end of the list where more rows will be added. It is React Native's own, because ours
 * would make browsers repaint the whole road in every frame. It only turns while rows are being added, so
 * that the browser is idle otherwise.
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
