import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { IPA_TYPE } from '#/constants/pronunciation-codes';
import { SCREEN_NAME } from '#/constants/route-names';
import type { IpaLessonItem } from '#/features/account/accounts/store/sound-lesson';
import type { ReportedSound, ReportedSounds } from '#/features/course/retention/records';
import type { ReturnFlowParams } from '#/features/course/retention/route-params';
import { card } from '#/features/profile/daily-profile/card';
import { updateIPASelected } from '#/features/sounds/pronunciation/selected-lesson';
import { navigate } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { actionRenderGym } from '#/store/flags';
import { store } from '#/store/store';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { SoundGauge } from './SoundGauge';

const HINT = 'Bấm vào từng âm để luyện ngay bạn nhé';

interface Props extends ReturnFlowParams {
  good?: ReportedSounds;
  bad?: ReportedSounds;
}

const byScore = ({ ipas = [] }: ReportedSounds) =>
  [...ipas].sort((one, other) => (one.score ?? 0) - (other.score ?? 0));

/**
 * The places of three sounds that are sorted by score: the lowest is on the left, the next on the right, and
 * the highest in the middle.
 */
const MIDDLE = 1;
const inPlaces = ([left, right, middle]: ReportedSound[]) => [left, middle, right];

/** The sounds that the learner says well, and those that they should practise. */
export function IpaSoundsComponent({ good = {}, bad = {}, onNext }: Props) {
  const weak = byScore(bad);

  function practise(lesson: IpaLessonItem) {
    trackPress('report_study', 'nav_to_ipa');
    store.dispatch(actionRenderGym({ data: { isRenderGym: true } }));
    store.dispatch(updateIPASelected({ info: lesson }));
    navigate(SCREEN_NAME.LEARN_IPA_SCREEN, {
      info: { type_learn: IPA_TYPE.HOC_PHAT_AM, is_lock: false },
      infoLession: lesson,
      onNext,
    });
  }

  return (
    <View style={styles.cards}>
      <SoundsCard title={good.title}>
        {inPlaces(byScore(good)).map((sound, place) => (
          <SoundGauge key={place} sound={sound} isLarge={place === MIDDLE} />
        ))}
      </SoundsCard>
      <SoundsCard title={bad.title} hint={weak.length ? HINT : undefined}>
        {inPlaces(weak).map(
          (sound, place) =>
            (sound || place !== MIDDLE) && (
              <SoundGauge
                key={place}
                isWeak
                sound={sound}
                isLarge={place === MIDDLE}
                onPress={sound?.lesson_ipa_data && (() => practise(sound.lesson_ipa_data!))}
              />
            ),
        )}
      </SoundsCard>
    </View>
  );
}

interface CardProps {
  title?: string;
  hint?: string;
  children: ReactNode;
}

const SoundsCard = ({ title, hint, children }: CardProps) => (
  <View style={[card, styles.card]}>
    <Text size={16} weight="semibold" style={styles.title}>
      {title}
    </Text>
    <View style={styles.row}>{children}</View>
    {hint && (
      <Text size={12} style={styles.hint}>
        {hint}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  cards: { gap: ratioW(16), marginVertical: ratioW(16) },
  card: { gap: ratioW(16), paddingHorizontal: ratioW(16), paddingBottom: ratioW(24) },
  title: { textAlign: 'center', color: CommonColors.text9 },
  row: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
  },
  hint: { textAlign: 'center', color: CommonColors.text10 },
});
