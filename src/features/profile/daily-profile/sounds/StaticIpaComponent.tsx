import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import type { IpaLessonItem } from '#/features/account/accounts/store/sound-lesson';
import type { IpaLearnData } from '#/features/account/accounts/store/statistic';
import { LearnButton } from '#/features/course/retention/components/LearnButton';
import { updateIPASelected } from '#/features/sounds/pronunciation/selected-lesson';
import { navigate } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { actionRenderGym } from '#/store/flags';
import { store } from '#/store/store';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { card } from '../card';
import { ValueCircle } from '../ValueCircle';

const SIZE = ratioW(64);

function onGoIpaScreen(lesson: IpaLessonItem) {
  trackPress('tab_profile', 'nav_to_ipa');
  store.dispatch(actionRenderGym({ data: { isRenderGym: true } }));
  store.dispatch(updateIPASelected({ info: lesson }));
  navigate(SCREEN_NAME.LEARN_IPA_SCREEN, { info: lesson.pronounce, infoLession: lesson });
}

/** How well the learner says single sounds, and a button that opens the lesson for a weak one. */
export function StaticIpaComponent({ data = {} }: { data?: IpaLearnData }) {
  const { data: sounds, lesson_ipa_data: lesson } = data;
  return (
    <View style={[card, styles.card]}>
      <Text size={16} weight="semibold" style={styles.title}>
        Tình hình học ngữ âm của tôi
      </Text>
      <View style={styles.sounds}>
        {sounds
          ? sounds
              .filter(({ score }) => score !== undefined)
              .map((sound, index) => (
                <ValueCircle
                  key={`${sound.text}-${index}`}
                  data={sound}
                  size={SIZE}
                  unit="%"
                  caption={`/${sound.text ?? ''}/`}
                />
              ))
          : [1, 2, 3].map((place) => (
              <ValueCircle key={place} data={{}} size={SIZE} unit="%" caption="-" isEmpty />
            ))}
      </View>
      {lesson && (
        <LearnButton text="Học IPA để luyện âm yếu" onPress={() => onGoIpaScreen(lesson)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginBottom: ratioW(8), paddingBottom: ratioW(16) },
  title: { marginBottom: ratioW(16), textAlign: 'center', color: CommonColors.text9 },
  sounds: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    gap: ratioW(8),
  },
});
