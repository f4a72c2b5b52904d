import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { handleShowPopupRegister } from '#/components/windows/popup-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import type { IpaLessonItem, IpaPartInfo } from '#/features/account/accounts/store/sound-lesson';
import { updateIPASelected } from '#/features/sounds/pronunciation/selected-lesson';
import { GlobalVariable } from '#/services/global-variable';
import { navigate } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { actionRenderGym } from '#/store/flags';
import { store } from '#/store/store';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { IconType } from './IconType';
import { LessonCard } from './LessonCard';
import { partsOf } from './parts';

function openPart(info: IpaPartInfo, lesson: IpaLessonItem) {
  store.dispatch(updateIPASelected({ info: lesson }));
  store.dispatch(actionRenderGym({ data: { isRenderGym: true } }));
  trackPress(SCREEN_TRACKING.IPA_SCREEN, `start_${info.type_learn}`, lesson.id);
  navigate(SCREEN_NAME.LEARN_IPA_SCREEN, { info, infoLession: lesson });
}

/** The card of one sound, with the buttons of its lesson's parts. */
export function ItemIPA({ lesson, index }: { lesson: IpaLessonItem; index: number }) {
  const needsAccount = !!lesson.is_lock_register && index > 0;

  function handlePress(info: IpaPartInfo) {
    if (needsAccount && !GlobalVariable.accessToken) handleShowPopupRegister();
    else if (!info.is_lock) openPart(info, lesson);
  }

  return (
    <LessonCard
      heading={
        <>
          <View style={styles.badge}>
            <Text size={14} weight="bold" style={styles.place}>
              {index + 1}
            </Text>
          </View>
          <Text size={16} weight="semibold" style={styles.description}>
            {lesson.description}
          </Text>
        </>
      }
      parts={partsOf(lesson).map((info) => (
        <IconType
          key={info.type_learn}
          type={info.type_learn}
          isLocked={!!info.is_lock || needsAccount}
          onPress={() => handlePress(info)}
        />
      ))}
    />
  );
}

const styles = StyleSheet.create({
  badge: {
    width: ratioW(32),
    height: ratioW(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.jade_green3,
  },
  place: { color: CommonColors.jade_green5 },
  description: { flex: 1, lineHeight: ratioW(22), color: CommonColors.text1 },
});
