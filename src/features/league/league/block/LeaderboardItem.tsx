/*
 * Shows the learner's league standing from the stored statistics: a card with badge, name and days
 * left, and below it two figures. A press on the card or on its button runs the same open function
 * from useLeague. That fetches the league and then goes either to the result screen, if a change
 * of rank is waiting, or to the weekly chart. Until statistics exist, the empty defaults lead to a
 * placeholder badge, an invitation to study and zeros.
 */
import { useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { Icon } from '#/components/graphics/Icon';
import { Spinner } from '#/components/loaders/Spinner';
import { Pressable, TapSurface } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { showFailure } from '#/components/toasts/show-failure';
import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import type { LeaderboardInfo } from '#/features/account/accounts/store/statistic';
import { useStatistic } from '#/features/account/accounts/use-statistic';
import { navigate } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';
import { requestLeaderboard } from '../requests';

type RankBlock = NonNullable<LeaderboardInfo['rank_block']>;

/** Where the learner stands in the league. */
export function LeaderboardItem() {
  // The fallbacks let the block render before the statistics are there. rank_block needs one of
  // its own because Rank destructures it.
  const { rank_block = {}, score_block, on_top_block } = useStatistic('leaderboard_info') ?? {};
  return (
    <View style={styles.block}>
      <Text size={18} weight="bold">
        Xếp hạng
      </Text>
      <Rank rank={rank_block} />
      <View style={styles.figures}>
        <Figure value={score_block?.total_score} unit="tổng KN">
          <Image source={Pictures.point} style={styles.figurePicture} />
        </Figure>
        <Figure value={on_top_block?.on_top_times} unit="lần đạt top 3">
          <Image source={Images.img_crown} style={styles.figurePicture} />
        </Figure>
      </View>
    </View>
  );
}

function Rank({ rank }: { rank: RankBlock }) {
  // These fields may be missing. Without days left, or with 0, the card invites the learner to
  // study, and without up_rank_type no arrow is drawn.
  const { rank_badge, rank_name, remaining_days, up_rank_type, up_rank_description } = rank;
  // Called once here so that the card and the button share one request and one busy flag.
  const { open, isBusy } = useLeague(rank);

  return (
    <TapSurface style={styles.card} onPress={open}>
      <View style={styles.rank}>
        {rank_badge ? (
          <Image source={rank_badge} contentFit="contain" style={styles.badge} />
        ) : (
          <View style={[styles.badge, styles.noBadge]}>
            <Icon name="trophy" size={ratioW(32)} color={CommonColors.silver} />
          </View>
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

/** Fetches the league first: a change of rank that waits there is shown before the table. */
function useLeague({ rank_badge, action_sheet, share_poster }: RankBlock) {
  // The navigation object is used instead of a focus value from the render, because the answer
  // arrives later and has to be checked against the focus at that moment.
  const navigation = useNavigation();
  const [ask, isBusy] = useRequest(requestLeaderboard);

  const open = () => {
    // The card itself gets no busy flag, only the button does. This check keeps a press on the
    // card from sending a second request while the first is running.
    if (isBusy) return;
    ask({
      onSuccess(league) {
        // Whoever has gone on meanwhile isn't called back.
        if (!navigation.isFocused()) return;
        // A request can succeed and still bring no league. The learner then stays here and sees an
        // error.
        if (!league) {
          showError();
          return;
        }
        // A missing popup and a popup without a rank_id both lead to the chart. The comparison
        // with undefined lets a rank_id of 0 count as a change of rank.
        if (league.move_rank_popup?.rank_id === undefined) {
          navigate(SCREEN_NAME.WEEKLY_CHART_SCREEN);
        } else {
          // The result screen gets the fetched league together with parts of the stored rank
          // block. The spread comes first, so the fields after it win over fields of the same name
          // in the league.
          navigate(SCREEN_NAME.LEADERBOARD_RESULT_SCREEN, {
            ...league,
            action_sheet,
            share_poster,
            image: rank_badge,
            type: 'share_uprank',
          });
        }
        // Reached only after one of the two navigations, so failed, empty or abandoned requests
        // aren't tracked.
        trackPress('tab_profile', 'xem_leaderboard');
      },
      onFail: showFailure,
    });
  };
  return { open, isBusy };
}

/** Whether the learner would climb if the week ended now. */
function Standing({ isUp, text }: { isUp: boolean; text?: string }) {
  // Only "UP_RANK" counts as climbing. Any other type that gets here is drawn in red, with the
  // same arrow turned by 180 degrees.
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

const Figure = ({
  value = 0,
  unit,
  children,
}: {
  /**
   * A missing figure is shown as 0.
   */
  value?: number;
  unit: string;
  /**
   * The picture, drawn to the left of the number.
   */
  children: ReactNode;
}) => (
  <View style={styles.figure}>
    {children}
    <View style={styles.about}>
      <Text size={20} weight="bold" numberOfLines={1}>
        {value}
      </Text>
      <Text size={12} style={styles.days}>
        {unit}
      </Text>
    </View>
  </View>
);

/**
 * The look shared by the rank card and the two figures. Each spreads it first and adds its own
 * radius.
 */
const card = {
  backgroundColor: CommonColors.white,
  boxShadow: `0 2px 12px ${CommonColors.shadow}`,
};

/**
 * The rank card hides its overflow so that the coloured strip at its bottom follows the rounded
 * corners. The placeholder's radius of 32 is half of the badge's 64, which makes it a circle. The
 * figures share the row equally: (343 - 12) / 2 gives each 165.5 before scaling.
 */
const styles = StyleSheet.create({
  block: { width: ratioW(343), alignSelf: 'center', marginTop: ratioW(24), gap: ratioW(12) },
  card: { ...card, borderRadius: ratioW(24), overflow: 'hidden' },
  rank: { flexDirection: 'row', alignItems: 'center', gap: ratioW(12), padding: ratioW(16) },
  badge: { width: ratioW(64), height: ratioW(64) },
  noBadge: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(32),
    backgroundColor: CommonColors.white1,
  },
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
