import { useSelector } from '#/store/selectors';

import { stageRequests, stageWordsRequests, type RoadRequests } from './requests';
import { stageActions, stageWordsActions, type RoadActions } from './store/road-actions';

/** The slice that a road is kept in, and the actions that load and write it. */
export interface Road {
  slice: 'stage' | 'stageWords';
  actions: RoadActions & RoadRequests;
}

/** The road of the Learn tab. */
export const learnTabRoad: Road = {
  slice: 'stage',
  actions: { ...stageActions, ...stageRequests },
};
/** The vocabulary road outside the Learn tab: both may be open, each with its own selection. */
export const vocabularyOnlyRoad: Road = {
  slice: 'stageWords',
  actions: { ...stageWordsActions, ...stageWordsRequests },
};

/** The road that a screen above both was opened from: the selected stage and level are its own. */
export const useRoadInFront = () =>
  useSelector(({ ab }) => (ab.isFocusTuVung ? vocabularyOnlyRoad : learnTabRoad));

/** Whether that is the vocabulary road, for a learner whose experiment leads lessons back to it. */
export function useAbTestingTuVung() {
  const isNewFollowTuVung = useSelector(({ ab }) => ab.abTestingTuVung === 'B' && ab.isFocusTuVung);
  return { isNewFollowTuVung };
}
