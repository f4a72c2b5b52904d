/*
 * Holds the current translation and lets the parent drive it through an imperative handle instead
 * of props. Showing a translation stores it for rendering and passes its English side to the
 * read-aloud hook, which requests the recording that the speaker button plays. While there is no
 * translation, nothing is rendered, and that includes the record button passed as `children`.
 */
import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Spinner } from '#/components/loaders/Spinner';
import type { Translation } from '#/components/markup/requests';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { trackingScreen } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { hitSlop, useSafeAreaPadding } from '#/theme/sizes';
import type { Id } from '#/utils/id';

import { IDEA_SCREEN } from './idea-screen';
import { translationText } from './translation-text';
import { useReadAloud } from './use-read-aloud';

export interface TypedTranslation extends Translation {
  conversationId?: Id;
}

export interface FooterTransalteHandle {
  /** Shows a translation, and requests its recording for the speaker button. */
  handleShow: (translation: TypedTranslation) => void;
  /**
   * Removes the panel together with the record button, and stops the voice.
   */
  handleHide: () => void;
  /**
   * Stops the voice but keeps the panel. The speaker button can start it again.
   */
  handlePause: () => void;
  /**
   * Has to be called with true when a take begins, and with false when it ends. During a take, the
   * translation can't be heard.
   */
  setDisableAudioPlay: (isDisabled: boolean) => void;
}

interface Props {
  ref?: Ref<FooterTransalteHandle>;
  /** The screen's record button. */
  children: ReactNode;
}

/**
 * Shows a typed sentence in both languages above the record button, so that the learner can say it. @public
 */
export function FooterTransalte({ ref, children }: Props) {
  const [translation, setTranslation] = useState<TypedTranslation>();
  // Kept apart from the translation: neither showing nor hiding resets it, so a take that is still
  // marked as running also blocks the speaker button of the next translation.
  const [isDisabled, setDisabled] = useState(false);
  const { paddingBottom } = useSafeAreaPadding();
  const voice = useReadAloud();

  // Has no dependency list, so the handle is renewed after each render and doesn't hold on to the
  // functions of an old one.
  useImperativeHandle(ref, () => ({
    handleShow(next) {
      trackingScreen(IDEA_SCREEN);
      setTranslation(next);
      // `change` stops the previous voice before it requests the new recording, so two
      // translations don't sound over each other.
      voice.change({
        sentence: translationText(next, 'trans'),
        conversation_id: next.conversationId,
      });
    },
    handleHide() {
      setTranslation(undefined);
      // Also cancels a pending wait. Otherwise a recording that arrives later would start to play
      // with no panel on the screen.
      voice.stop();
    },
    handlePause: voice.stop,
    setDisableAudioPlay(isOff) {
      setDisabled(isOff);
      // Disabling the button only blocks new presses. A voice that is already playing, or is due
      // to play on arrival, has to be stopped here.
      if (isOff) voice.stop();
    },
  }));

  // Has to come after the hooks, which must run in the same order at each render.
  if (!translation) return null;
  return (
    <View style={[styles.panel, { paddingBottom }]}>
      <Text size={10} style={styles.label}>
        TIẾNG VIỆT
      </Text>
      <View style={styles.box}>
        <Text style={styles.text}>{translationText(translation, 'orig')}</Text>
      </View>
      <Text size={10} style={[styles.label, styles.second]}>
        TIẾNG ANH
      </Text>
      <View style={styles.box}>
        <Pressable
          label="Nghe câu tiếng Anh"
          hitSlop={hitSlop}
          disabled={isDisabled}
          style={[styles.speaker, isDisabled && styles.disabled]}
          onPress={voice.play}
        >
          {voice.isWaiting ? (
            <Spinner size={ratioW(20)} color={CommonColors.jade_green1} />
          ) : (
            <Icon name="volume" size={ratioW(20)} color={CommonColors.jade_green1} />
          )}
        </Pressable>
        <Text style={styles.text}>{translationText(translation, 'trans')}</Text>
      </View>
      <View style={styles.foot}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { width: '100%', paddingHorizontal: ratioW(16), paddingTop: ratioW(16) },
  label: { color: CommonColors.gray17 },
  second: { marginTop: 16 },
  box: {
    flexDirection: 'row',
    minHeight: ratioW(61),
    marginTop: ratioW(8),
    padding: ratioW(12),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.white_02,
  },
  text: { flex: 1, fontSize: ratioW(14), lineHeight: ratioW(20), color: CommonColors.white },
  speaker: { width: ratioW(30), height: ratioW(20) },
  disabled: { opacity: 0.5 },
  foot: {
    height: ratioH(169),
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingBottom: ratioW(24),
  },
});
