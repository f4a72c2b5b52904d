import { StyleSheet, View } from 'react-native';

import { GradientText } from '#/components/graphics/GradientText';
import { Icon, type IconName } from '#/components/graphics/Icon';
import { Shimmer } from '#/components/loaders/Shimmer';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { useStatistic } from '#/features/account/accounts/use-statistic';
import { navigate } from '#/services/navigation';
import { trackingScreen } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { detailCard } from './detail-card';
import { LearnFirst } from './LearnFirst';
import { LineChart } from './LineChart';
import { PieChartComponent } from './PieChartComponent';
import { countsOf, MEMORY, type ChartType } from './slices';

interface Props {
  type: ChartType;
  icon: IconName;
  title: string;
  /** The unit after each number, such as "từ" ("words"). */
  unit: string;
  /** A colour for each stage of memory, from new to remembered. */
  colors: readonly string[];
  /** The colours of the link to the lessons, which replaces the chart if there is nothing to count. */
  linkColors?: readonly string[];
  /** The screen that lists everything that the chart counts. */
  book: typeof SCREEN_NAME.VOCABULARY_BOOK_SCREEN | typeof SCREEN_NAME.STRUCTURE_BOOK_SCREEN;
  isLoading: boolean;
}

/** A ring chart of how well the learner remembers their words or sentence patterns. */
export function StatisticChart({
  type,
  icon,
  title,
  unit,
  colors,
  linkColors,
  book,
  isLoading,
}: Props) {
  const { counts, total } = countsOf(useStatistic('statistics'), type);

  function openBook() {
    navigate(book);
    trackingScreen('tab_profile/kho_tu_vung');
  }

  return (
    <View style={detailCard}>
      <View style={styles.header}>
        <Icon name={icon} size={ratioW(22)} color={colors.at(-1)} />
        <Text size={18} weight="bold" style={styles.title}>
          {title}
        </Text>
        {total > 0 && (
          <Pressable label={`Xem chi tiết ${title}`} activeOpacity={0.8} onPress={openBook}>
            <GradientText
              size={14}
              colors={[CommonColors.jade_green1, CommonColors.jade_green]}
              style={styles.link}
            >
              Xem chi tiết
            </GradientText>
          </Pressable>
        )}
      </View>
      {total > 0 ? (
        <>
          <View style={styles.chart}>
            {isLoading ? (
              <Shimmer style={styles.placeholder} />
            ) : (
              <>
                <PieChartComponent counts={counts} total={total} colors={colors} />
                <View style={styles.middle}>
                  <Text size={16} style={styles.taken}>
                    thu nạp
                  </Text>
                  <Text weight="bold" size={SIZES[String(total).length] ?? SMALLEST}>
                    {total}
                    <Text size={12}> {unit}</Text>
                  </Text>
                </View>
              </>
            )}
          </View>
          <View style={styles.legend}>
            {MEMORY.map(({ status, label }, index) => (
              <LineChart
                key={status}
                iconColor={colors[index] ?? ''}
                title={`${label} (${counts[index]} ${unit})`}
              />
            ))}
          </View>
        </>
      ) : (
        <LearnFirst colors={linkColors} onPress={() => navigate(SCREEN_NAME.HOME_SCREEN)} />
      )}
    </View>
  );
}

/** The font size of the total, by its number of digits, so that it fits into the ring. */
const SIZES: Record<number, number> = { 1: 36, 2: 36, 3: 32, 4: 26 };
const SMALLEST = 20;

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(8),
    paddingTop: ratioW(20),
    paddingHorizontal: ratioW(16),
  },
  title: { flex: 1 },
  link: { textDecorationLine: 'underline' },
  chart: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  placeholder: {
    flex: 0,
    width: ratioH(179),
    height: ratioH(179),
    borderRadius: ratioH(90),
  },
  middle: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
  },
  taken: { color: CommonColors.gray12 },
  legend: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: ratioH(4),
    paddingHorizontal: ratioW(20),
    paddingBottom: ratioW(14),
  },
});
