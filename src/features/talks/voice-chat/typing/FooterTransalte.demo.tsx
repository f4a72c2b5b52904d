/*
 * Wires the typing box and the translation panel together on one small screen. The toggle button
 * mounts the box, a submitted text goes to the translation request, and a successful reply closes
 * the box and is pushed into the panel through its ref. The record button is a child of the panel,
 * so it appears only once a translation is shown.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { showFailure } from '#/components/toasts/show-failure';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { MicComponent2 } from '../voice/MicComponent2';
import { ButtonTranslate } from './ButtonTranslate';
import { FooterTransalte, type FooterTransalteHandle } from './FooterTransalte';
import { InputTyping } from './InputTyping';
import { translateTextToEn } from './requests';

export default function FooterTransalteDemo() {
  const [translate, isTranslating] = useRequest(translateTextToEn);
  const [isTyping, setTyping] = useState(false);
  const [take, setTake] = useState('');
  // Set even before the first translation, because the panel is mounted from the start and merely
  // renders nothing.
  const panel = useRef<FooterTransalteHandle>(null);

  return (
    <View style={styles.ground}>
      <ButtonTranslate isActive={isTyping} onPress={setTyping} />
      {isTyping && (
        <InputTyping
          isTranslating={isTranslating}
          handleClose={() => setTyping(false)}
          handleSubmit={(word) =>
            translate({
              data: { word },
              // Only success closes the box here. After a failure it stays mounted with its text,
              // so the learner can try again.
              onSuccess(translation) {
                setTyping(false);
                panel.current?.handleShow(translation);
              },
              onFail: showFailure,
            })
          }
        />
      )}
      <FooterTransalte ref={panel}>
        <MicComponent2
          onStatusRecordingChange={(isOn) => panel.current?.setDisableAudioPlay(isOn)}
          onRecordFinish={setTake}
          handleRecordError={() => setTake('—')}
        />
      </FooterTransalte>
      <Text style={styles.take}>{take}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { alignItems: 'center', backgroundColor: CommonColors.black, margin: -ratioW(16) },
  take: { color: CommonColors.white },
});
