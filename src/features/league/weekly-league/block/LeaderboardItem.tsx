import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { Icon } from '#/components/graphics/Icon';
import { Spinner } from '#/components/loaders/Spinner';
import { Pressable, TapSurface } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { showFailure } from '#/components/toasts/show-failure';
import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import type { LeaderboardInfo, Sharing } from '#/features/account/accounts/store/statistic';
import { useStatistic } from '#/features/account/accounts/use-statistic';
import { Image } from '#/platform/drawing/image';
import { navigate } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { useOpening } from '#/store/use-opening';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';
import { requestLeaderboard } from '../requests';
import { PopupShare } from '../share/PopupShare';
import type { ShareSheetData } from '../share/share-data';

type RankBlock = NonNullable<LeaderboardInfo['rank_block']>;

/** The league section of the Profile tab. */
export function LeaderboardItem() {
  const info = useStatistic('leaderboard_info') ?? {};
  const { rank_block = {}, score_block = {}, on_top_block = {} } = info;
  const [shared, setShared] = useState<ShareSheetData>();
  const [isSharing, setSharing] = useState(false);

  const share = (widget_name: string, data: ShareSheetData) => () => {
    trackPress(SCREEN_TRACKING.PROFILE, widget_name);
    setShared(data);
    setSharing(true);
  };

  return (
    <View style={styles.block}>
      <Text size={18} weight="bold">
        Xếp hạng
      </Text>
      <Rank
        rank={rank_block}
        onPressRank={share('xem_rank', {
          ...sharingOf(rank_block),
          image: rank_block.rank_badge,
          type: 'share_rank',
        })}
      />
      <View style={styles.figures}>
        <Figure
          value={score_block.total_score}
          unit="tổng KN"
          onPress={share('sum_points', {
            ...sharingOf(score_block),
            image: Pictures.img_sum_points,
            type: 'share_exp',
          })}
        >
          <Image source={Pictures.point} style={styles.figurePicture} />
        </Figure>
        <Figure
          value={on_top_block.on_top_times}
          unit="lần đạt top 3"
          onPress={share('top_medals', {
            ...sharingOf(on_top_block),
            image: Pictures.img_cup_learnfeed,
            type: 'share_top',
          })}
        >
          <Image source={Images.img_crown} style={styles.figurePicture} />
        </Figure>
      </View>
      {shared && (
        <PopupShare isVisible={isSharing} onClose={() => setSharing(false)} data={shared} />
      )}
    </View>
  );
}

const sharingOf = ({ action_sheet, share_poster }: Sharing) => ({ action_sheet, share_poster });

function Rank({ rank, onPressRank }: { rank: RankBlock; onPressRank: () => void }) {
  const { rank_badge, rank_name, remaining_days, up_rank_type, up_rank_description } = rank;
  const { open, isBusy } = useLeague(rank);

  return (
    <TapSurface style={styles.card} onPress={open}>
      <View style={styles.rank}>
        {rank_badge ? (
          <Pressable label="Chia sẻ huy hiệu" onPress={onPressRank}>
            <Image source={rank_badge} contentFit="contain" style={styles.badge} />
          </Pressable>
        ) : (
          <Image source={Pictures.rank_current} style={styles.badge} aria-hidden />
        )}
        <View style={styles.about}>
          <Text size={16} weight="bold">
            {rank_name || 'Chưa tham gia giải đấu'}
          </Text>
          <Text size={13} style={styles.days}>
            {remaining_days
              ? `Kết thúc sau ${remaining_days} ngày`
              : 'Học thêm để nhận huy hiệu nhé '}
          </Text>
        </View>
        {!!up_rank_type && (
          <Standing isUp={up_rank_type === 'UP_RANK'} text={up_rank_description} />
        )}
      </View>
      <Pressable busy={isBusy} style={styles.more} onPress={open}>
        <Text size={14} weight="semibold" style={styles.moreText}>
          Xem thêm
        </Text>
        {isBusy ? (
          <Spinner size={ratioW(18)} color={CommonColors.jade_green} />
        ) : (
          <Icon name="right" size={ratioW(18)} color={CommonColors.jade_green} />
        )}
      </Pressable>
    </TapSurface>
  );
}

/**
 * Requests the league before opening it. If the reply contains the result of the learner's last week, the
 * app shows that first, and the table afterwards.
 */
function useLeague(rank: RankBlock) {
  const [ask, isBusy] = useOpening(requestLeaderboard);

  const open = () => {
    if (isBusy) return;
    ask({
      onSuccess(league) {
        if (!league) {
          showError();
          return;
        }
        if (league.move_rank_popup?.rank_id === undefined) {
          navigate(SCREEN_NAME.WEEKLY_CHART_SCREEN);
        } else {
          navigate(SCREEN_NAME.LEADERBOARD_RESULT_SCREEN, {
            ...league,
            ...sharingOf(rank),
            image: rank.rank_badge,
            type: 'share_uprank',
          });
        }
        trackPress('tab_profile', 'xem_leaderboard');
      },
      onFail: showFailure,
    });
  };
  return { open, isBusy };
}

/** Shows whether the learner would go up or down if the week ended now. */
function Standing({ isUp, text }: { isUp: boolean; text?: string }) {
  const color = isUp ? CommonColors.green4 : CommonColors.red5;
  return (
    <View style={styles.standing}>
      <View style={{ transform: [{ rotate: isUp ? '0deg' : '180deg' }] }}>
        <Icon name="shift" size={ratioW(28)} color={color} filled />
      </View>
      <Text size={11} weight="semibold" style={[styles.standingText, { color }]}>
        {text}
      </Text>
    </View>
  );
}

interface FigureProps {
  value?: number;
  unit: string;
  /** Shares the figure. Disabled while it is 0. */
  onPress: () => void;
  children: ReactNode;
}

const Figure = ({ value = 0, unit, onPress, children }: FigureProps) => (
  <Pressable label={`${value} ${unit}`} disabled={!value} style={styles.figure} onPress={onPress}>
    {children}
    <View style={styles.about}>
      <Text size={20} weight="bold" numberOfLines={1}>
        {value}
      </Text>
      <Text size={12} style={styles.days}>
        {unit}
      </Text>
    </View>
  </Pressable>
);

const card = {
  backgroundColor: CommonColors.white,
  boxShadow: `0 2px 12px ${CommonColors.shadow}`,
};

const styles = StyleSheet.create({
  block: { width: ratioW(343), alignSelf: 'center', marginTop: ratioW(24), gap: ratioW(12) },
  card: { ...card, borderRadius: ratioW(24), overflow: 'hidden' },
  rank: { flexDirection: 'row', alignItems: 'center', gap: ratioW(12), padding: ratioW(16) },
  badge: { width: ratioW(64), height: ratioW(64) },
  about: { flex: 1, gap: ratioW(2) },
  days: { color: CommonColors.gray5 },
  standing: { maxWidth: ratioW(84), alignItems: 'center' },
  standingText: { textAlign: 'center' },
  more: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: ratioW(44),
    paddingHorizontal: ratioW(16),
    backgroundColor: CommonColors.jade_green9,
  },
  moreText: { color: CommonColors.jade_green5 },
  figures: { flexDirection: 'row', gap: ratioW(12) },
  figure: {
    ...card,
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(10),
    padding: ratioW(14),
    borderRadius: ratioW(16),
  },
  figurePicture: { width: ratioW(36), height: ratioW(36) },
});
