import {
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
  type Ref,
  type RefObject,
} from 'react';
import { StyleSheet, View } from 'react-native';

import { afterFolding, isUnfolded, type Fold } from '#/components/Folding';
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
  /** From the list's top down to the row's. */
  viewOffset: number;
  /** So much of the row has to be clear of the buttons that float over the list. */
  foot: number;
}

/** How a lesson brings itself into view. */
export interface RoadListHandle {
  scrollToItem: (params: { item: HomeRow; animated: boolean } & PlaceInList) => void;
}

export interface RoadmapTopicItemProps {
  ref?: Ref<TopicItemHandle>;
  item: HomeRow;
  modalUpComingRef: RefObject<UpComingHandle | null>;
  /** A lesson was pressed: true when it opens, false when it is locked. */
  onActiveItem: (isOpening: boolean) => void;
  flatListRef: RefObject<RoadListHandle | null>;
  /** The first lesson of all has to be done before any other. */
  isDisableAllWithOnboard: boolean;
  /** The learner has picked this topic in the search. */
  customActiveSearch: boolean;
}

/** A lesson comes to stand this far below the top of the list, and the height of a card further. */
const ROOM_ABOVE = ratioW(100);

/** For a lesson's top and foot in the panel, the place of its topic. */
export const placeOfLesson = (top: number, foot: number): PlaceInList => ({
  viewOffset: ROOM_ABOVE - top,
  foot: HEADER_HEIGHT + foot,
});

/** A line of the road. A topic opens into its lessons. */
export function RoadmapTopicItem({ item, ...props }: RoadmapTopicItemProps) {
  if (item.type === 'TITLE') return <StageTitle row={item} />;
  // Keyed, so that no topic holds what another one has opened.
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
  const [fold, setFold] = useState<Fold>('unopened');
  const isOpen = isUnfolded(fold);
  const isUpComing = item.status === 'UPCOMING';

  const opened = useRef<() => void>(undefined);
  // Only now is there enough below the last topic for the road to scroll to it.
  useLayoutEffect(() => {
    if (fold !== 'open') return;
    opened.current?.();
    opened.current = undefined;
  }, [fold]);

  const close = () => setFold((now) => (now === 'unopened' || now === 'closed' ? now : 'closing'));

  useImperativeHandle(ref, () => ({
    handleActiveItem(onOpened) {
      if (isOpen || isUpComing) return;
      // At once: the road has yet to bring the topic into view.
      setFold('open');
      opened.current = onOpened;
    },
    handleInActiveItem: close,
  }));

  const press = () => {
    if (isUpComing) modalUpComingRef.current?.handleUpdateVisible(true);
    else if (isOpen) close();
    else setFold('opening');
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
      {customActiveSearch && (
        <OpenPickedTopic onOpen={isUpComing ? undefined : () => setFold('opening')} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { alignSelf: 'center', marginBottom: 15 },
});
