import { View } from 'react-native';

import { Spinner } from '#/components/loaders/Spinner';
import { Pressable } from '#/components/Pressable';
import { useRequestPermission } from '#/media/microphone/permission';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { hitSlop } from '#/theme/sizes';

import { MicIcon, micDisc } from './MicIcon';

interface Props {
  isOn: boolean;
  isConnecting: boolean;
  onSwitch: () => void;
}

/**
 * Mutes and unmutes the learner. If they haven't allowed the microphone yet, a press only asks for
 * permission.
 */
export function MicSwitch({ isOn, isConnecting, onSwitch }: Props) {
  const isAllowed = useSelector((state) => state.micPermission.permissionStatusMic === 'granted');
  const { handleCheckPermissionBeforeRecord } = useRequestPermission({ onInitRecord() {} });
  const isHeard = isAllowed && isOn;

  if (isConnecting) {
    return (
      <View accessible aria-label="Đang kết nối micro" style={micDisc}>
        <Spinner size={ratioW(18)} color={CommonColors.green} />
      </View>
    );
  }
  return (
    <Pressable
      role="switch"
      label="Micro của bạn"
      checked={isHeard}
      hitSlop={hitSlop}
      onPress={() => (isAllowed ? onSwitch() : handleCheckPermissionBeforeRecord(() => {}))}
    >
      <MicIcon isOn={isHeard} />
    </Pressable>
  );
}
