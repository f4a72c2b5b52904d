import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { showFailure } from '#/components/toasts/show-failure';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { isSuccess, toFailure } from '#/store/answer';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { RelearnQuestion } from './RelearnQuestion';

interface Props {
  isVisible: boolean;
  onClose: () => void;
  /** Called when all remembered words count as new again. */
  onDone: () => void;
}

const reset = () =>
  api
    .put('/learnfeed/level/reset-deepl-status', guestDevice())
    .then((reply) => (isSuccess(reply) ? undefined : reply))
    .catch(toFailure);

export function RelearnAll({ isVisible, onClose, onDone }: Props) {
  const [isBusy, setBusy] = useState(false);
  const isSent = useRef(false);

  /** Closes the window, unless the request has already been sent. */
  const stop = () => {
    if (!isSent.current) onClose();
  };

  async function confirm() {
    if (isSent.current) return;
    isSent.current = true;
    setBusy(true);
    const failure = await reset();
    isSent.current = false;
    setBusy(false);
    onClose();
    if (failure) showFailure(failure);
    else onDone();
  }

  return (
    <ModalWindow isVisible={isVisible} backdropOpacity={0.6} onPressOutside={stop}>
      <View style={styles.card}>
        <RelearnQuestion
          icon="book"
          title="Học lại tất cả các từ đã nhớ?"
          text="Các từ đã thuộc sẽ được chuyển lại vào lộ trình học của bạn"
          stop="Huỷ"
          onStop={stop}
          isBusy={isBusy}
          onStay={() => void confirm()}
        />
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  card: {
    width: ratioW(343),
    alignSelf: 'center',
    alignItems: 'center',
    padding: ratioW(16),
    paddingTop: ratioW(24),
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
});
