import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const league: Feature = {
  screens: {
    [SCREEN_NAME.USER_RANKING_ADD_EXP_SCREEN]: () => import('./screens/UserRankingAddExp'),
    [SCREEN_NAME.USER_RANKING_SCREEN]: () => import('./screens/UserRankingScreen'),
    [SCREEN_NAME.WEEKLY_CHART_SCREEN]: () => import('./board/WeeklyChartScreen'),
    [SCREEN_NAME.PROFILE_USER_OTHER_SCREEN]: () => import('./other-learner/ProfileUserOtherScreen'),
    [SCREEN_NAME.LEADERBOARD_RESULT_SCREEN]: () => import('./result/LeaderboardResultScreen'),
    [SCREEN_NAME.NOTI_LEADERBOARD_SCREEN]: () => import('./result/NotificationLeaderboardScreen'),
  },
};
