import type { RuleSlide } from '../../../../src/features/league/weekly-league/records';
import { pictureOf, type Asker } from '../../../core/media';
import type { Routes } from '../../../core/routes';
import { board } from './board';
import { PROMOTED, RELEGATED } from './leagues';
import { learnResult } from './points';
import { leagueProfile } from './profiles';

const rules = (asker: Asker): RuleSlide[] => [
  {
    thumbnail: pictureOf(asker, 'league-rule-1'),
    title: 'Học để kiếm điểm',
    description:
      'Mỗi bài học và mỗi phút học đều cho bạn điểm KN. Bảng xếp hạng bắt đầu lại vào thứ Hai.',
  },
  {
    thumbnail: pictureOf(asker, 'league-rule-2'),
    title: 'Thăng hạng',
    description: `Cuối tuần, ${PROMOTED} bạn dẫn đầu sẽ lên giải đấu tiếp theo.`,
  },
  {
    thumbnail: pictureOf(asker, 'league-rule-3'),
    title: 'Giữ hạng',
    description: `${RELEGATED} bạn cuối bảng sẽ về giải đấu trước đó. Học đều mỗi ngày để giữ chỗ nhé!`,
  },
];

export const league: Routes = {
  'GET /kivo/api/v1/leaderboard': board,
  'GET /kivo/api/v1/leaderboard/profile': leagueProfile,
  'GET /kivo/api/v1/leaderboard/mechanism': rules,
  'GET /kivo/api/v1/leaderboard/learn_result': learnResult,
};
