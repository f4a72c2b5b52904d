import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { updateLearnAction } from '#/features/lessons/lesson-base/requests';
import { GlobalVariable } from '#/services/global-variable';
import { trackingData } from '#/services/tracking';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import type { MemoryBookItem } from './memory-book';
import { RelearnQuestion } from './RelearnQuestion';

export interface ModalRelearnHandle {
  onShow: (item: MemoryBookItem) => void;
}

interface Props {
  ref?: Ref<ModalRelearnHandle>;
  /** Called when the word counts as new again. */
  handleInit: () => void;
}

/** A window that asks whether the learner really wants to learn a remembered word again. */
export function ModalRelearn({ ref, handleInit }: Props) {
  const [item, setItem] = useState<MemoryBookItem>();
  const [isVisible, setVisible] = useState(false);
  const [send] = useRequest(updateLearnAction);
  const hide = () => setVisible(false);

  useImperativeHandle(ref, () => ({
    onShow(chosen) {
      setItem(chosen);
      setVisible(true);
    },
  }));

  function confirm() {
    hide();
    trackingData({
      screen_name: 'tab_profile/kho_tu_vung',
      gesture: 'tap',
      widget_type: 'button',
      widget_name: 'danh_dau_hoc_lai',
      event: 'da_nho',
    });
    send({
      data: {
        word_id: item?.word_id,
        practice_status: 'NEW_LEARN',
        learn_type: 'WORD',
        device_id: GlobalVariable.deviceId,
      },
      thing: item?.word_id,
      onSuccess: handleInit,
    });
  }

  return (
    <ModalWindow isVisible={isVisible} place="bottom" backdropOpacity={0.6} onPressOutside={hide}>
      <View style={styles.sheet}>
        <RelearnQuestion
          icon="repeat"
          title="Bạn muốn học lại từ này?"
          text={'Từ vựng sẽ được đánh dấu là "Mới học" và xuất hiện trong thuật toán ôn tập.'}
          stop="Bỏ qua"
          onStop={hide}
          onStay={confirm}
        />
        <Pressable label="Đóng" style={styles.close} onPress={hide}>
          <Icon name="x" color={CommonColors.gray4} />
        </Pressable>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  sheet: {
    alignItems: 'center',
    padding: ratioW(24),
    paddingBottom: ratioH(32),
    borderTopLeftRadius: ratioW(24),
    borderTopRightRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  close: { position: 'absolute', top: ratioW(16), right: ratioW(16) },
});
