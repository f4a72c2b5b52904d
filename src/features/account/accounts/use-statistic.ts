import { useSelector } from '#/store/selectors';

import type { ProfileStatistic } from './store/statistic';

/** What one block of the Profile tab shows; absent until the server has sent it. */
export const useStatistic = <Block extends keyof ProfileStatistic>(block: Block) =>
  useSelector(({ user }) => {
    // What an older version has stored may lack all of it.
    const statistic: ProfileStatistic | undefined = user.statistic;
    return statistic?.[block];
  });
