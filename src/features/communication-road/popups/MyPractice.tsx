import type { HomePopup } from '#/features/study/store/topics';

import type { SetSituationHome } from '../context';

interface Props {
  /** What greets the learner on the road. */
  data: HomePopup | null;
  setSituationHomeContext: SetSituationHome;
}

/** Leads to a review of sentence patterns, when there is one. */
export function MyPractice(_props: Props) {
  return null;
}
