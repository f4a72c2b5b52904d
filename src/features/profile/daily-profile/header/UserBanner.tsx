import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import type { DailyPoint, DailySummary } from '#/features/account/accounts/store/statistic';
import { LearnButton } from '#/features/course/retention/components/LearnButton';
import { navigate } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { card } from '../card';
import { ValueCircle } from '../ValueCircle';
import { AudioWaves } from './AudioWaves';

const track = (widget: string) => trackPress('tab_profile', widget);

function onGoHome() {
  track('nav_to_learn');
  navigate(SCREEN_NAME.HOME_SCREEN);
}

/** How today compares with yesterday, in figures and in the learner's own voice. */
export function UserBanner({ data = {} }: { data?: DailySummary }) {
  const { sub_title_day_summary, pronunciation_point, word_in_sentence, sentence } = data;
  const replays = sentence && [
    [sentence.yesterday_sentence_text, sentence.yesterday_sentence_audio],
    [sentence.today_sentence_text, sentence.today_sentence_audio],
  ];
  return (
    <View style={[card, styles.banner]}>
      {!!sub_title_day_summary && (
        <Text size={16} style={styles.text}>
          {sub_title_day_summary}
        </Text>
      )}
      <Text size={16} weight="semibold" style={styles.text}>
        Tiến bộ hàng ngày
      </Text>
      <View style={styles.points}>
        <PointCompare data={pronunciation_point} />
        <PointCompare data={word_in_sentence} />
      </View>
      {replays?.map(
        ([text, audio], index) =>
          !!text && (
            <View key={index} style={styles.replay}>
              <Text size={12} style={styles.sentence}>
                {text}
              </Text>
              <AudioWaves uri={audio} onPlay={() => track('replay_user_audio')} />
            </View>
          ),
      )}
      <LearnButton text="Học tiếp ở Learn để tiến bộ hơn" onPress={onGoHome} />
    </View>
  );
}

/** One of today's values, compared with yesterday's. */
function PointCompare({ data = {} }: { data?: DailyPoint }) {
  const { score, word_count, text } = data;
  return (
    <ValueCircle
      data={data}
      size={ratioW(72)}
      caption={text}
      isCount={word_count !== undefined}
      isEmpty={score === 0 || word_count === 0 || (score ?? word_count) === undefined}
    />
  );
}

const styles = StyleSheet.create({
  banner: { marginBottom: ratioW(16), paddingBottom: ratioW(24), paddingHorizontal: ratioW(16) },
  text: { textAlign: 'center', color: CommonColors.text9 },
  points: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    marginTop: ratioW(16),
    paddingHorizontal: ratioW(20),
  },
  replay: { alignItems: 'center', gap: ratioW(8), marginTop: ratioW(16) },
  sentence: { textAlign: 'center', textTransform: 'uppercase', color: CommonColors.text10 },
});
