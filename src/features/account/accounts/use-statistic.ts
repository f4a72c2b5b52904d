import { useSelector } from '#/store/selectors';

import type { ProfileStatistic } from './store/statistic';

/** Returns the statistics for one block of the Profile tab. Undefined until the server has sent them. */
export const useStatistic = <Block extends keyof ProfileStatistic>(block: Block) =>
  useSelector(({ user }) => {
    // An older version of the app may have stored a user without statistics.
    const statistic: ProfileStatistic | undefined = user.statistic;
    return statistic?.[block];
  });
