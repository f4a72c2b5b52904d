import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { getDeviceId } from '#/platform/device';
import { copyText } from '#/platform/sharing/clipboard';
import { GlobalVariable } from '#/services/global-variable';
import { navigate } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/**
 * A bubble that shows testers the end of the device's id. A press copies the whole id and the push token,
 * and opens the debug tools.
 */
export function GlobalDebug() {
  const [id, setId] = useState('');

  useEffect(() => {
    getDeviceId().then(setId, () => {});
  }, []);

  const copyToClipboard = () => {
    copyText(`${id}\n${GlobalVariable.fcmToken ?? ''}`).catch(() => {});
    navigate(SCREEN_NAME.NETWORK_LOGGER_SCREEN);
  };

  return (
    <Pressable label="Debug tools" style={styles.bubble} onPress={copyToClipboard}>
      <Text size={14} style={styles.text}>{`NO1\n${id.slice(-5)}`}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bubble: {
    position: 'absolute',
    top: 20,
    width: 50,
    height: 50,
    borderRadius: 50,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
    // Keeps the bubble above layers that are mounted after it, such as the global loader. Windows and toasts
    // still cover it.
    zIndex: 1,
  },
  text: { width: ratioW(50), textAlign: 'center', color: CommonColors.white },
});
