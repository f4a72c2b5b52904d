import NetInfo from '@react-native-community/netinfo';

/** Resolves when the phone is online, at once if it already is. */
export async function untilConnected() {
  let forget = () => {};
  await new Promise<void>((resolve) => {
    forget = NetInfo.addEventListener(({ isConnected }) => isConnected && resolve());
  });
  forget();
}
