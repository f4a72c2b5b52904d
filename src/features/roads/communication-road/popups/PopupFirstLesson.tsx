import { use, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { Gradient } from '#/components/graphics/Gradient';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { openLesson } from '#/features/course/learn-feed/open-lesson';
import { Image } from '#/platform/drawing/image';
import { trackingScreen, trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { absoluteStyle } from '#/theme/sizes';

import { SituationHomeContext } from '../context';

export interface FirstLessonHandle {
  handleUpdateVisible: (isVisible: boolean) => void;
}

const SCREEN = 'pu_first_lesson';

/** A popup that invites a new learner to the first lesson. Only its button closes it. */
export function PopupFirstLesson({ ref }: { ref?: Ref<FirstLessonHandle> }) {
  const { lesson_suggest_data: lesson } = use(SituationHomeContext);
  const [isVisible, setVisible] = useState(false);
  /**
   * Whether the popup is open. Unlike `isVisible`, it changes at once, so the second of two fast presses
   * does nothing.
   */
  const isOpen = useRef(false);

  useImperativeHandle(
    ref,
    () => ({
      handleUpdateVisible(isToShow) {
        isOpen.current = isToShow;
        setVisible(isToShow);
        if (isToShow) trackingScreen(SCREEN);
      },
    }),
    [],
  );

  function learn() {
    if (!isOpen.current) return;
    isOpen.current = false;
    setVisible(false);
    trackPress(SCREEN, 'learn_first_lesson');
    // Leaves out the lesson's type, so that the first lesson always opens as a study lesson.
    if (lesson) openLesson({ ...lesson, type: undefined, lesson_type: undefined });
  }

  return (
    <ModalWindow isVisible={isVisible} place="bottom" animation="fade" backdropOpacity={DIM}>
      <Gradient
        colors={[CommonColors.transparent, CommonColors.black]}
        angle={180}
        style={styles.shade}
      />
      <View style={styles.bubble}>
        <Text size={16} style={styles.text}>
          Hãy cùng thử sức với{' '}
          <Text weight="semibold" style={styles.marked}>
            bài học đầu tiên
          </Text>{' '}
          xem sao nhé!
        </Text>
        <Pressable style={styles.button} onPress={learn}>
          <Text size={12} weight="semibold" style={styles.buttonText}>
            HỌC THỬ NGAY
          </Text>
        </Pressable>
        <View style={styles.tail} />
      </View>
      <Image source={Images.img_transition} style={styles.picture} contentFit="contain" />
    </ModalWindow>
  );
}

/** The opacity of the backdrop. */
const DIM = 0x60 / 0xff;

const styles = StyleSheet.create({
  shade: { position: 'absolute', ...absoluteStyle, top: undefined, height: ratioW(198) },
  bubble: {
    width: ratioW(245),
    minHeight: ratioW(112),
    marginLeft: ratioW(104),
    padding: ratioW(16),
    justifyContent: 'space-between',
    borderRadius: ratioW(20),
    backgroundColor: CommonColors.white,
  },
  text: { lineHeight: ratioW(22), color: CommonColors.text1 },
  marked: { color: CommonColors.jade_green },
  button: {
    alignSelf: 'flex-end',
    width: ratioW(111),
    height: ratioW(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.orange3,
  },
  buttonText: { color: CommonColors.white },
  tail: {
    position: 'absolute',
    left: ratioW(24),
    bottom: -ratioW(8),
    width: ratioW(18),
    height: ratioW(18),
    backgroundColor: CommonColors.white,
    transform: [{ rotate: '45deg' }],
  },
  picture: { width: ratioW(198), height: ratioW(198) },
});
