import type { Ref, RefObject } from 'react';

import type { GlobalLoadingHandle } from '#/components/loaders/GlobalLoadingWithRef';

import type { HomeRow } from '../rows';
import type { UpComingHandle } from './ModalUpComing';

export interface TopicItemHandle {
  /** Opens the topic; `onOpened` runs when it was closed before. */
  handleActiveItem: (onOpened?: () => void) => void;
  handleInActiveItem: () => void;
}

/** How a lesson brings itself into view. */
export interface RoadListHandle {
  scrollToItem: (params: { item: HomeRow; animated: boolean; viewOffset: number }) => void;
}

export interface RoadmapTopicItemProps {
  ref?: Ref<TopicItemHandle>;
  item: HomeRow;
  modalUpComingRef: RefObject<UpComingHandle | null>;
  /** A lesson was pressed: true when it opens, false when it is locked. */
  onActiveItem: (isOpening: boolean) => void;
  flatListRef: RefObject<RoadListHandle | null>;
  /** The learner has opened the topic. */
  handleChangeActive?: (topicId: number | string) => void;
  loadingRef?: RefObject<GlobalLoadingHandle | null>;
  /** The first lesson of all has to be done before any other. */
  isDisableAllWithOnboard: boolean;
  /** The learner has picked this topic in the search. */
  customActiveSearch: boolean;
}

/** A line of the road. A topic opens into its lessons. */
export function RoadmapTopicItem(_props: RoadmapTopicItemProps) {
  return null;
}
