import type { StyleProp, ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';

export interface WebPageProps {
  /** An address that has been checked. */
  url: string;
  style?: StyleProp<ViewStyle>;
  onLoaded: () => void;
  onFailed: () => void;
}

/** Links to anything else, such as a telephone number, go to the system. */
const ALLOWED = ['https://*', 'about:*'];

/** The pages below this status have something of their own to say. */
const SERVER_FAILURE = 500;

/**
 * A page from the net inside a screen. It can't talk to the app: the toolkit opens its bridge only
 * for a view that listens to messages, and this one doesn't.
 */
export function WebPage({ url, style, onLoaded, onFailed }: WebPageProps) {
  return (
    <WebView
      source={{ uri: url }}
      originWhitelist={[...ALLOWED, new URL(url).origin]}
      overScrollMode="never"
      style={style}
      onLoad={onLoaded}
      onError={onFailed}
      onHttpError={({ nativeEvent }) => {
        if (nativeEvent.statusCode >= SERVER_FAILURE) onFailed();
      }}
    />
  );
}

/** Whether a page may stay blank here because its site forbids to be framed. */
export const isFrameRefusable = false;
