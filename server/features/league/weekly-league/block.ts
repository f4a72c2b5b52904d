import type { LeaderboardInfo } from '../../../../src/features/account/accounts/store/statistic';
import type { Call } from '../../../core/call';
import { pictureOf } from '../../../core/media';
import { sum } from '../../../core/sum';
import { badgeOf } from './board';
import { scores, totalScore } from './earnings';
import { changeAt, LEAGUES, type Change } from './leagues';
import { seasonOf } from './season';
import { placeAt, remainingDays } from './table';

const OUTLOOKS: Record<Change, { up_rank_type?: string; up_rank_description?: string }> = {
  1: { up_rank_type: 'UP_RANK', up_rank_description: 'Nhóm thăng hạng' },
  0: {},
  [-1]: { up_rank_type: 'DOWN_RANK', up_rank_description: 'Nhóm rớt hạng' },
};

/** The league section of the Profile tab. The learner can share each of its parts. */
export function leagueBlock(call: Call): LeaderboardInfo {
  const { learner } = call;
  const { league, topPlaces } = seasonOf(learner);
  const { name } = LEAGUES[league]!;
  const total = totalScore(learner);
  return {
    rank_block: {
      rank_name: name,
      rank_badge: badgeOf(call, league),
      remaining_days: remainingDays(),
      ...OUTLOOKS[changeAt(league, placeAt(league, sum(scores(learner))))],
      action_sheet: {
        header: `Bạn đang ở ${name}`,
        description: 'Khoe huy hiệu với bạn bè và rủ mọi người cùng leo hạng nhé!',
      },
      share_poster: { description: `mình đang chinh phục <b>${name}</b> rồi nè!` },
    },
    score_block: {
      total_score: total,
      action_sheet: {
        header: `Bạn đã có ${total.toLocaleString('vi')} KN`,
        description: 'Mỗi điểm là một lần bạn cố gắng. Chia sẻ niềm vui này nhé!',
      },
      share_poster: {
        description: `mình đã tích luỹ được <b>${total.toLocaleString('vi')} KN</b> rồi nè!`,
      },
    },
    on_top_block: {
      on_top_times: topPlaces,
      action_sheet: {
        header: `${topPlaces} lần đạt top 3`,
        description: 'Bảng vàng có tên bạn! Cho bạn bè xem thành tích này nhé!',
      },
      share_poster: { achievement_image: pictureOf(call, 'league-poster') },
    },
  };
}
