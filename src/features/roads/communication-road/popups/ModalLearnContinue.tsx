import { use, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { updateLevelInfo } from '#/features/account/way-in/actions';
import { openLesson } from '#/features/course/learn-feed/open-lesson';
import { savePopup } from '#/features/course/learn-feed/save-popup';
import type { HomePopup, SuggestLesson } from '#/features/course/learn-feed/topics';
import { Image } from '#/platform/drawing/image';
import { trackingScreen, trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { SituationHomeContext } from '../context';

/** The next lesson, together with the server's texts for the popup. */
type NextLesson = SuggestLesson & HomePopup;

export interface LearnContinueHandle {
  setDataModal: (data: NextLesson) => void;
  onShow: () => void;
}

interface Props {
  ref?: Ref<LearnContinueHandle>;
  /** Called instead of opening the lesson. */
  handleFinish?: () => void;
}

const SCREEN = 'pu_next_lesson';
const POPUP_TYPE = 'COMMUNICATE_SUGGEST_LESSON';

const doNothing = () => {};

/** A popup that welcomes the learner back and offers the next lesson. */
export function ModalLearnContinue({ ref, handleFinish }: Props) {
  const dispatch = useDispatch();
  const { lesson_suggest_data: lesson } = use(SituationHomeContext);
  const [isVisible, setVisible] = useState(false);
  const [data, setData] = useState<NextLesson>({});
  /** What to do when the popup has closed. The first press decides, and later ones are ignored. */
  const next = useRef<() => void>(undefined);

  useImperativeHandle(
    ref,
    () => ({
      setDataModal: setData,
      onShow() {
        next.current = undefined;
        setVisible(true);
        trackingScreen(SCREEN);
      },
    }),
    [],
  );

  function close(andThen: () => void) {
    if (!next.current) next.current = andThen;
    setVisible(false);
    dispatch(updateLevelInfo({ is_show_popup_continue: true }));
  }

  function learn() {
    if (handleFinish) handleFinish();
    else if (lesson) openLesson(lesson, { isPracticeAlone: true });
  }

  /**
   * Asks the server not to send this popup any more. A failure is ignored, as it only means that the popup
   * comes back another time.
   */
  const turnOff = () => void savePopup(POPUP_TYPE).catch(() => {});

  return (
    <ModalWindow
      isVisible={isVisible}
      backdropColor={CommonColors.shadowText}
      onPressOutside={() => close(doNothing)}
      onHidden={() => next.current?.()}
    >
      <View style={styles.card}>
        <Text size={24} weight="bold" style={styles.title}>
          {data.title}
        </Text>
        <Text size={16} style={styles.description}>
          {data.description}
        </Text>
        <Image source={data.thumbnail} style={styles.picture} contentFit="cover" />
        <View style={styles.lesson}>
          <Text size={16} weight="semibold" style={styles.name}>
            {data.lesson_name}
          </Text>
          <Text size={14} style={styles.meaning}>
            {data.lesson_name_vi}
          </Text>
        </View>
        <GlobalButton
          isLinear
          text="Tiếp tục"
          containerStyle={styles.button}
          textStyle={styles.buttonText}
          onPress={() => {
            trackPress(SCREEN, 'tiep_tuc');
            close(learn);
          }}
        />
        <Pressable style={styles.link} onPress={() => close(turnOff)}>
          <Text size={14} style={styles.linkText}>
            {data.info || 'Không hiện thông báo này nữa'}
          </Text>
        </Pressable>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    width: ratioW(327),
    padding: ratioW(24),
    paddingBottom: ratioW(12),
    alignItems: 'center',
    gap: ratioW(16),
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  title: { lineHeight: ratioW(32), textAlign: 'center', color: CommonColors.text1 },
  description: { lineHeight: ratioW(24), textAlign: 'center', color: CommonColors.text1 },
  picture: { width: ratioW(67), height: ratioW(67), borderRadius: ratioW(67) / 2 },
  lesson: { alignItems: 'center', gap: ratioW(4) },
  name: { lineHeight: ratioW(22), textAlign: 'center', color: CommonColors.text1 },
  meaning: { lineHeight: ratioW(20), textAlign: 'center', color: CommonColors.gray4 },
  button: { width: '100%' },
  buttonText: { fontSize: ratioW(19) },
  link: { padding: ratioW(8) },
  linkText: {
    lineHeight: ratioW(20),
    textAlign: 'center',
    textDecorationLine: 'underline',
    color: CommonColors.gray4,
  },
});
