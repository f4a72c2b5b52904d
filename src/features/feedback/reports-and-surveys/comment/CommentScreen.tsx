import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { leaveScreen } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { showError } from '#/components/toasts/toast-facade';
import { FormFooter } from '#/features/account/accounts/components/FormFooter';
import { FormScreen } from '#/features/account/accounts/components/FormScreen';
import { useLeaveOnce } from '#/hooks/leave-once';
import { useSingleAction } from '#/hooks/single-action';
import type { FormFile } from '#/platform/files/form-file';
import { pickPicture } from '#/platform/files/picked-picture';
import { ratioW } from '#/theme/scale';

import { sendReport } from '../send-report';
import { DescriptionBox } from '../sheet/DescriptionBox';
import { PictureSlot } from './PictureSlot';

/** The screen on which learners tell the makers of the app what they think. They can add a picture. */
export default function CommentScreen() {
  const [description, setDescription] = useState('');
  const [picture, setPicture] = useState<FormFile>();
  const { singleAction } = useSingleAction();
  const leave = useLeaveOnce(leaveScreen);

  const send = useLeaveOnce(() => {
    sendReport({ kind: 'comment', description, picture });
    leaveScreen();
  });

  const choosePicture = () =>
    pickPicture().then(
      (picked) => picked && setPicture(picked),
      () => showError(),
    );

  return (
    <FormScreen
      title="Góp ý"
      onPressBack={leave}
      style={styles.body}
      footer={<FormFooter text="Gửi" isBusy={false} isReady={!!description} onPress={send} />}
    >
      <Heading text="Góp ý" />
      <DescriptionBox
        placeholder="Góp ý của bạn"
        height={ratioW(220)}
        value={description}
        onChangeText={setDescription}
      />
      <Heading text="Tải ảnh lên" />
      <PictureSlot
        uri={picture?.uri}
        onPick={() => singleAction(() => void choosePicture())}
        onRemove={() => setPicture(undefined)}
      />
    </FormScreen>
  );
}

const Heading = ({ text }: { text: string }) => (
  <Text accessibilityRole="header" size={16} weight="semibold" style={styles.heading}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  body: { paddingHorizontal: ratioW(16), paddingBottom: ratioW(24) },
  heading: { marginTop: ratioW(20), marginBottom: ratioW(12) },
});
