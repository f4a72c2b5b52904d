import NetInfo from '@react-native-community/netinfo';

/** Completes once there is a line, or at once. */
export async function untilConnected() {
  let forget = () => {};
  await new Promise<void>((resolve) => {
    forget = NetInfo.addEventListener(({ isConnected }) => isConnected && resolve());
  });
  forget();
}
