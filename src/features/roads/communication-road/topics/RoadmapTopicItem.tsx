import {
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
  type Ref,
  type RefObject,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { afterFolding, isUnfolded, type Fold } from '#/components/Folding';
import {
  resetSearchStatus,
  updateSearchStatus,
} from '#/features/course/learn-feed/store/hand-overs';
import { ratioW } from '#/theme/scale';

import type { HomeRow, TopicRow } from '../rows';
import { CollapsibleItem } from './CollapsibleItem';
import type { UpComingHandle } from './ModalUpComing';
import { OpenPickedTopic } from './OpenPickedTopic';
import { StageTitle } from './StageTitle';
import { HEADER_HEIGHT, TopicHeader } from './TopicHeader';

export interface TopicItemHandle {
  /** Opens the topic. If it was closed, `onOpened` runs before the open topic is painted. */
  handleActiveItem: (onOpened?: () => void) => void;
  handleInActiveItem: () => void;
}

interface PlaceInList {
  /** The distance from the top of the list down to the top of the row. */
  viewOffset: number;
  /**
   * How much of the row, measured from its top, must be visible above the buttons that float over the list.
   */
  foot: number;
}

/** The method of the list with which a lesson scrolls itself into view. */
export interface RoadListHandle {
  scrollToItem: (params: { item: HomeRow; animated: boolean } & PlaceInList) => void;
}

export interface RoadmapTopicItemProps {
  ref?: Ref<TopicItemHandle>;
  item: HomeRow;
  modalUpComingRef: RefObject<UpComingHandle | null>;
  /** Called with true when a pressed lesson opens, and with false when it is locked. */
  onActiveItem: (isOpening: boolean) => void;
  flatListRef: RefObject<RoadListHandle | null>;
  /** Whether the learner must do the very first lesson before they can open any other. */
  isDisableAllWithOnboard: boolean;
  /** Whether the learner has picked this topic on another screen, such as the search. */
  customActiveSearch: boolean;
}

/**
 * How far below the top of the list a lesson is once it has been scrolled into view, not counting the height
 * of its topic's card.
 */
const ROOM_ABOVE = ratioW(100);

/**
 * Returns where the topic's row has to be so that a lesson is in view. `top` and `foot` are the lesson's top
 * and bottom edge in the topic's panel.
 */
export const placeOfLesson = (top: number, foot: number): PlaceInList => ({
  viewOffset: ROOM_ABOVE - top,
  foot: HEADER_HEIGHT + foot,
});

/** A row of the road: a stage's title, or a topic that unfolds its lessons. */
export function RoadmapTopicItem({ item, ...props }: RoadmapTopicItemProps) {
  if (item.type === 'TITLE') return <StageTitle row={item} />;
  // The key gives each topic its own state. Otherwise, a topic that takes the place of an open one would be
  // open, too.
  return <TopicSection key={item.id} item={item} {...props} />;
}

function TopicSection({
  ref,
  item,
  modalUpComingRef,
  onActiveItem,
  flatListRef,
  isDisableAllWithOnboard,
  customActiveSearch,
}: RoadmapTopicItemProps & { item: TopicRow }) {
  const dispatch = useDispatch();
  const [fold, setFold] = useState<Fold>('unopened');
  const isOpen = isUnfolded(fold);
  const isUpComing = item.status === 'UPCOMING';

  const opened = useRef<() => void>(undefined);
  // `onOpened` scrolls the road to this topic. It runs only when the panel has been rendered, because
  // without the panel's height, the list may be too short to scroll that far.
  useLayoutEffect(() => {
    if (fold !== 'open') return;
    opened.current?.();
    opened.current = undefined;
  }, [fold]);

  const close = () => setFold((now) => (now === 'unopened' || now === 'closed' ? now : 'closing'));

  useImperativeHandle(ref, () => ({
    handleActiveItem(onOpened) {
      if (isOpen || isUpComing) return;
      // Opens without the animation, because the road is about to scroll here.
      setFold('open');
      opened.current = onOpened;
    },
    handleInActiveItem: close,
  }));

  const press = () => {
    dispatch(resetSearchStatus());
    if (isUpComing) modalUpComingRef.current?.handleUpdateVisible(true);
    else if (isOpen) close();
    else setFold('opening');
  };

  const openPicked = () => {
    if (!isUpComing) setFold('opening');
    dispatch(updateSearchStatus({ data: isUpComing ? {} : { openedId: item.id } }));
  };

  return (
    <View style={styles.section}>
      <TopicHeader
        topic={item}
        isOpen={isOpen}
        isJoined={isOpen || fold === 'closing'}
        onPress={press}
      />
      {fold !== 'unopened' && (
        <CollapsibleItem
          item={item}
          fold={fold}
          onFolded={() => setFold(afterFolding)}
          disable={isDisableAllWithOnboard}
          handlePressItem={onActiveItem}
          scrollTo={(top, foot) =>
            flatListRef.current?.scrollToItem({
              item,
              animated: false,
              ...placeOfLesson(top, foot),
            })
          }
        />
      )}
      {customActiveSearch && <OpenPickedTopic onOpen={openPicked} />}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { alignSelf: 'center', marginBottom: 15 },
});
