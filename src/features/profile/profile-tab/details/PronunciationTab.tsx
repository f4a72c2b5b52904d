import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalCircularProgress } from '#/components/score/GlobalCircularProgress';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import type { ScoredSound, SoundStatistic } from '#/features/account/accounts/store/statistic';
import { useStatistic } from '#/features/account/accounts/use-statistic';
import { navigate } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { detailCard } from './detail-card';
import { LearnFirst } from './LearnFirst';
import { LineIPA } from './LineIPA';

/** How near the learner's pronunciation comes to a native speaker's. */
export function PronunciationTab() {
  const sounds = useStatistic('statistics')?.find(({ type }) => type === 'ipa')?.data;
  const { average_score = 0, good_ipa = [], bad_ipa = [] } = (sounds ?? {}) as SoundStatistic;
  const isEmpty = !good_ipa.length && !bad_ipa.length;

  return (
    <View style={detailCard}>
      <View style={styles.header}>
        <View style={styles.icon}>
          <Icon name="mic" size={ratioW(26)} color={CommonColors.peri8} />
        </View>
        <View style={styles.titles}>
          <Text size={24} weight="bold" style={styles.title}>
            Phát âm
          </Text>
          <Text size={14} style={styles.subtitle}>
            {'so với người\nbản xứ'}
          </Text>
        </View>
        <GlobalCircularProgress
          fill={Math.max(average_score, 0)}
          size={ratioW(85)}
          strokeWidth={ratioW(4)}
          titleStyle={styles.score}
          isDisable={isEmpty}
        />
      </View>
      {isEmpty ? (
        <LearnFirst onPress={() => navigate(SCREEN_NAME.LIST_IPA_SCREEN)} />
      ) : (
        <View style={styles.sounds}>
          <Sounds heading="Các âm LÀM TỐT" sounds={good_ipa} />
          <Sounds heading="Các âm cần cải thiện" sounds={bad_ipa} />
        </View>
      )}
    </View>
  );
}

/** Three sounds with their scores. If there are fewer, the remaining rows are faint. */
const Sounds = ({ heading, sounds }: { heading: string; sounds: ScoredSound[] }) => (
  <View>
    <Text size={12} weight="semibold" style={styles.heading}>
      {heading}
    </Text>
    {[0, 1, 2].map((place) => {
      const { ipa = '', score } = sounds[place] ?? {};
      return (
        <LineIPA key={place} title={ipa} percent={score} containerStyle={!ipa && styles.faint} />
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: ratioW(15),
    paddingHorizontal: ratioW(18.5),
  },
  icon: {
    width: ratioW(50),
    height: ratioW(50),
    borderRadius: ratioW(16),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.peri3,
  },
  titles: { flex: 1, marginLeft: ratioW(10) },
  title: { lineHeight: ratioW(32) },
  subtitle: { lineHeight: ratioW(18), color: CommonColors.gray5 },
  score: { fontSize: ratioW(32) },
  sounds: { flex: 1, justifyContent: 'center', gap: ratioW(12), paddingBottom: ratioW(4) },
  heading: {
    marginLeft: ratioW(16),
    marginBottom: ratioW(4),
    textTransform: 'uppercase',
    color: CommonColors.gray12,
  },
  faint: { opacity: 0.35 },
});
