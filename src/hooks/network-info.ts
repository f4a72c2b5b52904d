import NetInfo from '@react-native-community/netinfo';
import { useEffect, useState } from 'react';

/** Whether the device is connected; false until the system's first report. */
export function useNetworkInfo() {
  const [isConnected, setIsConnected] = useState(false);

  useEffect(
    () => NetInfo.addEventListener((info) => setIsConnected(info.isConnected === true)),
    [],
  );

  return { isConnected };
}
