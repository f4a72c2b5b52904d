import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { GlobalPopup, type GlobalPopupHandle } from '#/components/windows/GlobalPopup';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { TimePicker } from '#/platform/input/time-picker';
import { readNotificationPermission } from '#/platform/push/notification-permission';
import { openLearnHome } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { _registerNotify, tellWhereRemindersCome } from '../register';

interface PendingAction {
  data?: { text?: string };
}

export interface ModalPickTimeHandle {
  /** Opens the sheet. The text of the first action is its title. */
  handlehSow: (actions: PendingAction[]) => void;
  handleHide: () => void;
}

interface Props {
  ref?: Ref<ModalPickTimeHandle>;
  /** Called with the learner's choice when the sheet has closed. */
  handleSubmitPickTime: (time: Date) => void;
}

/**
 * Reads whether notifications are allowed. If the phone can't say, they count as allowed, so that the
 * learner can continue.
 */
const readPermission = () => readNotificationPermission().catch(() => 'granted');

/**
 * Asks at what time the learner wants to study each day. If they close the sheet without a choice, they are
 * led home.
 */
export function ModalPickTime({ ref, handleSubmitPickTime }: Props) {
  const [isVisible, setVisible] = useState(false);
  const [title, setTitle] = useState<string>();
  const [initial, setInitial] = useState(() => new Date());
  const question = useRef<GlobalPopupHandle>(null);
  const { paddingBottom } = useSafeAreaPadding();

  const wheel = useRef<Date>(undefined);
  const chosen = useRef<Date>(undefined);
  /**
   * Whether the sheet is open. This is a ref, because a callback that waits for the permission would still
   * see the old `isVisible` if the learner has closed the sheet meanwhile.
   */
  const isOpen = useRef(false);

  function close(time?: Date) {
    if (!isOpen.current) return;
    isOpen.current = false;
    chosen.current = time;
    setVisible(false);
  }
  const putAway = () => close();

  useImperativeHandle(ref, () => ({
    handlehSow([action]) {
      isOpen.current = true;
      // When the sheet opens again, it shows the time that the learner chose before.
      const time = chosen.current ?? new Date();
      wheel.current = time;
      setInitial(time);
      setTitle(action?.data?.text);
      setVisible(true);
    },
    handleHide: putAway,
  }));

  async function handleRequestNoti() {
    const permission = await readPermission();
    if (permission === 'unavailable') {
      tellWhereRemindersCome();
    } else if (permission !== 'granted') {
      question.current?.onShow();
      return;
    }
    close(wheel.current);
  }

  /**
   * When the phone itself asks for the permission, the learner can continue with either answer. If only the
   * phone's settings can help, the sheet stays open until notifications are allowed there.
   */
  async function turnOn() {
    const wasBlocked = (await readPermission()) === 'blocked';
    if ((await _registerNotify()) || !wasBlocked) close(wheel.current);
  }

  return (
    <>
      <ModalWindow
        isVisible={isVisible}
        place="bottom"
        backdropColor={CommonColors.shadowText}
        backdropOpacity={0.8}
        onPressOutside={putAway}
        onHidden={() => (chosen.current ? handleSubmitPickTime(chosen.current) : openLearnHome())}
      >
        <View style={[styles.sheet, { paddingBottom: paddingBottom + ratioW(24) }]}>
          <Text role="heading" size={20} weight="semibold" style={styles.title}>
            {title}
          </Text>
          <TimePicker
            initial={initial}
            onChange={(time) => {
              wheel.current = time;
            }}
          />
          <GlobalButton
            isLinear
            text="OK"
            borderRadius={ratioW(24)}
            containerStyle={styles.button}
            onPress={() => void handleRequestNoti()}
          />
        </View>
      </ModalWindow>
      <GlobalPopup
        ref={question}
        closeWhenClickOutside={false}
        renderContainer={
          <Text size={16} weight="semibold" style={styles.question}>
            Bạn chưa bật thông báo, vui lòng bật thông báo để nhận được lời nhắc nhé!
          </Text>
        }
        titleBtnOK="Bật ngay"
        callBackOnPressOK={() => void turnOn()}
        titleLater="Để sau"
        callBackLater={putAway}
      />
    </>
  );
}

const styles = StyleSheet.create({
  sheet: {
    alignItems: 'center',
    gap: ratioW(24),
    paddingTop: ratioW(24),
    borderTopLeftRadius: ratioW(24),
    borderTopRightRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  title: { maxWidth: ratioW(327), textAlign: 'center', color: CommonColors.text6 },
  button: { width: ratioW(327), height: ratioW(48), borderRadius: ratioW(24) },
  question: {
    paddingHorizontal: ratioW(24),
    lineHeight: ratioW(24),
    textAlign: 'center',
    color: CommonColors.text6,
  },
});
